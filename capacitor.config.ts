import type { CapacitorConfig } from '@capacitor/cli'
import { existsSync, readFileSync } from 'node:fs'

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { dependencies: Record<string, string> }

/** Plugins that a phone does without. */
const left = {
  android: [
    '@capacitor/keyboard', // the shell itself ends the page above the keyboard
    // Android's push service stops an app that is not registered with it.
    ...existsSync('android/app/google-services.json') ? [] : ['@capacitor/push-notifications'],
  ],
  // The shell saves pictures itself: the plugin asks only for leave to add some, an answer that the app could not look up.
  ios: ['@capacitor-community/media'],
}
const pluginsOf = (platform: keyof typeof left) =>
  Object.keys(dependencies)
    .filter(name => name.includes('capacitor') && !/\/(?:core|android|ios)$/.test(name) && !left[platform].includes(name))

/** The phone shell around the built app. `npm run phone:android` and `phone:ios` set the variables. */
export default {
  appId: process.env.APP_ID || 'com.example.lanhetong',
  appName: '澜禾通',
  webDir: 'dist',
  backgroundColor: '#F8F8F8',
  server: {
    allowNavigation: [],
    errorPath: 'hybrid/html/not-started.html',
  },
  android: {
    includePlugins: pluginsOf('android'),
    minWebViewVersion: 111,
    // For a developer's machine only: the project closes plain HTTP to all others.
    allowMixedContent: process.env.VITE_API_BASE_URL?.startsWith('http:'),
  },
  ios: { includePlugins: pluginsOf('ios') },
  plugins: {
    // The app takes the launch screen away itself, this only if it does not get so far.
    SplashScreen: { launchAutoHide: true, launchShowDuration: 10_000 },
    // On Android the shell's WindowEdges tells the pages what the bars cover.
    SystemBars: { style: 'LIGHT', insetsHandling: 'disable' },
    LocalNotifications: { smallIcon: 'ic_notification', iconColor: '#7554FA' },
    // While the app is in front, it shows pushed messages itself.
    PushNotifications: { presentationOptions: [] },
  },
} satisfies CapacitorConfig
