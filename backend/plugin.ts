import type { Plugin } from 'vite'

export const standIn = (): Plugin => ({ name: 'stand-in' })
