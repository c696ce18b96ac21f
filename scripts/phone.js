// Builds the app for phones and puts it into their projects: `node scripts/phone.js android`, `ios` or both.
import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import process from 'node:process'
import { build, loadEnv } from 'vite'

/**
 * The empty prefix loads all variables, not only those with VITE_: APP_ID is needed below, and so
 * is PATH, because settings becomes the whole environment of the sync command.
 */
const settings = loadEnv('phone', process.cwd(), '')
const [, scheme, host] = /^(https?):\/\/([^/:]+)/.exec(settings.VITE_API_BASE_URL ?? '') ?? []
/** Only debug builds may ask it: everything else goes over a safe line. */
const developerMachine = scheme === 'http' ? host : undefined

const projects = {
  android: {
    write() {
      const file = 'android/app/src/debug/res/xml/network_security_config.xml'
      // With https, the permission left by an earlier http build is removed; force lets this pass
      // when there is none.
      if (!developerMachine)
        return rmSync(file, { force: true })
      mkdirSync(dirname(file), { recursive: true })
      writeFileSync(file, `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
    <base-config cleartextTrafficPermitted="false" />
    <domain-config cleartextTrafficPermitted="true">
        <domain>${developerMachine}</domain>
    </domain-config>
</network-security-config>
`)
    },
    next: 'Now open the project in Android Studio and press Run:\n\n  npm run phone:open android',
  },
  ios: {
    write() {
      const { version } = JSON.parse(readFileSync('package.json', 'utf8'))
      // An empty APP_ID also falls back to the example name.
      writeFileSync('ios/build.xcconfig', `PRODUCT_BUNDLE_IDENTIFIER = ${settings.APP_ID || 'com.example.lanhetong'}
MARKETING_VERSION = ${version}
CURRENT_PROJECT_VERSION = ${version}
DEVELOPER_MACHINE = ${developerMachine ? 'YES' : 'NO'}
`)
    },
    next: 'Now open the project in Xcode, choose your team under Signing & Capabilities and press Run:\n\n  npm run phone:open ios',
  },
}

const wanted = process.argv.slice(2)
// Checked before the build, so that a missing address costs no time.
if (!host) {
  console.error('A phone needs the address of its back end, such as VITE_API_BASE_URL=https://api.example.com in front of the command or in .env.phone.local.')
  process.exit(1)
}

// One build serves both platforms, as sync copies it into each project. The mode matches that of
// loadEnv, so both read the same settings.
await build({ mode: 'phone' })
for (const platform of wanted) {
  projects[platform].write()
  // A failed sync throws, which ends the script before it prints any next steps.
  execFileSync('node', ['scripts/capacitor.js', 'sync', platform], { stdio: 'inherit', env: settings })
}
console.log()
wanted.forEach(platform => console.log(`${projects[platform].next}\n`))
if (developerMachine)
  console.log(`This app asks ${settings.VITE_API_BASE_URL}, without encryption: it works as a debug build only.\n`)
