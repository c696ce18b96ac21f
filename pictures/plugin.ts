/*
 * Ties the table of drawings to Vite. configResolved notes the source folder and the kind of run,
 * and transform needs both to check the addresses that source files name. An imported address
 * becomes a module exporting that same address, which the development server answers with a PNG
 * and a build backs with an emitted file.
 */
import type { Plugin } from 'vite'
import { unknownPictures } from './check.ts'
import { png } from './render.ts'
import { table } from './table.ts'

const prefix = '\0picture:'

/** Draws the app's pictures: answers their addresses in development and writes them out with a build. */
export function pictures(): Plugin {
  const known = Object.keys(table)
  let sources = ''
  let building = false

  return {
    name: 'pictures',
    enforce: 'pre',

    configResolved(config) {
      sources = `${config.root}/src/`
      building = config.command === 'build'
      // Vite looks for what styles name before the pictures are written.
      const { warnOnce } = config.logger
      // Holds back only warnings that begin with a known picture's address; others reach the
      // original logger.
      config.logger.warnOnce = (message, options) => {
        if (!known.some(path => message.startsWith(`\n${path} referenced`)))
          warnOnce(message, options)
      }
    },

    // Vue turns the address in <img src="/static/…"> into an import.
    resolveId: id => id in table ? prefix + id : undefined,
    load: id => id.startsWith(prefix) ? `export default ${JSON.stringify(id.slice(prefix.length))}` : undefined,

    transform(source, id) {
      if (!id.startsWith(sources) || !/\.(?:ts|vue)$/.test(id))
        return
      const missing = unknownPictures(source, known)
      if (!missing.length)
        return
      // Taking 4 off the length keeps "src/": with the root /app, /app/src/a.vue is shown as
      // src/a.vue.
      const message = `No such picture: ${missing.join(', ')} (named in ${id.slice(sources.length - 4)}; pictures are listed in pictures/table/)`
      // this.error throws, so a build stops here and the warning below is for development.
      if (building)
        this.error(message)
      this.warn(message)
    },

    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        // The query is cut off, so /static/a.png?w=290 finds the entry /static/a.png.
        const path = request.url?.split('?')[0] ?? ''
        const picture = table[path]
        if (picture) {
          try {
            response.setHeader('Content-Type', 'image/png').end(await png(picture))
          }
          catch (error) {
            next(error)
          }
        }
        else if (path.startsWith('/static/')) {
          response.writeHead(404).end()
        }
        else {
          next()
        }
      })
    },

    async generateBundle() {
      // Emitted names must be relative, hence the leading slash goes.
      await Promise.all(Object.entries(table).map(async ([path, picture]) =>
        this.emitFile({ type: 'asset', fileName: path.slice(1), source: await png(picture) })))
    },
  }
}
