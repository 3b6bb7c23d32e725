import { spawnSync } from 'node:child_process'
import { mkdirSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'

const root = join(__dirname, '../..')

export type Build = ReturnType<typeof makeBundle>

/** Bundles the code and pictures of a client's release build. The code stays readable. */
export function makeBundle(platform: 'ios' | 'android') {
  const folder = join(root, 'dist/phone', platform)
  const assets = join(folder, 'assets')
  mkdirSync(assets, { recursive: true })
  const bundle = join(folder, 'main.js')
  const kind = ['--platform', platform, '--dev', 'false', '--bytecode', 'false', '--minify', 'false', '--entry-file', 'index.ts']
  const output = ['--bundle-output', bundle, '--assets-dest', platform === 'ios' ? folder : assets, '--max-workers', '3']
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [join(root, 'node_modules/expo/bin/cli'), 'export:embed', ...kind, ...output],
    {
      cwd: root,
      env: {
        ...process.env,
        EXPO_OFFLINE: '1',
        CI: '1',
        EXPO_OVERRIDE_METRO_CONFIG: join(__dirname, 'metro.config.js'),
        // `runPhone` replaces these with its own servers.
        EXPO_PUBLIC_SERVER: 'http://localhost:4180',
        EXPO_PUBLIC_OUTSIDE: 'http://localhost:4181',
      },
      encoding: 'utf8',
    },
  )
  if (status) throw new Error(`The bundle could not be built:\n${stdout}${stderr}`)
  const { getConfig } = createRequire(__filename)('@expo/config')
  const manifest = getConfig(root, { skipSDKVersionRequirement: true, isPublicConfig: true }).exp
  return { platform, bundle, assets: platform === 'ios' ? folder : assets, manifest }
}
