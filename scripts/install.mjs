import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = fileURLToPath(new URL('..', import.meta.url))

/** Installs the packages when they are missing or older than the lock file. */
export function installMissing() {
  const installed = join(root, 'node_modules/.package-lock.json')
  const lock = join(root, 'package-lock.json')
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return
  console.log('Installing packages; this takes a minute or two …')
  installPackages(existsSync(join(root, 'node_modules')) ? 'install' : 'ci')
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
