/*
 * Loads what the app knows of the signed-in user, his account, permissions and organisations, and
 * searches salesmen by page.
 */
import type { OrgNameItem } from '@/records/organisation'
import type { PageQuery, PageResult } from '@/records/page'
import type { SalesmanItem } from '@/records/team'
import type { PermissionResource, UserInfo } from '@/records/user'
import { $_api, servicePath } from '@/core/api-paths'
import { $_http } from '@/core/request/client'

export const getFrontUserInfoVoRequest = () =>
  $_http.get<UserInfo>($_api.getFrontUserInfoVo)

/** The permission tree lies below the first entry; a user without rights has none. */
export const findResourceByLoginUser = () =>
  $_http.get<PermissionResource[]>(servicePath('lht/user/findResourceByLoginUser?roleType=SALESMAN'))

/**
 * The default holds only when no query is given: one that is passed replaces it whole, so
 * `isLogin` has to be repeated there.
 */
export const getOrgNameList = (query = { isLogin: 'Y' }) =>
  $_http.get<OrgNameItem[]>(servicePath('lht/user/getOrgNameList'), query)

/**
 * The path goes through `servicePath` here, unlike in the function of the same name in
 * `src/api/team.ts`.
 */
export const pageSalesmanList = (query: PageQuery<{ salesmanType: 'SALESMAN', searchField: string }>) =>
  $_http.post<PageResult<SalesmanItem>>(servicePath('lht/user/pageSalesmanList'), query)
