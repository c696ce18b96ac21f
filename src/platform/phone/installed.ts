import { platform } from './device'

/** False when Android says that the app is not installed. Other systems don't tell, so there this is true. */
export async function mayHaveApp(packageName: string): Promise<boolean> {
  if (platform !== 'android')
    return true
  const { AppLauncher } = await import('@capacitor/app-launcher')
  return AppLauncher.canOpenUrl({ url: packageName }).then(({ value }) => value, () => false)
}
