import { dev } from '@app/device/dev'
import { files } from '@app/device/files'
import { downloadFileFromUrl, fileNameOf } from './downloadFileFromUrl'

beforeEach(() => {
  jest.restoreAllMocks()
  dev.reset()
})

test.each([
  ['a downloaded file is saved under its name and type', { name: 'receipt', type: 'pdf' }, 'receipt.pdf'],
  ["the name of a downloaded file can't lead to another folder", { name: '../../etc/passwd', type: 'p/d\\f' }, 'passwd.f'],
  [
    'a downloaded file without a usable name gets a generated one',
    { name: '..', type: '' },
    expect.stringMatching(/^file_\d+\.png$/),
  ],
])('%s', (_, name, stored) => {
  expect(fileNameOf(name)).toEqual(stored)
})

test('only web addresses are downloaded', async () => {
  const download = jest.spyOn(files, 'download')
  expect(await downloadFileFromUrl('file:///etc/passwd')).toMatchObject({ success: false })
  expect(download).not.toHaveBeenCalled()
})

test('if the server rejects the request, the download fails and no file is saved', async () => {
  jest.spyOn(files, 'download').mockResolvedValue({ status: 404, uri: '' })
  const save = jest.spyOn(files, 'saveToDownloads')
  expect(await downloadFileFromUrl('https://dorva.example/receipt.pdf')).toMatchObject({ success: false })
  expect(save).not.toHaveBeenCalled()
})

test.each([
  { title: 'on Android 9, the app asks for storage access before a download', version: 28, questions: 1 },
  { title: 'on Android 10, the app downloads files without asking for storage access', version: 29, questions: 0 },
])('$title', async ({ version, questions }) => {
  globalThis.devDevice = { platform: { os: 'android', version } }
  const address = 'https://dorva.example/receipt.pdf'
  dev.files.answers[address] = { status: 200, text: '%PDF' }
  expect(await downloadFileFromUrl(address, { name: 'receipt', type: 'pdf' })).toEqual({ success: true })
  expect(dev.permissions.requested).toHaveLength(questions)
  expect(dev.files.downloads).toEqual(['receipt.pdf'])
})
