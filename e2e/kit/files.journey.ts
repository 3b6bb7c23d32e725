import { expect, test } from './kitTest'

test.use({ sections: 'OfflineNotice', permissions: ['clipboard-read', 'clipboard-write'] })

test('copying a code puts it on the clipboard and shows a message', async ({ components }) => {
  await components.getByTestId('components.copy').click()
  await expect(components.getByRole('alert')).toHaveText('Inhalt kopiert')
  expect(await components.evaluate(() => navigator.clipboard.readText())).toBe('MILA-2026')
})

test('a receipt is downloaded under its own file name, or a message appears if the file is missing', async ({ components }) => {
  const saved: string[] = []
  components.on('download', download => saved.push(download.suggestedFilename()))
  await components.getByTestId('components.downloadMissing').click()
  await expect(components.getByRole('alert')).toHaveText('Download fehlgeschlagen')
  await components.getByTestId('components.download').click()
  await expect.poll(() => saved).toEqual(['receipt.pdf'])
})
