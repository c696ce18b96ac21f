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
    // As phones and the server do.
    env: { TZ: 'Asia/Shanghai' },
    // A busy machine takes its time.
    testTimeout: 20_000,
    hookTimeout: 20_000,
    projects: [
      { extends: true, test: { name: 'app', include: ['{src,pictures,build}/**/*.test.ts'] } },
      // The stand-in keeps all it knows in its worlds, so its modules are loaded once for all files.
      { extends: true, test: { name: 'stand-in', include: ['backend/**/*.test.ts'], isolate: false } },
    ],
  },
})
