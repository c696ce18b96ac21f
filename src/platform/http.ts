/*
 * Sends the app's HTTP calls and gives their answers in one shape, whichever way they went.
 * `request` and `upload` prepare a body and read the answer as JSON where they can; `download`
 * asks for a blob. All three pass through `send`, which uses XMLHttpRequest in the page, or the
 * phone itself when cookies are wanted outside a browser. A download that fails in the page gets a
 * second try by phone.
 */
import { inBrowser } from './phone/device'
import { Failure } from './failure'

/**
 * Loaded at the first call that needs it, so a browser never fetches this code.
 */
const phone = () => import('./files/fetch-by-phone')

export interface HttpAnswer<Data = unknown> {
  statusCode: number
  header: Headers
  data: Data
}

export interface HttpRequest {
  url: string
  method?: string
  /** The query of a GET; otherwise a JSON body, unless it is text or a form already. */
  data?: unknown
  header?: Record<string, string>
  /** Milliseconds without an answer after which the request fails. */
  timeout?: number
  /** Sends the cookies of another origin, and keeps those that it sets. */
  cookies?: boolean
}

export interface HttpTask<Data> {
  promise: Promise<HttpAnswer<Data>>
  abort: () => void
}

export interface Upload extends Pick<HttpRequest, 'url' | 'header' | 'timeout' | 'cookies'> {
  /** The file, or an address the web view can read it from. */
  filePath: string | Blob
  /** Name of the form field that carries the file. */
  name: string
  formData?: Record<string, string | number>
  onProgress?: (percent: number) => void
}

export type Download = Pick<HttpRequest, 'url' | 'header' | 'timeout' | 'cookies'> & Pick<Upload, 'onProgress'>

/** Any HTTP status resolves; a Failure tells that no answer came. */
export function request<Data = unknown>({ url, method = 'GET', data: said, header, timeout, cookies }: HttpRequest): HttpTask<Data> {
  const data = method.toUpperCase() === 'POST' ? said ?? {} : said // servers refuse a POST that has no JSON in it
  const call = method.toUpperCase() === 'GET'
    ? { url: withQuery(url, data), header }
    : isBody(data)
      ? { url, header, body: data }
      : { url, header: { 'Content-Type': 'application/json;charset=UTF-8', ...header }, body: JSON.stringify(data) }
  const { promise, abort } = send({ ...call, method, timeout, cookies, answer: 'text' })
  return { promise: promise.then(readText<Data>), abort }
}

export async function upload<Data = unknown>({ filePath, name, formData = {}, ...call }: Upload): Promise<HttpAnswer<Data>> {
  const file = typeof filePath === 'string' ? await readFile(filePath) : filePath
  const body = new FormData()
  for (const [field, value] of Object.entries(formData))
    body.append(field, String(value))
  // A bare blob gets its name from its type: "image/png" gives "file.png", and an empty type gives
  // "file.bin".
  body.append(name, file, file instanceof File ? file.name : `file.${file.type.split('/')[1] ?? 'bin'}`)
  return readText<Data>(await send({ ...call, method: 'POST', body, answer: 'text' }).promise)
}

export async function download(call: Download): Promise<{ statusCode: number, header: Headers, blob: Blob }> {
  try {
    const { data, ...answer } = await send({ ...call, method: 'GET', answer: 'blob' }).promise
    return { ...answer, blob: data as Blob }
  }
  catch (reason) {
    // `fetchByPhone` takes no headers, so a call that has some cannot be repeated there without
    // losing them.
    if (inBrowser || call.header)
      throw reason
    const answer = await (await phone()).fetchByPhone(call.url, call.timeout ?? 60000)
    return { statusCode: answer.status, header: answer.headers, blob: await answer.blob() }
  }
}

interface Call extends Download {
  method: string
  body?: XMLHttpRequestBodyInit
  answer: 'text' | 'blob'
}

function send(call: Call): HttpTask<unknown> {
  if (inBrowser || !call.cookies)
    return sendByPage(call)
  // An abort may come while the module is still loading. The signal keeps it, and `askByPhone`
  // looks at it before it waits.
  const stop = new AbortController()
  return { promise: phone().then(({ askByPhone }) => askByPhone(call, stop.signal)), abort: () => stop.abort() }
}

/** XMLHttpRequest, since fetch tells nothing of an upload's progress. */
function sendByPage({ url, method, header = {}, body, timeout = 60000, cookies = false, answer, onProgress }: Call): HttpTask<unknown> {
  const xhr = new XMLHttpRequest()
  const promise = new Promise<HttpAnswer>((resolve, reject) => {
    xhr.open(method, url)
    xhr.responseType = answer
    xhr.timeout = timeout
    xhr.withCredentials = cookies
    for (const [name, value] of Object.entries(header))
      xhr.setRequestHeader(name, value)
    xhr.onload = () => resolve({ statusCode: xhr.status, header: readHeaders(xhr), data: xhr.response })
    xhr.onerror = () => reject(new Failure('网络错误', 1009))
    xhr.ontimeout = () => reject(new Failure('网络超时，请稍后再试'))
    xhr.onabort = () => reject(new Failure('请求已取消'))
    // What moves is the upload if there is a body, otherwise the answer. Other calls keep their
    // fixed time-out.
    if (body instanceof FormData || answer === 'blob')
      watchProgress(xhr, body ? xhr.upload : xhr, timeout, onProgress)
    xhr.send(body)
  })
  return { promise, abort: () => xhr.abort() }
}

/** A large file may take longer than the time-out, as long as it keeps moving. */
function watchProgress(xhr: XMLHttpRequest, moving: XMLHttpRequestEventTarget, timeout: number, report?: (percent: number) => void) {
  const start = performance.now()
  moving.onprogress = ({ loaded, total }) => {
    // The browser counts the time-out from the start of the request, so the time already spent is
    // added. With 60000, progress at 45000 ms moves the limit to 105000: a full minute from now.
    xhr.timeout = performance.now() - start + timeout
    // The total is 0 when the server gives no length, and then there is no percentage to report.
    if (total)
      report?.(Math.floor(loaded / total * 100))
  }
}

/**
 * Undefined counts as a body too, so a call without data is sent empty and without a JSON
 * Content-Type.
 */
const isBody = (data: unknown): data is string | FormData | URLSearchParams | Blob | undefined =>
  data === undefined || typeof data === 'string' || [FormData, URLSearchParams, Blob].some(form => data instanceof form)

function withQuery(url: string, data: unknown): string {
  const query = Object.entries(data ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(typeof value === 'object' ? JSON.stringify(value) : value)}`)
    .join('&')
  // An address that has a query already is continued: "/goods?time=1" with page 0 becomes
  // "/goods?time=1&page=0".
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}

function readHeaders(xhr: XMLHttpRequest): Headers {
  const header = new Headers()
  // Without any headers the split still gives one empty line, which the filter drops.
  for (const line of xhr.getAllResponseHeaders().trim().split('\r\n').filter(Boolean))
    header.append(line.slice(0, line.indexOf(':')), line.slice(line.indexOf(':') + 1).trim())
  return header
}

/**
 * Goes by the text, not by status or Content-Type: "12" becomes the number 12, while an error page
 * or an empty answer stays the text it was.
 */
function readText<Data>(answer: HttpAnswer): HttpAnswer<Data> {
  try {
    return { ...answer, data: JSON.parse(answer.data as string) }
  }
  catch {
    return answer as HttpAnswer<Data>
  }
}

async function readFile(address: string): Promise<Blob> {
  try {
    // The inner `await` keeps a failure while reading the body inside this `try`; a bare return
    // would let it pass the `catch`.
    return await (await fetch(address)).blob()
  }
  catch {
    throw new Failure('文件读取失败')
  }
}
