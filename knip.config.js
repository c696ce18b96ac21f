export default {
  entry: [
    'src/main.ts',
    'src/screens/**/[a-z]*.vue',
    'e2e/**/*.ts',
    'hybrid/html/**/*.{ts,html}',
    'scripts/*.js',
    // No page uses these at present; each says why it stays.
    'src/components/inputs/StepperPure.vue',
    'src/components/lots/ChooseBatch.vue',
    'src/components/orders/MessagePop.vue',
  ],
  project: ['src/**/*.{ts,vue}', 'backend/**/*.ts', 'build/*', 'pictures/**/*.ts', 'e2e/**/*.ts', 'hybrid/**/*.ts', 'scripts/**/*.js'],
  ignoreExportsUsedInFile: true,
  // These are read as files.
  ignoreDependencies: ['@iconify-json/solar', '@mdn/browser-compat-data'],
  // One way has two names where tabs are meant.
  rules: { duplicates: 'off' },
}
