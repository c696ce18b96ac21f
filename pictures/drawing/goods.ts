import type { Picture } from './picture.ts'
import { theme, tint, white } from './colours.ts'
import { picture } from './picture.ts'

/** A medicine box without a name, for goods whose picture is missing. */
export const goodsBox = (): Picture => picture(290, 290, () =>
  `<rect width="290" height="290" fill="#F5F6F9"/><ellipse cx="145" cy="222" rx="88" ry="9" fill="#E6E8EE"/><path d="M70 98l22-22h128l-22 22Z" fill="#E3E6EE"/><path d="M198 98l22-22v118l-22 22Z" fill="#CDD2DE"/>`
  + `<rect x="70" y="98" width="128" height="118" fill="${white}"/><rect x="70" y="176" width="128" height="40" fill="${tint(theme, 0.72)}"/><path d="M126 118h16v14h14v16h-14v14h-16v-14h-14v-16h14Z" fill="${tint(theme, 0.5)}"/>`
  + `<rect x="84" y="188" width="66" height="6" rx="3" fill="${white}"/><rect x="84" y="200" width="42" height="5" rx="2.5" fill="${white}" opacity=".7"/>`)
