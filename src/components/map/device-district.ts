import { ref } from 'vue'
import { deviceDistrict } from '@/core/device-district'
import { permissionState } from '@/platform/phone/permissions'
import { toast } from '@/platform/dialogs/toast'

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
