const known = ['pdf', 'jpg', 'png', 'gif', 'txt', 'docx', 'xlsx', 'zip']

const extensionsOfTypes: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'application/pdf': 'pdf',
  'text/plain': 'txt',
  'application/zip': 'zip',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
}

/** Invoices come in formats that nobody lists, such as ofd. */
const ownExtension = (address: string) => /\/[^/]+\.([a-z\d]{2,5})$/i.exec(address.split(/[?#]/)[0]!)?.[1]

/** What kind of file lies at an address, or what the answer's type says of it. With its dot; empty when nothing tells. */
export function extensionOf(address: string, contentType = ''): string {
  const named = known.find(extension => address.toLowerCase().includes(`.${extension}`))
  const extension = named ?? extensionsOfTypes[contentType.split(';')[0]!.trim().toLowerCase()] ?? ownExtension(address)
  return extension ? `.${extension}` : ''
}

/** A name that came from elsewhere, as the name of a file: no folders, nothing hidden, nothing a system refuses. */
export const cleanName = (name: string): string =>

  name.replace(/[\\/:*?"<>|\u0000-\u001F\u007F]+/g, '_').replace(/^[\s.]+|[\s.]+$/g, '').slice(0, 120) || '文件'
