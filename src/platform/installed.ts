import { platform } from './device'

/** Whether Android has an app, by the name of its package. Other systems don't tell: there it is undefined. */
export async function hasPackage(name: string): Promise<boolean | undefined> {
  if (platform !== 'android')
    return undefined
  const { AppLauncher } = await import('@capacitor/app-launcher')
  return AppLauncher.canOpenUrl({ url: name }).then(({ value }) => value, () => false)
}
