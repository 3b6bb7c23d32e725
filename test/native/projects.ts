// Creates the iOS and Android projects several times: without accounts at outside services, with one account at a time, and with
// all accounts. Then checks which features each project has.
import { deepEqual, ok } from 'node:assert/strict'
import { execFile } from 'node:child_process'
import { cpSync, existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { accounts, type Features, withoutAccounts } from './expected'

const root = join(__dirname, '../..')
const run = promisify(execFile)

/** Removes environment variables that may be set on this machine. */
const unset = {
  FACEBOOK_CLIENT_TOKEN: undefined,
  GOOGLE_MAPS_KEY: undefined,
  EXPO_PUBLIC_SERVER: undefined,
  EXPO_PUBLIC_OUTSIDE: undefined,
}

/** Creates the native projects, or updates them. Returns Expo's output. */
async function prebuild(folder: string, names: string[], ...more: string[]) {
  const env = { ...process.env, ...unset, ...Object.assign({}, ...names.map(name => accounts[name].env)) }
  const cli = join(root, 'node_modules/expo/bin/cli')
  const options = { cwd: folder, env: { ...env, CI: '1', EXPO_OFFLINE: '1' } }
  const { stdout, stderr } = await run(process.execPath, [cli, 'prebuild', '--no-install', ...more], options)
  return stdout + stderr
}

/** Creates the native projects in a new folder. Returns the folder, and Expo's warnings. */
async function makeProjects(names: string[]) {
  const folder = mkdtempSync(join(tmpdir(), 'native-'))
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'))
  for (const name of [
    'app.config.js',
    'react-native.config.js',
    'package.json',
    'app/build',
    'platform/settings/build',
    'app/native',
    'app/page',
    'clients/dorva',
  ])
    cpSync(join(root, name), join(folder, name), { recursive: true, filter: file => !file.endsWith('.env') })
  const client = join(folder, 'clients/dorva')
  const given = names.map(name => accounts[name])
  const values = JSON.parse(readFileSync(join(client, 'client.json'), 'utf8'))
  values.accounts = Object.assign({}, ...given.map(account => account.client))
  writeFileSync(join(client, 'client.json'), JSON.stringify(values))
  for (const [name, content] of given.flatMap(({ files = {} }) => Object.entries(files)))
    writeFileSync(join(client, name), content)
  return { folder, warnings: matches(await prebuild(folder, names), /^» (.*)$/gm) }
}

const matches = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, found]) => found!)
const unique = (list: string[]) => [...new Set(list)].sort()

const answers = new Map<string, Promise<{ stdout: string }>>()

/** Lists the packages that a build links into the app. Results are cached, because many projects link the same packages. */
async function linked(folder: string, command: string, platform: string, ...more: string[]) {
  const question = ['expo-modules-autolinking', command, '--json', '--platform', platform, ...more]
  const key = JSON.stringify([question, createRequire(folder)(join(folder, 'react-native.config.js'))])
  const options = { cwd: folder, maxBuffer: 1e8, env: { ...process.env, ...unset } }
  const call = ['--no-warnings', '--eval', "require('expo/bin/autolinking')", ...question]
  if (!answers.has(key)) answers.set(key, run(process.execPath, call, options))
  return JSON.parse((await answers.get(key)!).stdout)
}

const manifestIn = (folder: string) => {
  const file = join(folder, 'src/main/AndroidManifest.xml')
  return existsSync(file) ? readFileSync(file, 'utf8') : ''
}

/** Returns the permissions in the app's own manifest and in those of the linked packages. */
async function readPermissions(folder: string): Promise<string[]> {
  const own = manifestIn(join(folder, 'android/app'))
  const removed = matches(own, /uses-permission android:name="([^"]+)"[^>]*tools:node="remove"/g)
  const { dependencies } = await linked(folder, 'react-native-config', 'android')
  const { modules } = await linked(folder, 'resolve', 'android')
  const folders = [
    ...Object.values<any>(dependencies).map(({ platforms }) => platforms.android.sourceDir),
    ...modules.flatMap(({ projects }: any) => projects.map(({ sourceDir }: any) => sourceDir)),
  ]
  const asked = [own, ...folders.map(manifestIn)].flatMap(text => matches(text, /<uses-permission\s+android:name="([^"]+)"/g))
  return unique(asked.filter(name => !removed.includes(name)).map(name => name.replace('android.permission.', '')))
}

/** Returns the linked packages of Firebase and Facebook. They must only be linked if the client has an account there. */
async function readServices(folder: string, platform: string) {
  const { dependencies } = await linked(folder, 'react-native-config', platform)
  return Object.keys(dependencies)
    .filter(name => /firebase|fbsdk/.test(name))
    .sort()
}

async function readPods(folder: string): Promise<string[]> {
  const podfile = readFileSync(join(folder, 'ios/Podfile'), 'utf8')
  const leftOut = matches(podfile, /exclude: \['(.*)'\]/g)
  const { modules } = await linked(folder, 'resolve', 'ios', ...(leftOut.length ? ['--exclude', ...leftOut] : []))
  const pods = modules.flatMap((module: any) => module.pods.map(({ podName }: any) => podName))
  return pods.filter((name: string) => name.includes('FBSDK'))
}

/** Reads the features of both projects. The files of the iOS project are searched as plain text. */
async function readProjects(folder: string): Promise<Features> {
  const ios = join(folder, 'ios/Dorva')
  const info = readFileSync(join(ios, 'Info.plist'), 'utf8')
  const rights = readFileSync(join(ios, readdirSync(ios).find(name => name.endsWith('.entitlements'))!), 'utf8')
  const podfile = readFileSync(join(folder, 'ios/Podfile'), 'utf8')
  const manifest = manifestIn(join(folder, 'android/app'))
  return {
    android: {
      permissions: await readPermissions(folder),
      schemes: unique(matches(manifest.slice(manifest.indexOf('<application')), /android:scheme="([^"]+)"/g)),
      services: await readServices(folder, 'android'),
    },
    ios: {
      permissionTexts: matches(info, /<key>(NS\w+UsageDescription)<\/key>/g),
      permissions: unique(matches(/setup_permissions\(\[(.*?)\]/s.exec(podfile)![1]!, /'(\w+)'/g)),
      entitlements: unique(matches(rights, /<key>([^<]+)<\/key>/g)),
      schemes: unique(
        matches(info, /<key>CFBundleURLSchemes<\/key>\s*<array>([\s\S]*?)<\/array>/g).flatMap(list =>
          matches(list, /<string>([^<]+)/g),
        ),
      ),
      services: await readServices(folder, 'ios'),
      pods: await readPods(folder),
    },
  }
}

/** Checks that the iOS project explains each permission in each language. */
function checkTexts(folder: string, { ios }: Features) {
  const texts: Record<string, Record<string, string>> = JSON.parse(
    readFileSync(join(folder, 'clients/dorva/permissions.json'), 'utf8'),
  )
  for (const [language, { messages, ...uses }] of Object.entries(texts)) {
    const file = readFileSync(join(folder, `ios/Dorva/Supporting/${language}.lproj/InfoPlist.strings`), 'utf8')
    deepEqual(matches(file, /^"(\w+)" = /gm).sort(), ios.permissionTexts)
    for (const text of Object.values(uses)) ok(file.includes(text), `${language}: ${text}`)
  }
}

/**
 * Checks the rules for removing unused code from release builds. Without these rules, constructors that libraries call by name
 * would be missing, and the app would crash at startup.
 */
function checkShrinking(folder: string) {
  const rules = readFileSync(join(folder, 'android/app/proguard-rules.pro'), 'utf8')
  ok(/^-keep class \* extends androidx\.room\.RoomDatabase \{ <init>\(\); \}$/m.test(rules), 'databases keep their constructor')
  ok(/^-keep class io\.legere\.pdfiumandroid/m.test(rules), 'PDF files can be drawn')
  const settings = readFileSync(join(folder, 'android/gradle.properties'), 'utf8')
  ok(/^android\.r8\.strictFullModeForKeepRules=false$/m.test(settings), 'kept classes keep their constructor')
  deepEqual(matches(settings, /^org\.gradle\.jvmargs=-Xmx(\w+)/gm), ['4g'], 'Gradle has enough memory to shrink')
}

/** Checks our changes to the native projects, for example that the app follows each link only once. */
function checkBehaviour(folder: string, names: string[]) {
  const android = join(folder, 'android/app')
  const manifest = manifestIn(android)
  const activity = readFileSync(join(android, 'src/main/java/example/dorva/app/MainActivity.kt'), 'utf8')
  ok(/ intent = android\.content\.Intent\(\)\n[^}]*super\.onCreate\(null\)/.test(activity), 'a link is followed once')
  ok(/fun onNewIntent[^}]* setIntent\(intent\)/.test(activity), 'a message opens an app that Android has ended')
  const application = readFileSync(join(android, 'src/main/java/example/dorva/app/MainApplication.kt'), 'utf8')
  ok(/ requests\.changeRequests\(this\)\n *loadReactNative\(this\)/.test(application), 'rewards are only paid once')
  ok(existsSync(join(android, 'src/main/java/requests/Requests.kt')), 'the rules for requests are part of the app')
  ok(/cacheDir\.usableSpace .*\n *super\.onCreate\(\)/.test(application), 'a full storage costs no vouchers')
  const changes = /configChanges="([^"]*)"/.exec(manifest)![1]!.split('|')
  ok(changes.includes('fontScale') && changes.includes('fontWeightAdjustment'), 'larger letters leave the window as it is')
  ok(changes.includes('navigation'), 'a new keyboard leaves the window as it is')
  ok(!changes.includes('density'), 'another display size makes a new window, which has the right letters')
  ok(manifest.includes('android:allowBackup="false"'), 'tokens stay out of backups')
  ok(manifest.includes('android:supportsRtl="false"'), 'phones in Arabic show the app from left to right')
  ok(manifest.includes('tools:replace="android:supportsRtl"'), 'libraries may have another writing direction')
  const styles = readFileSync(join(android, 'src/main/res/values/styles.xml'), 'utf8')
  ok(/"AppTheme".*?windowBackground">@color\/splashscreen_background/s.test(styles), 'the window has a colour while restarting')
  const optional = matches(manifest, /uses-feature android:name="([^"]*)" android:required="false"/g)
  const features = ['camera', 'camera.autofocus', 'location'].map(name => `android.hardware.${name}`)
  deepEqual(optional, features, 'devices without a camera or location can install the app')
  const rules = /dataExtractionRules="@xml\/(\w+)"/.exec(manifest)![1]!
  const copied = readFileSync(join(android, `src/main/res/xml/${rules}.xml`), 'utf8')
  deepEqual(matches(copied, /domain="(\w+)"/g), ['file', 'file'], 'keys stay on the old phone')
  const gradle = readFileSync(join(android, 'build.gradle'), 'utf8')
  ok(/^dependencies \{\n *implementation\("androidx\.datastore:/m.test(gradle), 'the app works with large memory pages')
  checkShrinking(folder)

  const hasFirebase = names.includes('firebase')
  const delegate = readFileSync(join(folder, 'ios/Dorva/AppDelegate.swift'), 'utf8')
  ok(/customize\(_ rootView[^}]*SplashScreenBackground/.test(delegate), 'the window has a colour while the scripts restart')
  ok(/createRootViewController[^}]* RootViewController\(\)/.test(delegate), 'the app chooses the colour of the time')
  ok(/URLCache\.shared\.diskCapacity = \d+.*\n[^}]* let delegate =/.test(delegate), 'iPhones keep pictures')
  ok(/class AppDelegate[^}]*supportedInterfaceOrientationsFor/.test(delegate), 'videos can turn to landscape')
  const ofFirebase = {
    'the icon of push messages': manifest.includes('firebase.messaging.default_notification_icon'),
    'no start in the background': /MessagingHeadlessService" tools:node="remove"/.test(manifest),
    'the name of push messages': existsSync(join(android, 'src/main/res/values-de/messages.xml')),
    'Firebase starts with the iPhone app': /import FirebaseCore.*FirebaseApp\.configure\(\)\n[^}]*return super/s.test(delegate),
  }
  for (const [what, isThere] of Object.entries(ofFirebase)) ok(isThere === hasFirebase, what)
}

/** Checks that a release is stopped if the projects were created for another client, but not otherwise. */
function checkClient(folder: string) {
  const require = createRequire(folder)
  const { client } = require(join(folder, 'app/build/client.js'))
  const { otherClientFault } = require(join(folder, 'app/build/releaseFaults.js'))
  for (const platform of ['android', 'ios']) ok(!otherClientFault(platform), `${platform}/ is for this client`)
  client.storeId = 'example.dorva.app2'
  for (const platform of ['android', 'ios']) ok(otherClientFault(platform), `${platform}/ is for another client`)
}

const readFiles = (folder: string) =>
  ['android', 'ios']
    .flatMap(name => readdirSync(join(folder, name), { recursive: true, withFileTypes: true }))
    .filter(entry => entry.isFile())
    .map(entry => [entry.name, readFileSync(join(entry.parentPath, entry.name), 'latin1')])

/** Checks that updating the projects doesn't add our code again. */
async function checkUpdate(folder: string, names: string[]) {
  const before = readFiles(folder)
  await prebuild(folder, names, '--no-clean')
  deepEqual(readFiles(folder), before)
}

function expected(names: string[]): Features {
  const added = names.map(name => accounts[name].adds)
  const merge = <Part extends object>(part: Part, more: (Partial<Part> | undefined)[]) =>
    Object.fromEntries(
      Object.entries(part).map(([key, list]) => [key, unique([...list, ...more.flatMap(one => (one as any)?.[key] ?? [])])]),
    ) as Part
  return {
    android: merge(
      withoutAccounts.android,
      added.map(({ android }) => android),
    ),
    ios: merge(
      withoutAccounts.ios,
      added.map(({ ios }) => ios),
    ),
  }
}

async function check(names: string[]) {
  const { folder, warnings } = await makeProjects(names)
  const features = expected(names)
  const title = names.join(', ') || 'without accounts'
  deepEqual(await readProjects(folder), features, title)
  checkTexts(folder, features)
  checkBehaviour(folder, names)
  checkClient(folder)
  if (names.length > 1) await checkUpdate(folder, names)
  const lacksApple = !names.includes('apple') && (names.includes('google') || names.includes('facebook'))
  const kinds = warnings.map(
    text => /"storeId"|"linkDomains"|Customers can't reach|Maps would be empty|Google or Facebook/.exec(text)?.[0] ?? text,
  )
  const expectedKinds = [
    '"storeId"',
    "Customers can't reach",
    ...(names.includes('links') ? ['"linkDomains"'] : []),
    ...(names.includes('maps') ? [] : ['Maps would be empty']),
    ...(lacksApple ? ['Google or Facebook'] : []),
  ]
  deepEqual(unique(kinds), unique(expectedKinds), title)
  rmSync(folder, { recursive: true })
}

async function main() {
  const all = Object.keys(accounts)
  const cases = [[], all, ...all.map(name => [name])]
  // Checks two cases at a time, because each keeps one processor core busy.
  const work = async () => {
    for (let next = cases.shift(); next; next = cases.shift()) await check(next)
  }
  await Promise.all([work(), work()])
}

void main()
