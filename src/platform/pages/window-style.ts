/** How a page's window looks and behaves. A page may change its own while it is open. */
export interface WindowStyle {
  /** Text of the system bar. */
  title: string
  /** The page hides the system bar and draws its own header beneath the status bar. */
  ownHeader: boolean
  barBackground: string
  /** White also asks for light status-bar text. */
  titleColor: string
  background: string
  /** A class for the whole window and what is asked over it, such as one with colours of its own. */
  look: string
  pullDown: boolean
  /** The refresh indicator drops over the content instead of pushing it down. */
  pullDownFloats: boolean
  /** How near the end of the content, in px, the page is told that it has been reached. */
  reachBottom: number
  /** False where the content itself fills the window, such as a map. */
  scrolls: boolean
  /** The window shrinks to the space above the soft keyboard instead of being pushed up. */
  resizesForKeyboard: boolean
  /** The page beneath stays visible. */
  transparent: boolean
  opening: 'slide' | 'fade' | 'none'
}

export const defaultWindow: WindowStyle = {
  title: '',
  ownHeader: false,
  barBackground: '#F8F8F8',
  titleColor: '#333333',
  background: '#F8F8F8',
  look: '',
  pullDown: false,
  pullDownFloats: false,
  reachBottom: 50,
  scrolls: true,
  resizesForKeyboard: false,
  transparent: false,
  opening: 'slide',
}
