import { ref } from 'vue'
import { toast } from '@/platform/dialogs/toast'
import { request } from '@/platform/http'
import { permissionState } from '@/platform/phone/permissions'
import { devicePosition } from '@/platform/phone/position'
import { settings } from '@/settings'

/** The name of the district that the device is in; nothing where none is known. */
async function deviceDistrict(): Promise<string | undefined> {
  const place = await devicePosition()
  const { statusCode, data } = await request<{ district?: string }>({ url: settings.districtAddress, data: place, timeout: 10_000 }).promise
  return statusCode === 200 ? data?.district || undefined : undefined
}

/** The district that the user is in, in words. While `isAsking` the phone may be asking for its position: show `PermissionTips`. */
export function useDeviceDistrict() {
  const district = ref('定位中')
  const isAsking = ref(false)

  async function locate() {
    isAsking.value = await permissionState('position') !== 'granted'
    try {
      district.value = await deviceDistrict() ?? '未知地区'
    }
    catch {
      district.value = '定位失败'
      toast({ title: '获取定位失败，请检查定位权限！' })
    }
    finally {
      isAsking.value = false
    }
  }

  return { district, isAsking, locate }
}
