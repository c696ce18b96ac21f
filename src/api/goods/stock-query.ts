import type { PageQuery, PageResult } from '@/records/app/page'
import type { GoodsOwnerEntry, StockManufacturer, StockQueryForm, StockRecord, WarehouseVo } from '@/records/goods/stock-query'
import { $_http } from '@/core/client'
import { findDictDataPage } from '../app/dictionary'

/** The lots that goods owners hold, across companies. */
export const queryStockByPage = (query: PageQuery<StockQueryForm>) =>
  $_http.post<PageResult<StockRecord>>('product/queryStockByPage', query)

export const handleStockParamRecords = () =>
  $_http.get<GoodsOwnerEntry[] | null>('product/handleStockParamRecords')

export const findGoodsOwners = (pageSize: number) =>
  findDictDataPage<GoodsOwnerEntry>({ pageNum: 1, pageSize, condition: { dictType: 'GOODS_OWNER_CODE' } })

export const findWarehouseList = () =>
  $_http.post<WarehouseVo[] | null>('lht/warehouse/findWarehouseList')

export const pageBasicProductManufacturer = (query: PageQuery<{ searchFiled: string }>) =>
  $_http.post<PageResult<StockManufacturer>>('basicProduct/pageBasicProductManufacturer', query)
