import { createReadStream, existsSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join, normalize } from 'node:path'

const types = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
}

/** Serves a folder, on a free port unless one is given. For unknown paths without a file extension, returns `index.html`. */
export function serveFolder(folder, port = 0) {
  const server = createServer((request, response) => {
    const path = normalize(decodeURIComponent(request.url.split('?', 1)[0]))
    let file = join(folder, path)
    if (!file.startsWith(folder)) return response.writeHead(404).end()
    if (!existsSync(file) || statSync(file).isDirectory()) {
      if (extname(path)) return response.writeHead(404).end()
      file = join(folder, 'index.html')
    }
    response.writeHead(200, { 'content-type': types[extname(file)] ?? 'application/octet-stream', 'cache-control': 'no-cache' })
    if (request.method === 'HEAD') return response.end()
    createReadStream(file).pipe(response)
  })
  return new Promise((resolve, reject) => server.once('error', reject).listen(port, () => resolve(server)))
}
