import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const root = join(__dirname, '../../..')

test.each([
  ['zxing_reader.wasm', 'zxing-wasm/dist/reader/zxing_reader.wasm'],
  ['barcode-detector.js', 'barcode-detector/dist/iife/ponyfill.js'],
])('the app serves %s of the installed version', (served, installed) => {
  // After an update of the package: copy the file once more.
  expect(readFileSync(join(root, 'public', served)).equals(readFileSync(join(root, 'node_modules', installed)))).toBe(true)
})
