/*
 * Deletes the ticked lines once the salesman has agreed.
 */
import type { Cart } from './cart'
import { removeItemV2 } from '@/api/cart'
import { $_msg } from '@/core/util/toast'
import { dialog } from '@/platform/dialog'

const confirmed = (content: string) => dialog({ title: '删除商品', content, confirmText: '确定' })

export async function deleteSelected({ data, changeAndLoad }: Cart) {
  if (!await confirmed('确认删除当前选中商品'))
    return
  // A cart without data counts as nothing ticked, and then no request is sent.
  const itemKeyList = data?.itemList.filter(line => line.selected === 'Y').map(line => line.itemKey) ?? []
  if (!itemKeyList.length)
    return void $_msg('请选中需要删除的商品')
  // Success is told only when the change went through.
  if (await changeAndLoad(() => removeItemV2({ itemKeyList })))
    void $_msg('删除成功')
}
