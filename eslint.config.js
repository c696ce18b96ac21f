/*
 * Sets the lint rules for the app, its back end, the tests and the drawings. Presets come first,
 * then entries that hold for certain folders only. Besides style, the rules guard the structure:
 * which folders may import which modules, that promises are not left unhandled in the `.ts` files
 * of `src` and `backend`, and that prices in templates are not written by hand. Two rules on
 * imports come from the project's own `imports`, plugged in under the name `house`.
 */
import stylistic from '@stylistic/eslint-plugin'
import vue from 'eslint-plugin-vue'
import { globalIgnores } from 'eslint/config'
import tseslint from 'typescript-eslint'
import { imports } from './build/imports.js'

/**
 * Order matters: where several entries fit a file, the later one wins for each rule. The line
 * length of 140 is thus lifted for `backend/web` only because that entry stands last. The options
 * of a rule are replaced, not merged, so a second `no-restricted-imports` for a folder that
 * already has one would drop the first; the two here cover separate folders, parts of `src` and
 * `backend/world`.
 */
export default tseslint.config(
  globalIgnores(['android', 'dist', 'ios', 'test-results', 'playwright-report']),
  tseslint.configs.recommended,
  vue.configs['flat/recommended'],
  stylistic.configs.customize({ indent: 2, quotes: 'single', semi: false, braceStyle: 'stroustrup', arrowParens: false }),
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: tseslint.parser } } },
  {
    files: ['src/{core,api,components,screens}/**'],
    ignores: ['src/core/{storage,navigation,page-address}.ts', 'src/screens/devTools/**'],
    rules: {
      'no-restricted-imports': ['error', {
        paths: [
          { name: '@/platform/storage', message: 'The storage of core knows what lies under each name.' },
          {
            name: '@/platform/pages',
            importNames: ['usePage', 'pageAddress'],
            message: 'Those of core know the pages and who may open them.',
          },
        ],
      }],
    },
  },
  {
    files: ['backend/world/**'],
    ignores: ['**/*.test.ts', '**/fixture.ts'],
    rules: {
      'no-restricted-imports': ['error', {
        patterns: [{
          group: ['**/seed/*', '**/routes/*', '**/operator/*'],
          message: 'These import the world, never the other way; the seed says by `starts` what is there from the start.',
        }],
      }],
    },
  },
  {
    // Not the .vue files: for each of them the whole program would be made anew.
    files: ['{src,backend}/**/*.ts'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
  {
    rules: {
      // A text of 110 characters or more leaves nothing to break.
      '@stylistic/max-len': ['error', {
        code: 140,
        ignorePattern: /^(?:[^'"`]|(['"`])(?:(?!\1).)*\1)*?(?<!=)(['"`])(?:(?!\2).){110,}\2/.source,
      }],
      '@stylistic/max-statements-per-line': ['error', { max: 2 }],
      '@typescript-eslint/no-empty-object-type': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { ignoreRestSiblings: true }],
      'no-empty': ['error', { allowEmptyCatch: true }],
      'no-undef': 'off',
      'vue/block-order': ['error', { order: ['script', 'template', 'style'] }],
      'vue/component-name-in-template-casing': ['error', 'PascalCase'],
      'vue/max-attributes-per-line': ['error', { singleline: 6, multiline: 1 }],
      'vue/multi-word-component-names': 'off',
      'vue/no-v-html': 'error',
      'vue/require-default-prop': 'off',
      'vue/singleline-html-element-content-newline': 'off',
    },
  },
  {
    files: ['src/**/*.vue'],
    rules: {
      'vue/no-restricted-syntax': [
        'error',
        ...['TemplateElement[value.raw=/[¥￥]\\s*$/]', 'VText[value=/[¥￥]\\s*$/] + VExpressionContainer'].map(selector =>
          ({ selector, message: 'Prices are written by <Price> or priceText.' })),
      ],
    },
  },
  {
    files: ['{src,backend}/**'],
    plugins: { house: { rules: imports } },
    rules: { 'house/one-way': 'error', 'house/no-circle': 'error' },
  },
  {
    // Drawings and whole pages in texts.
    files: ['pictures/{drawing,table}/**', 'backend/web/**'],
    rules: { '@stylistic/max-len': 'off' },
  },
)
