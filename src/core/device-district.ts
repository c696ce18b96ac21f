import { request } from '@/platform/http'
import { devicePosition } from '@/platform/phone/position'
import { settings } from '@/settings'

/** The name of the district the device is in; nothing where none is known. */
export async function deviceDistrict(): Promise<string | undefined> {
  const place = await devicePosition()
  const { statusCode, data } = await request<{ district?: string }>({ url: settings.districtAddress, data: place, timeout: 10_000 }).promise
  return statusCode === 200 ? data?.district || undefined : undefined
}
