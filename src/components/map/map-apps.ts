/*
 * Opens a place in a map app through that app's own URL scheme. Each entry of the table turns a
 * place and a title into such an address. The opener first finds out which of the apps may be
 * there, then goes straight to a single one, lets the user pick among several, or hands a `geo:`
 * address to the phone.
 */
import type { Page } from '@/core/navigation'
import type { Place } from '@/platform/phone/coordinates'
import { toBd09 } from '@/platform/phone/coordinates'
import { isAndroid } from '@/platform/phone/device'
import { mayHaveApp } from '@/platform/phone/installed'
import { openApp, openOutside } from '@/platform/outside/outside'
import { queryText } from '@/platform/pages/address'

interface MapApp {
  name: string
  /** What Android calls it. */
  packageName: string
  address: (place: Place, title: string) => string
}

const mapApps: MapApp[] = [
  {
    name: '百度地图',
    packageName: 'com.baidu.BaiduMap',
    // This scheme gets BD-09 coordinates, so the place is converted first.
    address(place, title) {
      const { latitude, longitude } = toBd09(place)
      return `baidumap://map/marker?${queryText({ location: `${latitude},${longitude}`, title, src: 'lht' })}`
    },
  },
  {
    name: '高德地图',
    packageName: 'com.autonavi.minimap',
    address: ({ latitude, longitude }) =>
      `${isAndroid ? 'androidamap' : 'iosamap'}://viewMap?${queryText({ sourceApplication: 'lht', poiname: '', lat: latitude, lon: longitude, dev: 0 })}`,
  },
]

/** Shows a place in a map app of the user's choice; where there is none, the phone decides who opens it. */
export async function openInMapApp(page: Page, place: Place, title: string): Promise<void> {
  // The answers keep the order of `mapApps`, so the filter can match them by index.
  const isThere = await Promise.all(mapApps.map(app => mayHaveApp(app.packageName)))
  const offered = mapApps.filter((_, index) => isThere[index])
  if (!offered.length)
    return openOutside(`geo:${place.latitude},${place.longitude}?${queryText({ q: title })}`)
  if (offered.length === 1)
    return openOutside(offered[0]!.address(place, title))

  // The choice is an index into `offered`: 0 is the first app, and only `undefined` means none.
  const choice = await page.pickAction(offered.map(app => app.name), '选择地图应用')
  if (choice === undefined)
    return
  try {
    await openApp(offered[choice]!.address(place, title))
  }
  catch {
    await page.dialog({ content: '本机未安装指定的地图应用', showCancel: false })
  }
}
