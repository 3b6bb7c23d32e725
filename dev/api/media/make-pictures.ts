/**
 * Draws the pictures of the sample client: `npx tsx dev/api/media/make-pictures.ts`. Needs Chromium, like the browser tests. The
 * results are committed, so run this only after changing a drawing.
 */
import { mkdirSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { chromium, type Page } from '@playwright/test'
import { findChromium } from '../../../scripts/chromium.mjs'
import { drawnOutline } from '../../../scripts/outline'
import { themeIcons } from './drawing/icons'
import { type Picture, pictures } from './drawing/scenes'

const folder = __dirname

async function draw(page: Page, { name, width, height, drawing, transparent }: Picture) {
  const path = join(folder, name)
  mkdirSync(dirname(path), { recursive: true })
  await page.setViewportSize({ width, height })
  await page.setContent(
    `<style>body{margin:0}svg{display:block}</style><svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${drawing}</svg>`,
  )
  await page.screenshot(transparent ? { path, omitBackground: true } : { path, type: 'jpeg', quality: 84 })
}

/**
 * Theme icons are black on a transparent background, because the app tints them. If `outline` starts with "*", the shape is
 * filled. Logos of social networks are drawn as letters.
 */
function iconDrawing(outline: string): string {
  if (/^(F|in)$/.test(outline)) {
    const isWord = outline === 'in'
    const letters = `<text x="48" y="${isWord ? 72 : 76}" font-size="${isWord ? 60 : 76}" font-family="Noto Sans" font-weight="700" text-anchor="middle">${outline.toLowerCase()}</text>`
    // The letters are cut out, because a tinted icon can have only one colour.
    return `<mask id="letters"><rect width="96" height="96" fill="#fff"/>${letters}</mask><rect x="8" y="8" width="80" height="80" rx="16" mask="url(#letters)"/>`
  }
  return drawnOutline(outline.replace('*', ''), 96, { fill: outline.startsWith('*') ? '#000' : 'none' })
}

async function run() {
  const browser = await chromium.launch({ executablePath: findChromium() })
  const page = await browser.newPage()
  const partOfName = process.argv[2] ?? ''
  for (const picture of pictures.filter(({ name }) => name.includes(partOfName))) await draw(page, picture)
  for (const [name, outline] of Object.entries(themeIcons).filter(([name]) => `icons/${name}`.includes(partOfName))) {
    await draw(page, { name: `icons/${name}.png`, width: 96, height: 96, transparent: true, drawing: iconDrawing(outline) })
  }
  await browser.close()
}

void run()
