const dots = '...'

/** The text in lines of at most this width; what does not fit into the last line is replaced by dots. */
export function wrapText(text: string, width: number, maxLines: number, measure: (text: string) => number): string[] {
  const lines: string[] = []
  // Whole characters: some take two places of a string.
  let rest = [...text]

  function longestStart(end = '') {
    let length = rest.length
    while (length > 0 && measure(rest.slice(0, length).join('') + end) > width)
      length--
    return length
  }

  while (rest.length) {
    const isLast = lines.length + 1 >= maxLines
    let length = longestStart()
    if (isLast && length < rest.length)
      return [...lines, rest.slice(0, longestStart(dots)).join('') + dots]
    length = Math.max(length, 1)
    lines.push(rest.slice(0, length).join(''))
    rest = rest.slice(length)
  }
  return lines
}
