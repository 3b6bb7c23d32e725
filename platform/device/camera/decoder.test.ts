import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const root = join(__dirname, '../../..')

test.each([
  ['zxing_reader.wasm', 'zxing-wasm/dist/reader/zxing_reader.wasm'],
  ['barcode-detector.js', 'barcode-detector/dist/iife/ponyfill.js'],
])('the app serves the installed version of %s', (served, installed) => {
  // After updating the package, copy this file to `public` again.
  expect(readFileSync(join(root, 'public', served)).equals(readFileSync(join(root, 'node_modules', installed)))).toBe(true)
})
