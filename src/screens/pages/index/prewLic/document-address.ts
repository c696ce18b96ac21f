/** Storage servers put a signature behind the file's name, or the name itself into the query. */
export const isPdf = (address: string) => /\.pdf(?=$|[?#&])/i.test(address)

/** The PDF reader is a web page of the app's own. */
export const readerAddress = (url: string, tname: string) =>
  `hybrid/html/readPdf/index/index.html?${new URLSearchParams({ url, tname })}`
