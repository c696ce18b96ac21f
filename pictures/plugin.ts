import type { Plugin } from 'vite'

export const pictures = (): Plugin => ({ name: 'pictures' })
