import { packages, texts } from './packages.json'

interface Look {
  textColor?: unknown
  backgroundColor?: unknown
  featuredColor?: unknown
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const safe = (text: string) => text.replace(/[&<>"]/g, character => entities[character])

/** Returns `value` if it is a valid colour. Without this check, the client's settings could add other styles to the page. */
const colour = (value: unknown, otherwise: string) =>
  typeof value === 'string' && /^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s.,%/]+\))$/i.test(value.trim()) ? value : otherwise

function styleSheet(look: Look): string {
  const text = colour(look.textColor, '#222222')
  const background = colour(look.backgroundColor, '#ffffff')
  const featured = colour(look.featuredColor, text)
  return `
    body { margin: 0; background: ${background}; color: ${text}; font: 15px/1.5 -apple-system, Roboto, "Segoe UI", sans-serif }
    .wrapper { padding: 16px; max-width: 700px; margin: auto }
    .wrapper > pre { font: inherit; margin: 0 } h2, h3 { margin: 0; font-size: 17px } h3 { font-weight: normal }
    #title { color: ${text}; font-size: 20px; margin: 24px 0 8px }
    .package { padding: 10px 0; border-top: 1px solid ${text}33 } .name { color: ${featured}; font-weight: bold; overflow-wrap: anywhere }
    a { color: ${text} } summary { cursor: pointer; padding: 10px 0 }
    .license-content-overflow-button { color: ${featured} }
    .license-box { background: ${text}; color: ${background}; padding: 12px; border-radius: 6px; font-size: 12px; white-space: pre-wrap; overflow-wrap: anywhere }`
}

function licenceOf({ license, text }: (typeof packages)[number]): string {
  const name = safe(license)
  if (!texts[text]) return `<div>${name}</div>`
  return `<details><summary class="license-content-overflow-button">${name || 'Licence'}</summary>
    <div class="license-box">${safe(texts[text])}</div></details>`
}

/** Creates the whole HTML page. It needs no script. */
export function licencePage(app: { name: string; version: string }, look: Look): string {
  const rows = packages.map(
    row => `<div class="package"><span class="name">${safe(row.name)}</span> ${row.version}${licenceOf(row)}</div>`,
  )
  return `<!doctype html><html lang="en"><head><meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1"><title>Licences</title><style>${styleSheet(look)}</style></head>
    <body><div class="wrapper"><pre><h2>App name: ${safe(app.name)}</h2><h3>App version: ${safe(app.version)}</h3></pre>
    <h1 id="title">Open source licences</h1>${rows.join('')}</div></body></html>`
}
