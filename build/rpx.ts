import type { Plugin } from 'postcss'

const length = /(-?\d*\.?\d+)rpx\b/g

/**
 * Lets styles write lengths in rpx, of which a phone's window width holds 750; `--rpx` in look.css holds their size.
 * Text is never smaller than `--size-least`.
 */
export function rpx(): Plugin {
  return {
    postcssPlugin: 'rpx',
    Declaration(declaration) {
      const value = declaration.value.replace(length, 'calc($1 * var(--rpx))')
      // What has been changed comes here once more.
      if (value !== declaration.value)
        declaration.value = declaration.prop === 'font-size' ? `max(${value}, var(--size-least))` : value
    },
  }
}
