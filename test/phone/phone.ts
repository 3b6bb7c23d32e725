// Simulates one phone: runs the app's bundle and a test from `journeys/` in this process. `runPhone.ts` starts the process and
// passes the settings as JSON.
import { readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { loadYoga } from 'yoga-layout/load'
import { type Action, journeys } from './journeys'
import { readDeclared } from './native/declared'
import { becomePhone, type Start } from './native/engine'
import { drawPage } from './screen/drawing'
import { Finger } from './screen/finger'
import { Keyboard } from './screen/keyboard'
import { misplaced } from './screen/misplaced'
import { Screen } from './screen/screen'
import { Fonts } from './screen/text'
import { Customer } from './steps'
import type { Device } from './types'

export interface PhoneSettings {
  device: Omit<Device, 'dialogs' | 'display' | 'granted' | 'requests' | 'state' | 'account' | 'textMessages'>
  bundle: string
  journey: string
  actions: Action[]
  serverUrl: string
}

/** Kinds of reports that mean a crash or a broken screen in a release build. */
const faults = [
  'crash',
  'rejection',
  'error',
  'arguments',
  'prop',
  'style',
  'bare text',
  'view in text',
  'gesture',
  'foreign server',
  'keyboard',
  'modal',
  'place',
  'web page',
  'step',
]

// Saved before the bundle removes these globals.
const { argv, exit, stdout } = process
const { stringify } = JSON

async function use({ device: given, bundle, journey, actions, serverUrl }: PhoneSettings) {
  const { width, height } = given
  const device: Device = {
    ...given,
    display: { width, height },
    dialogs: [],
    granted: new Set(),
    requests: 0,
    state: 'active',
    textMessages: 0,
  }
  const log: string[] = []
  const found = new Set<string>()
  const report = (kind: string, line: string) => {
    log.push(`[${kind}] ${line}`)
    const fault = `${kind}: ${line.slice(0, 1500)}`
    // Without a connection, the app may log errors about missing data.
    if (!faults.includes(kind) || found.has(fault) || (kind === 'error' && device.connection !== 'online')) return
    found.add(fault)
    stdout.write(`  ${fault}\n`)
  }

  const fonts = new Fonts(device.platform, device.letters)
  const usualFonts = new Fonts(device.platform)
  const declared = readDeclared(device.platform)
  const screen = new Screen({ yoga: await loadYoga(), device, fonts, declared, report })
  const finger = new Finger(screen, device, report)
  const starts: Start[] = []
  const phone = becomePhone({ declared, device, screen, report, started: start => void starts.push(start) })
  const look = (name: string) => {
    for (const fault of misplaced(screen, fonts, usualFonts, device)) report('place', fault)
    writeFileSync(join(device.folder, 'pictures', `${name}.html`), drawPage(screen, fonts, device))
    for (const family of fonts.missing) report('style', `${name}: fontFamily ${family} doesn't exist on the phone`)
    fonts.missing.clear()
  }
  const say = (text: string) => void stdout.write(`${text}\n`)

  phone.start(readFileSync(bundle, 'utf8'))
  const keyboard = new Keyboard({ screen, finger, device, emit: phone.emit, report })
  const customer = new Customer({ phone, screen, finger, keyboard, device, report, look, say, serverUrl })
  await journeys[journey].follow(customer, actions)
  writeFileSync(join(device.folder, 'log.txt'), log.join('\n'))
  writeFileSync(join(device.folder, 'result.json'), stringify({ faults: [...found], starts }))
  exit(0)
}

use(JSON.parse(argv[2]))
