import { spawn, spawnSync } from 'node:child_process'
import { existsSync, readFileSync, realpathSync, statSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { findChromium, findHeadlessShell } from './chromium.mjs'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Installs the packages if they are missing or older than the lock file. */
export async function installMissing() {
  const installed = join(root, 'node_modules/.package-lock.json')
  const lock = join(root, 'package-lock.json')
  if (!existsSync(installed) || statSync(installed).mtimeMs < statSync(lock).mtimeMs) {
    console.log('Installing packages; this takes a minute or two …')
    // `install` keeps packages that are already there. Without `--no-save`, older versions of npm would rewrite the lock file.
    if (existsSync(installed)) installPackages('install', '--no-save')
    else installPackages('ci')
  }
  await restartWithInstalledNode()
}

/**
 * Restarts the script with the Node program in `node_modules`, because the machine's own may be too old. npm 11 does this itself,
 * except right after the installation. Systems without glibc, such as Alpine Linux, can't start that program, and keep using their
 * own.
 */
async function restartWithInstalledNode() {
  const { optionalDependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'))
  const program = process.platform === 'win32' ? 'bin/node.exe' : 'bin/node'
  const installed = Object.keys(optionalDependencies)
    .map(name => join(root, 'node_modules', name, program))
    .find(existsSync)
  if (!installed || realpathSync.native(installed) === realpathSync.native(process.execPath) || !starts(installed)) return
  const child = spawn(installed, process.argv.slice(1), { stdio: 'inherit' })
  // Leaves Ctrl+C to the child process, and exits when the child does.
  process.on('SIGINT', () => {})
  process.on('SIGTERM', () => child.kill())
  child.on('exit', code => process.exit(code ?? 1))
  await new Promise(() => {})
}

export function installPackages(...command) {
  const result = spawnSync('npm', [...command, '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    env: { ...process.env, PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (result.signal) process.exit(1) // Ctrl+C
  if (result.status !== 0) {
    console.error(`The packages could not be installed. Check the network connection, then try again: npm ${command.join(' ')}`)
    process.exit(1)
  }
}

/** Makes sure that there is a browser for the browser tests. Installs Chromium if it's missing. */
export function provideChromium() {
  if (starts(findChromium())) {
    // Debian machines, such as CI's, also get the headless browser. The tests work without it, but take longer.
    if (!process.env.CHROMIUM && findHeadlessShell() === findChromium()) installFromDebian('chromium-headless-shell')
    return
  }
  const { chromium } = createRequire(import.meta.url)('@playwright/test')
  if (!process.env.CHROMIUM) {
    if (starts(chromium.executablePath())) return
    console.log('The browser tests need Chromium. Downloading it takes a minute or two …')
    succeeds(process.execPath, [join(root, 'node_modules/@playwright/test/cli.js'), 'install', 'chromium'])
    if (starts(chromium.executablePath())) return
    // Playwright has no Chromium for this system, or libraries are missing. Debian's package installs both.
    installFromDebian('chromium', 'chromium-headless-shell', 'fonts-noto-core', 'fonts-noto-color-emoji')
    if (starts(findChromium())) return
  }
  console.error(
    'The browser tests need Chromium. Install it (on Debian: apt-get install chromium), or set the variable CHROMIUM to its path.',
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

// On Windows, only checks that the file exists, because `--version` would open a browser.
const starts = program => existsSync(program ?? '') && (process.platform === 'win32' || succeeds(program, ['--version']))
