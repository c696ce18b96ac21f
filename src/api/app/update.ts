import type { UpdateInfo } from '@/records/app/app'
import { ask } from '@/core/client'
import { deviceInfo } from '@/platform/phone/device'

/** `platform` 0 is iOS, 1 any other. */
export const checkUpdate = (app: { platform: 0 | 1, type: string }) =>
  ask.Api<UpdateInfo | null>('lht/front/checkUpdate', app, 'GET')

/** Versions are compared as numbers without their dots; a forced update needs no number. */
export function isUpdate(
  installedVersion: string,
  { versionCode, updateCoerce }: Pick<UpdateInfo, 'versionCode' | 'updateCoerce'>,
): boolean {
  const installed = Number(installedVersion.replaceAll('.', ''))
  return versionCode ? Number(versionCode) > installed : updateCoerce
}

/** Calls `onUpdate` when a newer version is offered, else `onLatest` with 0; neither when the check fails. */
export async function $checkUpdate(type: string, onLatest: (newer: 0) => void, onUpdate: (update: UpdateInfo) => void): Promise<void> {
  const { osName, appVersion } = await deviceInfo()
  const { data: { data: update } } = await checkUpdate({ platform: osName === 'ios' ? 0 : 1, type })
  if (update && isUpdate(appVersion, update))
    onUpdate(update)
  else
    onLatest(0)
}
