import type { LoginProof } from '@/api/people/login'
import type { LoginCheckInfo } from '@/records/people/user'
import { checkLogin, confirmEntry } from '@/api/people/login'
import { dialog } from '@/platform/dialogs/dialog'
import { behindMask } from '@/platform/dialogs/loading'

interface Checked {
  allowed: boolean
  /** The login that the server has given for an entry just confirmed. */
  entry?: { loginId: string, password: string }
}

/** Asks the server before a login. A user who has been taken over by another company must confirm that first. */
export async function getCheckLoginRes(login: Parameters<typeof checkLogin>[0], proof: LoginProof): Promise<Checked> {
  const { data: info } = await behindMask(checkLogin(login))
  if (info.isLogin !== 'N')
    return { allowed: Boolean(info.isLogin) }
  return { allowed: false, entry: await handleComfirmJob(info, proof) }
}

async function handleComfirmJob(info: LoginCheckInfo, proof: LoginProof) {
  const confirmed = await dialog({
    title: '提示',
    content: `您当前已入职 “${info.orgNm}”，是否登录该公司？`,
    cancelText: '暂不登录',
    confirmText: '确认登录',
    showClose: true,
  })
  if (!confirmed)
    return undefined
  return (await behindMask(confirmEntry(info, proof))).data
}
