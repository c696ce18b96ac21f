import type { Connect, Plugin, PreviewServer, ViteDevServer } from 'vite'
import { getRequestListener } from '@hono/node-server'
import { defaultAllowedOrigins } from 'vite'
import { beginnings, createApp } from './app.ts'
import { accountSeeds, commonPassword } from './seed/people/accounts.ts'
import { shells } from './shell.ts'

const isOurs = (address = '') => beginnings.includes(address.split(/[/?]/)[1] ?? '')

const welcome = () => [
  '',
  `  可登录的账号（密码均为 ${commonPassword}）`,
  ...accountSeeds.map(({ loginId, mobile, about }) => `  ${loginId.padEnd(10)}${mobile}  ${about}`),
  '',
].join('\n')

/** Lets the app on a phone ask this server, and read these headers of its answers. */
const cors = {
  origin: [defaultAllowedOrigins, ...shells],
  exposedHeaders: ['X-Access-Token-Header', 'Date', 'X-Utc-Offset'],
  credentials: true,
  maxAge: 7200,
}

/** Serves a stand-in for the wholesaler's back end from the same address as the app. */
export function standIn(): Plugin {
  const attach = (server: ViteDevServer | PreviewServer) => {
    const listen = getRequestListener(createApp().fetch)
    const answer: Connect.NextHandleFunction = (request, response, next) => {
      if (isOurs(request.url)) void listen(request, response)
      else next()
    }
    server.middlewares.use(answer)

    const printUrls = server.printUrls.bind(server)
    server.printUrls = () => {
      printUrls()
      server.config.logger.info(welcome())
    }
  }
  return {
    name: 'stand-in',
    config: () => ({ server: { cors }, preview: { cors } }),
    configureServer: attach,
    configurePreviewServer: attach,
  }
}
