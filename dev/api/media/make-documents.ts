/**
 * Creates the sample client's PDF files and short video: `npx tsx dev/api/media/make-documents.ts`. Requires Chromium, like
 * make-pictures.ts.
 */
import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Browser, chromium } from '@playwright/test'
import { findChromium } from '../../../scripts/chromium.mjs'
import { colours as c } from './drawing/palette'

const inThisFolder = (name: string) => join(__dirname, name)

const allergens: [dish: string, contains: string][] = [
  ['Melange, Cappuccino, Einspänner', 'Milch'],
  ['Melange mit Haferdrink', 'Glutenhaltiges Getreide'],
  ['Croissant', 'Glutenhaltiges Getreide, Milch, Ei'],
  ['Sachertorte', 'Glutenhaltiges Getreide, Milch, Ei, Soja'],
  ['Mohnstrudel', 'Glutenhaltiges Getreide, Milch'],
  ['Haselnussschnitte', 'Schalenfrüchte, Ei'],
  ['Frühstück für zwei', 'Glutenhaltiges Getreide, Milch, Ei'],
]

const allergenPage = `<meta charset="utf-8"><title>Dorva: Allergene</title>
  <style>body{font:12pt 'Noto Sans',sans-serif;color:${c.espresso}}h1{font:700 32pt 'Noto Serif Display',serif;color:${c.leaf};margin:0}td{padding:9pt 12pt 9pt 0;border-bottom:1px solid ${c.milk}}table{border-collapse:collapse;width:100%;margin-top:18pt}</style>
  <h1>Allergene</h1><p>Alle Speisen und Getränke der Frühlingskarte. Frag uns gern, wenn du unsicher bist.</p>
  <table>${allergens.map(([dish, contains]) => `<tr><td><b>${dish}</b><td>${contains}`).join('')}</table>`

async function pdf(browser: Browser, name: string, html: string, format: object) {
  const page = await browser.newPage()
  await page.setContent(html)
  writeFileSync(inThisFolder(name), await page.pdf({ printBackground: true, ...format }))
  await page.close()
}

/** Saves the first page of a PDF file as a picture, which `pages/pdf-viewer.html` shows. */
async function firstPage(browser: Browser, name: string, html: string) {
  const page = await browser.newPage({ viewport: { width: 794, height: 1123 } })
  await page.setContent(`${html}<style>body{margin:20mm}</style>`)
  await page.screenshot({ path: inThisFolder(name), quality: 80 })
  await page.close()
}

/** Records a two-second video of coffee filling a cup. Runs in the browser. */
async function film(colours: typeof c): Promise<string> {
  const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 360 })
  const draw = canvas.getContext('2d')!
  const recorder = new MediaRecorder(canvas.captureStream(25), { mimeType: 'video/webm;codecs=vp8', videoBitsPerSecond: 500_000 })
  const parts: Blob[] = []
  recorder.ondataavailable = ({ data }) => parts.push(data)
  const stopped = new Promise(resolve => {
    recorder.onstop = resolve
  })
  const box = (colour: string, ...[x, y, width, height]: number[]) => {
    draw.fillStyle = colour
    draw.fillRect(x, y, width, height)
  }
  recorder.start()
  const start = performance.now()
  while (performance.now() - start < 2000) {
    const full = (performance.now() - start) / 2000
    box(colours.sage, 0, 0, 640, 360)
    box(colours.leaf, 0, 290, 640, 70)
    box(colours.coffee, 312, 0, 16, 270)
    box(colours.white, 220, 130, 200, 160)
    box(colours.coffee, 234, 276 - full * 130, 172, full * 130)
    await new Promise(requestAnimationFrame)
  }
  recorder.stop()
  await stopped
  const bytes = new Uint8Array(await new Blob(parts).arrayBuffer())
  return btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''))
}

async function run() {
  const browser = await chromium.launch({ executablePath: findChromium() })
  await pdf(browser, 'allergens.pdf', allergenPage, { format: 'A4', margin: { top: '20mm', left: '20mm', right: '20mm' } })
  await firstPage(browser, 'allergens.jpg', allergenPage)
  await pdf(browser, 'receipt.pdf', readFileSync(inThisFolder('receipt.html'), 'utf8'), { width: '90mm', height: '150mm' })
  const page = await browser.newPage()
  // tsx adds calls to this helper, which doesn't exist in the page.
  await page.evaluate('globalThis.__name = done => done')
  writeFileSync(inThisFolder('pouring.webm'), Buffer.from(await page.evaluate(film, c), 'base64'))
  await browser.close()
}

void run()
