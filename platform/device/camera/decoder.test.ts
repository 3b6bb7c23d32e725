import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const root = join(__dirname, '../../..')

test.each([
  ['zxing_reader.wasm', 'zxing-wasm/dist/reader/zxing_reader.wasm'],
  ['barcode-detector.js', 'barcode-detector/dist/iife/ponyfill.js'],
])('the copy of %s in `public` is the same as in the installed package %s', (served, installed) => {
  // If this fails after an update of the package, copy its file from `node_modules` to `public` again.
  expect(readFileSync(join(root, 'public', served)).equals(readFileSync(join(root, 'node_modules', installed)))).toBe(true)
})
