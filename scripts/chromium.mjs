import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge']
const places = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

/**
 * The browser of this machine: named in CHROMIUM, found on the PATH, or where the system keeps it. Without one Playwright
 * takes its own, which `provideChromium` has brought.
 */
export const findChromium = () => process.env.CHROMIUM ?? [...onPath(names), ...places].find(file => existsSync(file))

/** Chromium without windows draws pages with a third less work. It has no camera. */
export const findHeadlessShell = () =>
  process.env.CHROMIUM ?? onPath(['chromium-headless-shell']).find(file => existsSync(file)) ?? findChromium()

const onPath = programs =>
  programs.flatMap(program => (process.env.PATH ?? '').split(delimiter).map(folder => join(folder, program)))
