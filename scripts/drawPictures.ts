import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { chromium } from '@playwright/test'
import { findChromium } from './chromium.mjs'
import { provideChromium } from './install.mjs'

export interface Picture {
  width: number
  height: number
  /** The elements inside `<svg>`. */
  drawing: string
}

/** A pin for maps. Its tip points at the place. */
export const pin = (body: string, dot: string, edge = '#fff'): Picture => ({
  width: 60,
  height: 76,
  drawing: `<path d="M30 74C10 48 4 40 4 28a26 26 0 1 1 52 0c0 12-6 20-26 46z" fill="${body}" stroke="${edge}" stroke-width="3"/><circle cx="30" cy="28" r="9" fill="${dot}"/>`,
})

export const enlarged = ({ width, height, drawing }: Picture, factor: number): Picture => ({
  width: width * factor,
  height: height * factor,
  drawing: `<g transform="scale(${factor})">${drawing}</g>`,
})

/** Draws each picture on a transparent background. `fileOf` returns the file for a picture's name. */
export async function drawPictures(pictures: Record<string, Picture>, fileOf: (name: string) => string) {
  provideChromium()
  const browser = await chromium.launch({ executablePath: findChromium() })
  const page = await browser.newPage()
  for (const [name, { width, height, drawing }] of Object.entries(pictures)) {
    const path = fileOf(name)
    mkdirSync(dirname(path), { recursive: true })
    await page.setViewportSize({ width, height })
    await page.setContent(
      `<style>body{margin:0}svg{display:block}</style><svg width="${width}" height="${height}">${drawing}</svg>`,
    )
    await page.screenshot({ path, omitBackground: true })
  }
  await browser.close()
}
