import { spawn, spawnSync } from 'node:child_process'
import { existsSync, readFileSync, realpathSync, statSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { findChromium, findHeadlessShell } from './chromium.mjs'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Installs the packages when they are missing or older than the lock file. */
export async function installMissing() {
  const installed = join(root, 'node_modules/.package-lock.json')
  const lock = join(root, 'package-lock.json')
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return
  console.log('Installing packages; this takes a minute or two …')
  installPackages(existsSync(join(root, 'node_modules')) ? 'install' : 'ci')
  await startAnew()
}

/** npm prefers the Node that the packages bring. Only the command that has just installed them runs on the machine's, maybe too old. */
async function startAnew() {
  const { optionalDependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'))
  const program = process.platform === 'win32' ? 'bin/node.exe' : 'bin/node'
  const brought = Object.keys(optionalDependencies)
    .map(name => join(root, 'node_modules', name, program))
    .find(existsSync)
  if (!brought || realpathSync(brought) === realpathSync(process.execPath)) return
  const child = spawn(brought, process.argv.slice(1), { stdio: 'inherit' })
  // Ctrl+C reaches both; this one waits until the other has ended.
  process.on('SIGINT', () => {})
  process.on('SIGTERM', () => child.kill())
  child.on('exit', code => process.exit(code ?? 1))
  await new Promise(() => {})
}

/** `ci` takes exactly what the lock file says, `install` adds what is new. */
export function installPackages(command) {
  const result = spawnSync('npm', [command, '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    env: { ...process.env, PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (result.signal) process.exit(1) // Ctrl+C
  if (result.status !== 0) {
    console.error(`The packages could not be installed. Is the network there? Then try once more: npm ${command}`)
    process.exit(1)
  }
}

/** Gets a browser for the journeys when there is none: Playwright's own, else the package of Debian. */
export function provideChromium() {
  if (starts(findChromium())) {
    // Debian's machines, CI's among them, get the lighter one, too; without it the journeys only take longer.
    if (!process.env.CHROMIUM && findHeadlessShell() === findChromium()) installFromDebian('chromium-headless-shell')
    return
  }
  const { chromium } = createRequire(import.meta.url)('@playwright/test')
  if (!process.env.CHROMIUM) {
    if (starts(chromium.executablePath())) return
    console.log('The browser journeys need Chromium. Getting it takes a minute or two …')
    succeeds(process.execPath, [join(root, 'node_modules/@playwright/test/cli.js'), 'install', 'chromium'])
    if (starts(chromium.executablePath())) return
    // There is no such download here, or the system lacks its libraries, which the package brings along.
    installFromDebian('chromium', 'chromium-headless-shell', 'fonts-noto-core', 'fonts-noto-color-emoji')
    if (starts(findChromium())) return
  }
  console.error(
    'The browser journeys need Chromium: install it (on Debian: apt-get install chromium) or name its path in the variable CHROMIUM.',
  )
  process.exit(1)
}

function installFromDebian(...packages) {
  if (process.getuid?.() !== 0) return
  succeeds('apt-get', ['update'])
  succeeds('apt-get', ['install', '-y', ...packages])
}

const succeeds = (program, args) =>
  spawnSync(program, args, { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } }).status === 0

// On Windows the question would open the browser.
const starts = browser => existsSync(browser ?? '') && (process.platform === 'win32' || succeeds(browser, ['--version']))
