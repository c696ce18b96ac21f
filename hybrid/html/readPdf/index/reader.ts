import type { PDFDocumentProxy } from 'pdfjs-dist'
// Not newer than 6.2: from 6.3 on it wants functions that the oldest phones lack.
import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs'
import PdfWorker from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?worker'
import { LibraryFiles } from './library-files'

/** Shows the document that the address names: `url` is where it lies, `tname` its title. */
const query = new URLSearchParams(location.search)
const element = (id: string) => document.getElementById(id)!

/** Sharp when it is enlarged with two fingers, and still small enough for an old phone. */
const pixelsAcross = Math.min(Math.min(innerWidth, 900) * Math.max(devicePixelRatio, 2), 2000)

async function showPages(pdf: PDFDocumentProxy) {
  const drawing = new IntersectionObserver((entries) => {
    for (const { target, isIntersecting } of entries) {
      if (isIntersecting) {
        drawing.unobserve(target)
        void draw(pdf, target as HTMLCanvasElement).catch(reason => console.warn('page of the document', reason))
      }
    }
  }, { rootMargin: '100%' })

  const first = (await pdf.getPage(1)).getViewport({ scale: 1 })
  for (let number = 1; number <= pdf.numPages; number++) {
    const canvas = document.createElement('canvas')
    canvas.dataset.number = String(number)
    canvas.setAttribute('role', 'img')
    canvas.setAttribute('aria-label', `第${number}页`)
    // Until a page is drawn it keeps the room that the first one takes.
    canvas.style.aspectRatio = `${first.width} / ${first.height}`
    element('pages').append(canvas)
    drawing.observe(canvas)
  }
}

async function draw(pdf: PDFDocumentProxy, canvas: HTMLCanvasElement) {
  const page = await pdf.getPage(Number(canvas.dataset.number))
  const viewport = page.getViewport({ scale: pixelsAcross / page.getViewport({ scale: 1 }).width })
  canvas.width = viewport.width
  canvas.height = viewport.height
  canvas.style.aspectRatio = ''
  await page.render({ canvas, viewport }).promise
}

// A function of its own: one await at the top of any page's script makes the bundler cut the whole app into small pieces.
async function show() {
  document.title = element('title').textContent = query.get('tname') ?? ''
  GlobalWorkerOptions.workerPort = new PdfWorker()
  try {
    await showPages(await getDocument({ url: query.get('url') ?? '', BinaryDataFactory: LibraryFiles }).promise)
    element('notice').remove()
  }
  catch (reason) {
    console.warn('document', reason)
    element('notice').textContent = '文档加载失败'
  }
}

// Only the app puts it into a frame. An address that somebody has sent would show his document under the app's own.
if (window === window.top)
  document.body.replaceChildren()
else
  void show()
