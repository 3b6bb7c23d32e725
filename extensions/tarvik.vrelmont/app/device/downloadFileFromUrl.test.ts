import { dev } from '@app/device/dev'
import { files } from '@app/device/files'
import { downloadFileFromUrl, fileNameOf } from './downloadFileFromUrl'

beforeEach(() => {
  jest.restoreAllMocks()
  dev.reset()
})

test.each([
  [{ name: 'receipt', type: 'pdf' }, 'receipt.pdf'],
  [{ name: '../../etc/passwd', type: 'p/d\\f' }, 'passwd.f'],
  [{ name: '..', type: '' }, expect.stringMatching(/^file_\d+\.png$/)],
])('a file named %j is saved as %s', (name, stored) => {
  expect(fileNameOf(name)).toEqual(stored)
})

test('only web addresses are downloaded', async () => {
  const download = jest.spyOn(files, 'download')
  expect(await downloadFileFromUrl('file:///etc/passwd')).toMatchObject({ success: false })
  expect(download).not.toHaveBeenCalled()
})

test('if the server rejects the request, the download fails and leaves no file behind', async () => {
  jest.spyOn(files, 'download').mockResolvedValue({ status: 404, uri: '' })
  const save = jest.spyOn(files, 'saveToDownloads')
  expect(await downloadFileFromUrl('https://dorva.example/receipt.pdf')).toMatchObject({ success: false })
  expect(save).not.toHaveBeenCalled()
})

test.each([
  { version: 28, questions: 1 },
  { version: 29, questions: 0 },
])('on Android API level $version, the app asks for storage access $questions times', async ({ version, questions }) => {
  globalThis.devDevice = { platform: { os: 'android', version } }
  const address = 'https://dorva.example/receipt.pdf'
  dev.files.answers[address] = { status: 200, text: '%PDF' }
  expect(await downloadFileFromUrl(address, { name: 'receipt', type: 'pdf' })).toEqual({ success: true })
  expect(dev.permissions.requested).toHaveLength(questions)
  expect(dev.files.downloads).toEqual(['receipt.pdf'])
})
