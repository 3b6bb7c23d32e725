import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

// Ubuntu's Chromium is a snap, which can't open the tests' files in /tmp.
const chromium = existsSync('/snap/bin/chromium') ? [] : ['chromium', 'chromium-browser']
const names = [...chromium, 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge']
const places = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

/**
 * Finds a browser on this machine: the path in the variable CHROMIUM, or else a browser on the PATH or in its usual folder. If
 * there is none, Playwright uses its own, which `provideChromium` has downloaded.
 */
export const findChromium = () => process.env.CHROMIUM ?? [...onPath(names), ...places].find(file => existsSync(file))

/** Prefers headless Chromium, which is faster, but has no camera. */
export const findHeadlessShell = () =>
  process.env.CHROMIUM ?? onPath(['chromium-headless-shell']).find(file => existsSync(file)) ?? findChromium()

const onPath = programs =>
  programs.flatMap(program => (process.env.PATH ?? '').split(delimiter).map(folder => join(folder, program)))
