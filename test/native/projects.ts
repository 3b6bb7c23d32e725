// Makes both native projects twice, without accounts and with all of them, and compares what they ask of the customer.
import { deepEqual, ok } from 'node:assert/strict'
import { spawnSync } from 'node:child_process'
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { texts } from '../../app/native/permissionTexts'
import { accounts, withAccounts, withoutAccounts } from './expected'

const root = join(__dirname, '../..')

/** The values of accounts that this machine may have don't count. */
const noAccounts = Object.fromEntries(Object.keys(accounts).map(name => [name, undefined]))

const googleServices = {
  'google-services.json': JSON.stringify({ project_info: { project_id: 'dorva' } }),
  'GoogleService-Info.plist': `<?xml version="1.0" encoding="UTF-8"?><plist version="1.0"><dict>
<key>REVERSED_CLIENT_ID</key><string>com.googleusercontent.apps.4712</string>
<key>GOOGLE_APP_ID</key><string>1:4711:ios:1</string></dict></plist>`,
}

function makeProjects(env: Record<string, string>, files: Record<string, string> = {}): string {
  const folder = mkdtempSync(join(tmpdir(), 'native-'))
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'))
  for (const name of ['app.config.js', 'package.json']) cpSync(join(root, name), join(folder, name))
  for (const name of ['app/build', 'app/native', 'clients/dorva'])
    cpSync(join(root, name), join(folder, name), { recursive: true })
  for (const [name, content] of Object.entries(files)) writeFileSync(join(folder, name), content)
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [join(root, 'node_modules/expo/bin/cli'), 'prebuild', '--no-install'],
    { cwd: folder, env: { ...process.env, ...noAccounts, ...env, CI: '1', EXPO_OFFLINE: '1' }, encoding: 'utf8' },
  )
  ok(status === 0, `${stdout}${stderr}`)
  return folder
}

const matches = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, found]) => found)

/** iOS's lists and records as they stand in the files, without a reader of their own. */
function readProjects(folder: string) {
  const ios = join(folder, 'ios/Dorva')
  const info = readFileSync(join(ios, 'Info.plist'), 'utf8')
  const rights = readFileSync(join(ios, readdirSync(ios).find(name => name.endsWith('.entitlements'))!), 'utf8')
  const manifest = readFileSync(join(folder, 'android/app/src/main/AndroidManifest.xml'), 'utf8')
  const asked = manifest.split('\n').filter(line => line.includes('<uses-permission') && !line.includes('tools:node="remove"'))
  const activities = manifest.slice(manifest.indexOf('<application'))
  return {
    android: {
      permissions: matches(asked.join('\n'), /android\.permission\.(\w+)"/g),
      schemes: [...new Set(matches(activities, /android:scheme="([^"]+)"/g))],
    },
    ios: {
      texts: matches(info, /<key>(NS\w+UsageDescription)<\/key>/g),
      entitlements: matches(rights, /<key>([^<]+)<\/key>/g),
      schemes: matches(info, /<key>CFBundleURLSchemes<\/key>\s*<array>([\s\S]*?)<\/array>/g).flatMap(list =>
        matches(list, /<string>([^<]+)/g),
      ),
    },
  }
}

/** Each text stands in each language. */
function checkTexts(folder: string) {
  for (const [language, ofLanguage] of Object.entries(texts)) {
    const file = readFileSync(join(folder, `ios/Dorva/Supporting/${language}.lproj/InfoPlist.strings`), 'utf8')
    deepEqual(matches(file, /^(\w+) = /gm).sort(), withoutAccounts.ios.texts)
    for (const text of Object.values(ofLanguage)) ok(file.includes(text), `${language}: ${text}`)
  }
}

const plain = makeProjects({})
deepEqual(readProjects(plain), withoutAccounts)
checkTexts(plain)
ok(readFileSync(join(plain, 'ios/Podfile'), 'utf8').startsWith('$RNFirebaseDisableSPM = true'))
const full = makeProjects(accounts, googleServices)
deepEqual(readProjects(full), withAccounts)
for (const folder of [plain, full]) rmSync(folder, { recursive: true })
