/** Storage servers put a signature behind the file's name, or the name itself into the query. */
const endsWith = (address: string, endings: string) => new RegExp(`\\.(${endings})(?=$|[?#&])`, 'i').test(address)

export const isPdf = (address: string) => endsWith(address, 'pdf')
export const isPicture = (address: string) => endsWith(address, 'jpe?g|png|gif|bmp|svg|webp')
