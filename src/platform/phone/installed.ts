import { platform } from './device'

/** False when Android knows no such package. Nothing else tells what is installed: there it may be. */
export async function mayHaveApp(packageName: string): Promise<boolean> {
  if (platform !== 'android')
    return true
  const { AppLauncher } = await import('@capacitor/app-launcher')
  return AppLauncher.canOpenUrl({ url: packageName }).then(({ value }) => value, () => false)
}
