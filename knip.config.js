export default {
  entry: [
    'src/main.ts',
    'src/screens/**/[a-z]*.vue',
    'e2e/**/*.ts',
    'hybrid/html/**/*.{ts,html}',
    'scripts/*.js',
    // They have parts that no page uses at present.
    'src/components/inputs/StepperPure.vue',
    'src/components/lots/ChooseBatch.vue',
    'src/components/orders/MessagePop.vue',
    'src/core/chart-formatters.ts',
  ],
  project: ['src/**/*.{ts,vue}', 'backend/**/*.ts', 'build/*', 'pictures/**/*.ts', 'e2e/**/*.ts', 'hybrid/**/*.ts', 'scripts/**/*.js'],
  ignoreExportsUsedInFile: true,
  // These are read as files.
  ignoreDependencies: ['@iconify-json/solar', '@mdn/browser-compat-data'],
  // One way has two names where tabs are meant.
  rules: { duplicates: 'off' },
}
