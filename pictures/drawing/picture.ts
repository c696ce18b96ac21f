/** A picture of the app: its size in CSS pixels as shown, and the inside of its SVG, drawn only when somebody asks. */
export interface Picture {
  width: number
  height: number
  draw: () => string
}

export const picture = (width: number, height: number, draw: () => string): Picture => ({ width, height, draw })

export const svg = ({ width, height, draw }: Picture): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${draw()}</svg>`

/** The pictures of one folder; the keys are file names. */
export type Folder = Record<string, Picture>

/** Puts the folder's address before each name. */
export const within = (folder: string, pictures: Folder): Folder =>
  Object.fromEntries(Object.entries(pictures).map(([name, drawn]) => [folder + name, drawn]))
