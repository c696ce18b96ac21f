import type { PriceChoice, PriceKinds } from './price-choice'
import type { PriceGroup } from '@/records/cart/add-to-cart'
import type { BatchChoice } from '@/records/goods/goods-lots'
import { computed, reactive, ref, watch } from 'vue'
import { hasRole } from '@/core/session/role'
import { store } from '@/core/store'
import { written } from '@/core/util/text'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { tooLow } from './addition'
import { choiceAmong, firstBoundLot, firstChoice, isInActivity, isSameLot, kindsOf, neededLot } from './price-choice'

const may = (role: string) => hasRole({ role, page: 'lhtAppCustom' })

const confirmed = (content: string) => dialog({ title: '提示', content, showClose: true })
const forgoesActivity = () => dialog({ title: '提示', content: '选择其他价格将无法参与任何活动', confirmText: '确认' })

/** "批号( L1 )" */
const named = ({ batchNumber, skuInfo }: BatchChoice) =>
  batchNumber ? { kind: '批次', name: `批次( ${batchNumber} )` } : { kind: '批号', name: written`批号( ${skuInfo?.batch} )` }

/** At which price and from which lot the product is bought. An activity's price may hold for one lot only: no step parts them unasked. */
export function useLineChoice(examPrice: string | undefined) {
  const rights = computed(() => ({ erp: may('CustomRegionPrice'), custom: may('CustomGroupPrice') }))
  const kinds = ref<PriceKinds>({ listed: [] })
  const choice = reactive<PriceChoice>({ custom: '' })
  const lot = ref<BatchChoice | null>(null)
  /** The panel in which a price is picked or typed. */
  const panel = ref<'LISTED' | 'CUSTOM'>()

  // An activity's price comes with a lot that may expire soon. With another price that lot is dropped; one that the salesman
  // has chosen in its place stays.
  watch(() => neededLot(choice), (needed, former) => {
    if (former && isSameLot(lot.value, former) && !(needed && isSameLot(needed, former)))
      lot.value = null
  }, { flush: 'sync' })

  /**
   * Takes over new prices. The salesman's choice stays unless its price has changed: then he chooses again. A lot that he
   * has set stays, too; whether an activity's price holds for it is checked when the product is added.
   */
  function take(groups: PriceGroup[]) {
    const kept = choiceAmong(groups, choice)
    kinds.value = kindsOf(groups)
    Object.assign(choice, kept ?? firstChoice(groups, rights.value))
    if (!kept)
      lot.value ??= firstBoundLot(groups)
  }

  function openListed() {
    choice.way = 'LISTED'
    panel.value = 'LISTED'
  }

  const openCustom = () => { panel.value = 'CUSTOM' }
  /** By the back key: whether price and lot fit is asked when the product is added. */
  const leavePanel = () => { panel.value = undefined }

  async function chooseErp() {
    if (!isInActivity(choice) || await forgoesActivity())
      choice.way = 'ERP'
  }

  async function chooseListed(group: PriceGroup) {
    // Activities set their own prices.
    const refusal = group.isActivity === 'Y' ? undefined : tooLow(group.price, examPrice, store.lhtCustomizePriceBelow)
    if (refusal)
      return void $_msg(refusal)
    if (!isInActivity(choice) || group.isActivity === 'Y' || await forgoesActivity())
      choice.listed = group
  }

  /** True once the lot is one for which the chosen price holds. */
  async function fitLot(): Promise<boolean> {
    const needed = neededLot(choice)
    if (!needed || isSameLot(lot.value, needed))
      return true
    const { kind, name } = named(needed)
    if (!await confirmed(`当前商品活动价仅指定${name}可使用，是否确认将${kind}修改为活动指定${kind}？`))
      return false
    lot.value = needed
    return true
  }

  async function closeListed() {
    if (await fitLot())
      leavePanel()
  }

  function setCustom(price: string) {
    Object.assign(choice, { way: 'CUSTOM', custom: price })
    leavePanel()
  }

  function dropCustom() {
    choice.custom = ''
    leavePanel()
  }

  async function changeLot(next: BatchChoice | null) {
    const needed = neededLot(choice)
    if (!needed || !isSameLot(lot.value, needed) || (next && isSameLot(next, needed))) {
      lot.value = next
      return
    }
    const { kind, name } = named(needed)
    if (!await confirmed(`当前${name}正在参加商品优惠活动，若修改${kind}，则无法使用活动价格，仍要修改？`))
      return
    lot.value = next
    if (rights.value.custom)
      choice.way = 'CUSTOM'
    else
      panel.value = 'LISTED'
  }

  return reactive({
    rights,
    kinds,
    choice,
    lot,
    panel,
    take,
    openListed,
    openCustom,
    leavePanel,
    chooseErp,
    chooseListed,
    closeListed,
    fitLot,
    setCustom,
    dropCustom,
    changeLot,
  })
}

export type LineChoice = ReturnType<typeof useLineChoice>
