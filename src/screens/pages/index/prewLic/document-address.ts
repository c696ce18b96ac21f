/** The PDF reader is a web page of the app's own. */
export const readerAddress = (url: string, tname: string) =>
  `hybrid/html/readPdf/index/index.html?${new URLSearchParams({ url, tname })}`
