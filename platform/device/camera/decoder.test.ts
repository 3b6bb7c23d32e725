import { readFileSync } from 'node:fs'
import { join } from 'node:path'

test('the app serves the decoder of the installed version', () => {
  const root = join(__dirname, '../../..')
  const [served, installed] = ['public', 'node_modules/zxing-wasm/dist/reader'].map(folder =>
    readFileSync(join(root, folder, 'zxing_reader.wasm')),
  )
  // After an update of the package: copy the file once more.
  expect(served.equals(installed)).toBe(true)
})
