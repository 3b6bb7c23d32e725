// npm run phone -- ios|android [screen to open] [text to press there …]: runs the app on a fake phone.
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { installMissing, provideChromium, root } from './install.mjs'

const words = process.argv.slice(2)
if (!['ios', 'android'].includes(words[0])) {
  console.error(`Name a phone. It runs the main journey, unless you also name a screen:
  npm run phone -- ios
  npm run phone -- android Verlauf
  npm run phone -- ios --small --letters 2    (the smallest phone, with letters twice as large)
Further options: test/phone/README.md`)
  process.exit(1)
}
await installMissing()
provideChromium()
const program = [join(root, 'node_modules/tsx/dist/cli.mjs'), join(root, 'test/phone/command.ts'), ...words]
process.exit(spawnSync(process.execPath, program, { cwd: root, stdio: 'inherit' }).status ?? 1)
