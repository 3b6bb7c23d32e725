import { existsSync, readFileSync } from 'node:fs'
import { extname, join, normalize, sep } from 'node:path'
import { clientFolder } from '../../../../app/build/client'
import { refuse } from '../../server/refusals'
import { type App, type Context, languageOf } from '../../server/request'
import { withRealAddresses } from '../../server/texts'

const contentTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.css': 'text/css',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.pdf': 'application/pdf',
  '.webm': 'video/webm',
  '.ttf': 'font/ttf',
}

/** Serves the files in `media/` and `pages/`, both for the API and for the simulated servers of other companies. */
export function files(app: App) {
  app.get('/media/*', c => sendFile(c, c.req.path))
  app.get('/pages/*', c =>
    c.req.path.endsWith('.html') ? sendPage(c, c.req.path.slice('/pages/'.length)) : sendFile(c, c.req.path),
  )
}

function read(path: string): Buffer<ArrayBuffer> {
  const safePath = normalize(decodeURIComponent(path)).replaceAll(sep, '/')
  if (!/^\/(media|pages)\//.test(safePath) || !contentTypes[extname(safePath)]) throw refuse(404, 'NOT_FOUND')
  // A client's own fonts, icons, pictures and pages replace the sample client's.
  const ownFile = join(clientFolder, safePath.replace(/^\/media/, ''))
  const isOwn = /^\/(media\/(fonts|icons|pictures)|pages)\//.test(safePath) && existsSync(ownFile)
  try {
    return readFileSync(isOwn ? ownFile : join(__dirname, '../..', safePath))
  } catch {
    throw refuse(404, 'NOT_FOUND')
  }
}

/** Supports range requests, because some players refuse to play a video without them. */
function sendFile(c: Context, path: string) {
  const bytes = read(path)
  const headers = { 'content-type': contentTypes[extname(path)], 'accept-ranges': 'bytes' }
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('range') ?? '') ?? []
  if (!from) return c.body(bytes, 200, headers)
  const last = Math.min(Number(to || bytes.length - 1), bytes.length - 1)
  if (Number(from) > last) return c.body(null, 416, { 'content-range': `bytes */${bytes.length}` })
  return c.body(bytes.subarray(Number(from), last + 1), 206, {
    ...headers,
    'content-range': `bytes ${from}-${last}/${bytes.length}`,
  })
}

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

/** Sends a page in the requested language, with `{{names}}` replaced by values. */
export function sendPage(c: Context, name: string, values: Record<string, string> = {}) {
  const page = read(`/pages/${name}`)
    .toString()
    .replace('<html lang="de">', `<html lang="${languageOf(c)}">`)
    .replace(/\{\{(\w+)\}\}/g, (_, key) => (values[key] ?? '').replace(/[&<>"]/g, sign => escapes[sign]))
  return c.html(withRealAddresses(c, page))
}
