export const theme = '#7554FA'
/** The accent of the promoters' pages and of the cloud-procurement zone. */
export const accent = '#E9772F'

export const red = '#F5483B'
export const amber = '#FFA21A'
export const green = '#2DB87A'
export const teal = '#16B3B8'
export const blue = '#3C86FF'
export const pink = '#FB5C93'

/** What carries white text, or is text itself: the app's own colours of text. */
export const deep = {
  theme: '#6C4DE6',
  accent: '#BE4900',
  red: '#D9101B',
  green: '#0F774A',
  grey: '#6B6B6B',
}

export const dark = '#333333'
export const grey = '#8B909C'
export const pale = '#C4C8D2'
export const white = '#FFFFFF'

const parts = (colour: string) => [1, 3, 5].map(at => parseInt(colour.slice(at, at + 2), 16))

/** The colour with a share of white in it: 0 is the colour itself, 1 white. */
export const tint = (colour: string, share: number): string =>
  '#' + parts(colour).map(part => Math.round(part + (255 - part) * share).toString(16).padStart(2, '0')).join('')
