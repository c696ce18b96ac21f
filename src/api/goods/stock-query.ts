import type { PageQuery, PageResult } from '@/records/app/page'
import type { GoodsOwnerEntry, StockManufacturer, StockQueryForm, StockRecord, WarehouseVo } from '@/records/goods/stock-query'
import { ask } from '@/core/client'
import { findDictDataPage } from '../app/dictionary'

/** The lots that goods owners hold, across companies. */
export const queryStockByPage = (query: PageQuery<StockQueryForm>) =>
  ask.post<PageResult<StockRecord>>('product/queryStockByPage', query)

export const handleStockParamRecords = () =>
  ask.get<GoodsOwnerEntry[] | null>('product/handleStockParamRecords')

export const findGoodsOwners = (pageSize: number) =>
  findDictDataPage<GoodsOwnerEntry>({ pageNum: 1, pageSize, condition: { dictType: 'GOODS_OWNER_CODE' } })

export const findWarehouseList = () =>
  ask.post<WarehouseVo[] | null>('lht/warehouse/findWarehouseList')

export const pageBasicProductManufacturer = (query: PageQuery<{ searchFiled: string }>) =>
  ask.post<PageResult<StockManufacturer>>('basicProduct/pageBasicProductManufacturer', query)
