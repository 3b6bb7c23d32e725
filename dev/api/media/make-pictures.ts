/**
 * Draws every picture of the sample client: `npx tsx dev/api/media/make-pictures.ts`. Needs Chromium (`CHROMIUM` names
 * another one than /usr/bin/chromium). The results are committed, so this runs only when a drawing changes.
 */
import { mkdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { chromium, type Page } from '@playwright/test'
import { themeIcons } from './drawing/icons'
import { type Picture, pictures } from './drawing/scenes'

const folder = __dirname
const lucide = join(folder, '../../../node_modules/lucide-react-native/dist/esm/icons')

async function draw(page: Page, { name, width, height, drawing, transparent }: Picture) {
  const path = join(folder, name)
  mkdirSync(dirname(path), { recursive: true })
  await page.setViewportSize({ width, height })
  await page.setContent(
    `<style>body{margin:0}svg{display:block}</style><svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`,
  )
  await page.screenshot(transparent ? { path, omitBackground: true } : { path, type: 'jpeg', quality: 84 })
}

type Outline = [tag: string, attributes: Record<string, string>][]

/** The module itself would load React Native, so only its data are read. */
function readOutline(name: string): Outline {
  const source = readFileSync(join(lucide, `${name}.mjs`), 'utf8')
  const otherName = /export \{ default \} from '\.\/(.+)\.mjs'/.exec(source)?.[1]
  if (otherName) return readOutline(otherName)
  return new Function(`return ${/__iconData = (\{[\s\S]+?\n\});/.exec(source)![1]}.node`)()
}

/** Theme icons are tinted by the app: black on nothing. "*" = filled; the names of networks are written. */
function iconDrawing(outline: string): string {
  if (/^(F|in)$/.test(outline)) {
    return `<rect x="8" y="8" width="80" height="80" rx="16"/><text x="48" y="${outline === 'F' ? 76 : 72}" font-size="${outline === 'F' ? 76 : 60}" font-family="Noto Sans" font-weight="700" text-anchor="middle" fill="#fff">${outline.toLowerCase()}</text>`
  }
  const node = readOutline(outline.replace('*', ''))
  const shapes = node.map(([tag, { key: _, ...attributes }]) => {
    const written = Object.entries(attributes).map(([name, value]) => `${name}="${value}"`)
    return `<${tag} ${written.join(' ')}/>`
  })
  const fill = outline.startsWith('*') ? '#000' : 'none'
  return `<g transform="scale(4)" fill="${fill}" stroke="#000" stroke-width="2" stroke-linecap="round" stroke-linejoin="round">${shapes.join('')}</g>`
}

async function run() {
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  const page = await browser.newPage()
  const wanted = process.argv[2] ?? ''
  for (const picture of pictures.filter(({ name }) => name.includes(wanted))) await draw(page, picture)
  for (const [name, outline] of Object.entries(themeIcons).filter(([name]) => `icons/${name}`.includes(wanted))) {
    await draw(page, { name: `icons/${name}.png`, width: 96, height: 96, transparent: true, drawing: iconDrawing(outline) })
  }
  await browser.close()
}

void run()
