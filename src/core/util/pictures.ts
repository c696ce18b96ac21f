import { settings } from '@/settings'

const widths = { listImg: 290, banner: 740, iconM: 110 }

/** The address of a picture in the size a place needs; "diy" takes the width of the place itself. */
export function getImg(address?: string | null, kind?: string, width = 0): string {
  const size = kind === 'diy' ? width * 2 : widths[kind as keyof typeof widths] ?? 1000
  const picture = address || `${settings.imgBaseUrl}images/home/shop.png`
  return `${picture}${picture.includes('?') ? '&' : '?'}imageView2/2/w/${size}`
}
