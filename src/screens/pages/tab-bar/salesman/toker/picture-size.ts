export interface Size {
  width: number
  height: number
}

const isTablet = ({ width, height }: Size) => width > 480 && width / height > 0.65

/** The room for a poster between head and buttons. Low and very wide windows leave it its share of the height. */
export function pictureSize(window: Size): Size {
  const spare = isTablet(window) ? 750 : 400
  return { width: window.width - 100, height: Math.max(window.height - spare, Math.round(window.height * 0.45)) }
}
