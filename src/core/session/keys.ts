import { store } from '../store'

/** The access token; empty when nobody is signed in. */
export const $getToken = (): string => store.token
export const $isLogin = (): boolean => store.token !== ''
