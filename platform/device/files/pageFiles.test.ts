import { readFile, storeFile } from './pageFiles'

test('if a private window refuses the cache storage, files are kept until the page closes', async () => {
  Object.assign(globalThis, { caches: { open: () => Promise.reject(new Error('The operation is insecure')) } })
  const receipt = new Blob(['%PDF'])
  await storeFile('https://dorva.example/device-files/receipt.pdf', receipt)
  expect(await readFile('https://dorva.example/device-files/receipt.pdf')).toBe(receipt)
})
