import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import Components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vite'
import { standIn } from './backend/plugin.ts'
import { iconFont } from './build/icon-font.ts'
import { licences } from './build/licences.ts'
import { phoneShell } from './build/phone-shell.ts'
import { rpx } from './build/rpx.ts'
import { pictures } from './pictures/plugin.ts'

export default defineConfig(({ mode }) => ({
  plugins: [
    vue(),
    Components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    pictures(),
    iconFont(),
    licences(),
    standIn(),
    mode === 'phone' && phoneShell(),
  ],
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  // Vite finds it only when a page first uses it, and would then load the whole app again.
  optimizeDeps: { include: ['vant/es'] },
  preview: { headers: { 'Cache-Control': 'max-age=600' } },
  build: {
    rolldownOptions: {
      // Of the phone's plugins only those come along that somebody asks for.
      treeshake: { manualPureFunctions: ['registerPlugin'] },
      // The pictures and the PDF reader take their time; that is no fault to tell of.
      checks: { bundlerTimings: false },
      input: ['index.html', 'hybrid/html/readPdf/index/index.html', 'hybrid/html/video/index.html', 'hybrid/html/local.html'],
    },
    // The charts are the largest piece (kB), and only come with the first chart.
    chunkSizeWarningLimit: 650,
  },
  css: { postcss: { plugins: [rpx()] } },
}))
