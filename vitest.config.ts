import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import Components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  plugins: [
    // A test needs a picture's address, not the picture.
    vue({ template: { transformAssetUrls: false } }),
    Components({ dirs: [], dts: false, resolvers: [VantResolver({ importStyle: false })] }),
  ],
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  test: {
    include: ['{src,backend,pictures,build}/**/*.test.ts'],
    // As phones and the server do.
    env: { TZ: 'Asia/Shanghai' },
    // A busy machine takes its time.
    testTimeout: 20_000,
    hookTimeout: 20_000,
  },
})
