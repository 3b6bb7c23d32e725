import { expect, test } from './kitTest'

test.use({ sections: 'OfflineNotice', permissions: ['clipboard-read', 'clipboard-write'] })

test('a copied code lies in the clipboard, and the app says so', async ({ components }) => {
  await components.getByTestId('components.copy').click()
  await expect(components.getByRole('status')).toHaveText('Inhalt kopiert')
  expect(await components.evaluate(() => navigator.clipboard.readText())).toBe('MILA-2026')
})

test('a receipt is saved under its name; of one that the server does not have nothing is', async ({ components }) => {
  const saved: string[] = []
  components.on('download', download => saved.push(download.suggestedFilename()))
  await components.getByTestId('components.downloadMissing').click()
  await expect(components.getByRole('status')).toHaveText('Download fehlgeschlagen')
  await components.getByTestId('components.download').click()
  await expect.poll(() => saved).toEqual(['receipt.pdf'])
})
