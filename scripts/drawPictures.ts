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
