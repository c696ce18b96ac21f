import type { Cart } from './cart'
import type { Quantities } from './quantities'
import type { Ticks } from '@/components/cart/ticks'
import type { PageAddress } from '@/pages'
import type { LotFields } from '@/records/cart/add-to-cart'
import type { ShoppingCartItem } from '@/records/cart/cart'
import { clearInvalidItem, removeItemV2, updateItemBatch } from '@/api/cart/cart'
import { ownKey } from '@/components/cart/cart'
import { lotFieldsOf } from '@/components/lots/lots'
import { $toSelectBatchPage } from '@/core/cart-pages'
import { $navigateTo, usePage } from '@/core/navigation'
import { customerKey } from '@/core/request/for-whom'
import { getGoodsName, written } from '@/core/util/text'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialogs/dialog'
import { lineAt } from './cart'
import { giftsOf, handOver } from './offers/gifts'
import { chosenLines, isFixedPrice, lotHint } from './line-rules'

/** Asks before a line is removed. False also when another customer is served by then: the salesman was not asked about his cart. */
async function confirmed(what: string, which: string): Promise<boolean> {
  const customer = customerKey.value
  const content = `确认删除当前${what}商品${which}`
  return await dialog({ title: '删除商品', content }) && customer === customerKey.value
}

/** What can be done with a line besides ticking it and changing its quantity. */
export function useLineActions(cart: Cart, quantities: Quantities, ticks: Ticks) {
  const page = usePage()

  const remove = (itemKeyList: string[]) => cart.changeAndRefresh(async () => {
    const answer = await removeItemV2({ itemKeyList })
    void $_msg(answer.data?.tips)
    return answer
  })

  // Loads the cart anew, so that the price of a dearer lot, which the salesman has just chosen himself, is not reported as a
  // change when he orders.
  const setLot = ({ itemKey }: ShoppingCartItem, { batch, batchNumber = null, batchId = null }: LotFields) =>
    page.behindMask(cart.changeAndRefresh(() => updateItemBatch({ itemKey, batch, batchNumber, batchId })))

  return {
    showGoods: ({ productId, batch }: ShoppingCartItem) => page.open('pages/index/goodsDetails', { productId, batch }),
    openLink: (url?: string) => url && $navigateTo({ url: url as PageAddress }),

    chooseLot(line: ShoppingCartItem) {
      const { productId, productCode, batch, batchId, batchNumber } = line
      if (lotHint() && !isFixedPrice(line)) {
        void $toSelectBatchPage({ data: { batch, batchId, batchNumber }, params: { productId, productCode, isFilter: true } }, (
          { data },
        ) => {
          if (data)
            void setLot(line, lotFieldsOf(data))
        })
      }
    },
    clearLot: (line: ShoppingCartItem) => setLot(line, { batch: '' }),

    /**
     * Opens the page where a gift is added to the line or changed. Changes that are still being sent must arrive first, so
     * that it begins with what was saved last.
     */
    async openGift({ itemKey }: ShoppingCartItem, gift?: ShoppingCartItem) {
      await page.behindMask(quantities.changesArrived())
      const line = cart.data && lineAt(cart.data, itemKey)
      const held = line && giftsOf(line).find(one => one.itemKey === gift?.itemKey)
      if (!line || (gift && !held))
        return
      handOver(line, held)
      void page.open('pagesCart/affiliatedProduct/index')
    },

    async deleteLine(line: ShoppingCartItem) {
      const itemKey = ownKey(line.itemKey)
      // With one of its goods a set meal goes as a whole.
      const goods = (itemKey !== line.itemKey && cart.data && lineAt(cart.data, itemKey)?.itemDetailList) || [line]
      const names = goods.map(one => written`\n${getGoodsName(one)} ${one.spec}`).join('')
      if (await confirmed(line.shoppingCartItemType === 'APPOINT_PRESENT' ? '附赠' : '选中', names))
        await remove([itemKey])
    },
    async deleteSelected() {
      const itemKeyList = chosenLines(cart.data?.itemList, ticks.isTicked).map(line => line.itemKey)
      if (!await confirmed('选中', itemKeyList.length ? `，共${itemKeyList.length}种` : ''))
        return
      if (!itemKeyList.length)
        return void $_msg('请选中需要删除的商品')
      if (await remove(itemKeyList))
        void $_msg('删除成功')
    },
    deleteInvalid: () => cart.change(clearInvalidItem),
  }
}
