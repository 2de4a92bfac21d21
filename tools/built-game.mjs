import { extname } from 'node:path'
import { build } from 'vite'

const types = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css', '.woff2': 'font/woff2' }

/**
 * Lets tests open the whole game at /game/, bundled as players get it: loaded module by module it would keep each of
 * them waiting.
 */
export function builtGame() {
  let files
  const bundle = async () => {
    const { output } = await build({ mode: 'test', logLevel: 'error', build: { write: false } })
    return new Map(output.map((file) => [`/${file.fileName}`, file.code ?? file.source]))
  }
  return {
    name: 'built-game',
    configureServer(server) {
      server.watcher.on('change', () => {
        files = undefined
      })
      server.middlewares.use('/game', async (request, response, next) => {
        files ??= bundle()
        const path = new URL(request.url, 'http://game').pathname
        const content = (await files).get(path)
        if (content === undefined) return next()
        response.setHeader('content-type', types[extname(path)] ?? 'text/plain')
        response.end(content)
      })
    },
  }
}
