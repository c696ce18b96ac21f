/*
 * Composes the invitation posters once, when the module is loaded, as pictures of 400 by 600 with
 * a name, a title and promises below each other.
 */
import type { Picture } from '../../../pictures/drawing/picture.ts'
import { amber, white } from '../../../pictures/drawing/colours.ts'
import { picture } from '../../../pictures/drawing/picture.ts'
import { ground } from '../../../pictures/drawing/posters.ts'
import { fonts } from './drawings.ts'

/**
 * Centred on x 200, half the width. The text goes into the markup unescaped, so it must hold no
 * "&" or "<".
 */
const line = (text: string, size: number, y: number, colour: string) =>
  `<text x="200" y="${y}" font-size="${size}" font-weight="700" fill="${colour}" text-anchor="middle">${text}</text>`

/** An invitation; its lower part stays free for the code. */
const poster = (title: string, promises: string[]): Picture => picture(400, 600, () =>
  ground(400, 600).draw() + `<g font-family="${fonts}">`
  + line('沐溪汇购', 22, 60, amber) + line(title, 46, 130, white)
  + promises.map((promise, index) => line(promise, 22, 200 + index * 42, white)).join('') + '</g>')

/**
 * The position is the number in the poster's address, so new ones belong at the end.
 */
export const posters = [
  poster('新客首单立减', ['注册即享新客礼券', '三千品种现货供应', '下单次日送达']),
  poster('诊所备药一站齐', ['常用药品每日比价', '近效期提前提醒', '随货附检验报告']),
  poster('药店爆品专场', ['每周三限时秒杀', '满五百元包邮', '专属业务员服务']),
]
