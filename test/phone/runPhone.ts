import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import { chromium } from '@playwright/test'
import { client } from '../../app/build/client'
import type { makeDocument } from '../../app/configuration/makeDocument'
import { findDocument } from '../../dev/api/features/configuration/updates'
import { pointNamesOf } from '../../dev/api/features/settings/settings'
import { inLanguage } from '../../dev/api/server/texts'
import { World } from '../../dev/api/server/world'
import { startServer } from '../../dev/api/startServer'
import { findHeadlessShell } from '../../scripts/chromium.mjs'
import type { Build } from './bundle'
import { journeys } from './journeys'
import { linkWith } from './links'
import type { Start } from './native/engine'
import type { PhoneSettings } from './phone'

const root = join(__dirname, '../..')
/** The Android phones have a bar with three buttons instead of gestures, because it covers more of the app. */
const sizes = {
  ios: { width: 393, height: 852, scale: 3, insets: { top: 59, bottom: 34 } },
  android: { width: 412, height: 915, scale: 2.625, insets: { top: 24, bottom: 48 } },
}
/** The smallest phones that the app supports. */
const smallSizes = {
  ios: { width: 320, height: 568, scale: 2, insets: { top: 20, bottom: 0 } },
  android: { width: 360, height: 640, scale: 2, insets: { top: 24, bottom: 48 } },
}

/**
 * Returns a link that opens the target: another link, a screen (`a.b.Screen?id=3`), or a shortcut by its title. If several
 * shortcuts have this title, the link opens the last one.
 */
function linkTo(target: string, document: any): string | undefined {
  if (target.includes('://')) return target
  const [screen, query] = target.split('?')
  const shortcut = document.included.findLast((one: any) => one.attributes?.title === target)
  if (!shortcut && !/^\w+\.[\w-]+\.[A-Z]\w+$/.test(screen)) return undefined
  const props = Object.fromEntries(new URLSearchParams(query))
  const payload = shortcut ? { shortcut_ids: [shortcut.id] } : { open_type: 'app_screen', screen, props }
  return linkWith(payload)
}

/** Returns the titles of the entries in the main navigation. */
export function tabsOfClient(): string[] {
  const { data, included } = findDocument('standard') as ReturnType<typeof makeDocument>
  const find = ({ id }: { id: string }) => included.find(item => item.id === id)!
  const titles = find(data.relationships.navigation.data[0]!).relationships!.children!.data.map(
    child => find(child).attributes.title,
  )
  const pointNames = pointNamesOf(new World())
  return titles.map(title =>
    title.replace(/{{pointName(Singular|Plural)}}/g, (_: string, form: keyof typeof pointNames) =>
      String(inLanguage(pointNames[form], client.languages[0])),
    ),
  )
}

/** Pretends that the client has accounts for sign-in with Apple and Google. */
const withAccounts = (manifest: any) => ({
  ...manifest,
  ios: { ...manifest.ios, usesAppleSignIn: true },
  extra: { ...manifest.extra, googleIosClientId: '4711-dorva.apps.googleusercontent.com' },
})

/** Takes screenshots of the drawn pages. Chromium's web security is off, because it would block icon files used as CSS masks. */
async function takeScreenshots(folder: string, { width, height }: { width: number; height: number }, locale: string) {
  const browser = await chromium.launch({ executablePath: findHeadlessShell(), args: ['--disable-web-security'] })
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2, locale })
  for (const name of readdirSync(folder).filter(file => file.endsWith('.html'))) {
    await page.goto(`file://${join(folder, name)}`, { waitUntil: 'load' })
    await page.screenshot({ path: join(folder, name.replace('.html', '.png')) })
  }
  await browser.close()
}

export interface PhoneOptions {
  /** One of the development server's configuration documents. */
  document?: string
  /** Starts the app with a link, a screen or the title of a shortcut. */
  target?: string
  /** What to do on the opened screen, such as the texts of elements to press. See `journeys/screen.ts`. */
  actions?: string[]
  dark?: boolean
  locale?: string
  /** The customer who is already signed in. */
  customer?: string
  /** Use the classic login screens. */
  classic?: boolean
  /** Start without a connection. */
  offline?: boolean
  /** Use the smallest phone. */
  small?: boolean
  /** The customer's font scale: 2 doubles the size of letters. */
  letters?: number
  /** The client has accounts for push messages and for sign-in with Apple, Google and Facebook. */
  accounts?: boolean
  /** Print the output at once, and also save pictures if there are no faults. */
  isWatched?: boolean
  /** Overrides the sample client's settings on the server. */
  settings?: Record<string, unknown>
}

interface Result {
  faults: string[]
  starts: Start[]
}

/** Runs a test from `journeys/` on a fake phone, with a server of its own. Returns the faults that were found. */
export async function runPhone({ platform, ...build }: Build, journey: string, options: PhoneOptions = {}) {
  const given = { ...journeys[journey].options, ...options }
  const {
    document: name = 'standard',
    target,
    actions = [],
    dark,
    // Titles in `shortcuts.ts` are in the client's first language.
    locale = `${client.languages[0]}-AT`,
    customer,
    classic,
    settings: changes,
  } = given
  const { accounts: hasAccounts = false, offline = false, small = false, letters = 1, isWatched = true } = given
  const size = (small ? smallSizes : sizes)[platform]
  const folder = mkdtempSync(join(tmpdir(), `phone-${platform}-`))
  for (const part of ['pictures', 'documents', 'cache']) mkdirSync(join(folder, part), { recursive: true })
  const document = inLanguage(findDocument(name), locale.slice(0, 2)) as object
  const link = target && linkTo(target, document)
  if (target && !link) throw new Error(`There is no shortcut "${target}".`)
  const server = await startServer({ document, settings: changes })
  // Replaces both addresses in one pass, because a second pass could replace a new address again.
  let code = readFileSync(build.bundle, 'utf8').replace(/http:\/\/localhost:(4180|4181)/g, (_, port) =>
    port === '4180' ? server.url : server.outsideUrl,
  )
  // Makes the bundle report each module that runs. It contains either Expo's own version of this call or Metro's, without the "?.".
  code = code.replace(/factory(\?\.)?\(global, metroRequire,/, 'global.countModule(factory); $&')
  // Without the flag `release`, the app loads the selected configuration document from the server.
  if (name !== 'standard') code = code.replace(/(production: true,\s+)release: true/, '$1release: false')
  if (classic) code = code.replace(/(login_flow: \{\s*enabled: )true/, '$1false')
  const bundle = join(folder, 'main.js')
  writeFileSync(bundle, code)

  const settings: PhoneSettings = {
    device: {
      platform,
      ...size,
      letters,
      folder,
      assets: build.assets,
      manifest: hasAccounts ? withAccounts(build.manifest) : build.manifest,
      locale,
      scheme: dark ? 'dark' : 'light',
      link,
      hasAccounts,
      connection: offline ? 'offline' : 'online',
      stored: customer ? { installed: '1' } : {},
      secrets: customer
        ? { [`app-${client.build.appId}.tarvik.auth.session`]: JSON.stringify({ access_token: `tok-${customer}` }) }
        : {},
    },
    bundle,
    journey,
    actions: actions.map(text => ({ text, link: linkTo(text, document) })),
    serverUrl: server.url,
  }
  // Calls Node directly, because the command `tsx` needs globals that the simulated phone deletes.
  const program = ['--import', 'tsx', join(__dirname, 'phone.ts'), JSON.stringify(settings)]
  const child = spawn(process.execPath, program, { cwd: root, stdio: ['ignore', isWatched ? 'inherit' : 'pipe', 'inherit'] })
  const [exitCode, output] = await Promise.all([once(child, 'exit').then(([code]) => code), child.stdout && text(child.stdout)])
  rmSync(bundle)
  const hasCrashed = exitCode !== 0
  const result: Result = hasCrashed
    ? { faults: ['the phone crashed'], starts: [] }
    : JSON.parse(readFileSync(join(folder, 'result.json'), 'utf8'))
  if (output && result.faults.length) console.log(`\n${journey}${small ? ', small phone' : ''}\n${output}`)
  if (!hasCrashed && (result.faults.length || isWatched)) await takeScreenshots(join(folder, 'pictures'), size, locale)
  // The screenshots contain pictures from the server.
  await server.stop()
  return { folder, ...result }
}
