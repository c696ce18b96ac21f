import type { Plugin } from 'postcss'

/** Lets styles write lengths in rpx, of which a phone's window width holds 750; `--rpx` in look.css holds their size. */
export function rpx(): Plugin {
  return {
    postcssPlugin: 'rpx',
    Declaration(declaration) {
      if (declaration.value.includes('rpx'))
        declaration.value = declaration.value.replace(/(-?\d*\.?\d+)rpx\b/g, 'calc($1 * var(--rpx))')
    },
  }
}
