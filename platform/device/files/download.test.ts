import { Platform } from 'react-native'
import { files } from './index'

const mockDisk = new Map<string, string>()
let mockAnswer = { status: 200, text: '' }

jest.mock('expo-file-system', () => {
  class File {
    uri: string
    constructor(...parts: string[]) {
      this.uri = parts.join('/')
    }
    get exists() {
      return mockDisk.has(this.uri)
    }
    text = async () => mockDisk.get(this.uri)
    delete = () => void mockDisk.delete(this.uri)
    move = async (target: File, options?: { overwrite?: boolean }) => {
      if (target.exists && !options?.overwrite) throw new Error('DestinationAlreadyExists')
      mockDisk.set(target.uri, mockDisk.get(this.uri) ?? '')
      mockDisk.delete(this.uri)
      this.uri = target.uri
    }
  }
  class Directory {
    uri: string
    constructor(...parts: string[]) {
      this.uri = parts.join('/')
    }
    toString = () => this.uri
    create() {}
  }
  return { File, Directory, Paths: { document: 'file:///documents', cache: 'file:///cache' } }
})

jest.mock('expo-file-system/legacy', () => ({
  FileSystemSessionType: { FOREGROUND: 1 },
  createDownloadResumable: (url: string, uri: string) => ({
    async downloadAsync() {
      if (url.startsWith('http:')) throw new Error("Phones don't load plain http")
      mockDisk.set(uri, mockAnswer.text)
      if (mockAnswer.status === 0) throw new Error('The connection was lost')
      return { status: mockAnswer.status, uri }
    },
  }),
}))

const mockCopy = jest.fn()
const mockScan = jest.fn(async (_files: object[]) => undefined)
jest.mock('react-native-blob-util', () => ({
  default: { MediaCollection: { copyToMediaStore: () => mockCopy() }, fs: { scanFile: mockScan } },
  __esModule: true,
}))

const uri = 'file:///documents/party.json'
const download = (url = 'https://dorva.example/party.json') =>
  files.download(url, 'documents', 'party.json', text => text.startsWith('{'))

beforeEach(() => {
  mockDisk.clear()
  mockDisk.set(uri, '{"old":1}')
})

test.each([
  ['a successful download replaces the older file', 'https://dorva.example/party.json'],
  ['a file with an http address is downloaded with https', 'http://dorva.example/party.json'],
])('%s', async (_, url) => {
  mockAnswer = { status: 200, text: '{"new":1}' }
  expect(await download(url)).toEqual({ status: 200, uri })
  expect([...mockDisk]).toEqual([[uri, '{"new":1}']])
})

test.each([
  ['the server responds with an error', 404, '{"error":1}'],
  ['the server sends a web page in place of the file', 200, '<html>'],
  ['the connection is lost', 0, '{"ha'],
])('the earlier file is kept if %s', async (_name, status, text) => {
  mockAnswer = { status, text }
  const result = await download().catch(() => 'failed')
  expect(result).toEqual(status === 0 ? 'failed' : { status, uri: '' })
  expect([...mockDisk]).toEqual([[uri, '{"old":1}']])
})

describe('on Android', () => {
  beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'))
  afterEach(() => jest.restoreAllMocks())
  const save = () => files.saveToDownloads('file:///cache/Downloads/receipt.png', 'receipt.png', 'image/png')

  test.each([
    ['Android 9 and earlier scan a saved picture, so that the gallery shows it', 'file:///storage/my%20receipt.png', 1],
    ['from Android 10 on, a saved picture needs no scan', 'content://media/downloads/7', 0],
  ])('%s', async (_, saved, scans) => {
    mockScan.mockClear()
    mockCopy.mockResolvedValue(saved)
    await save()
    expect(mockScan.mock.calls).toEqual(Array(scans).fill([[{ path: '/storage/my receipt.png', mime: 'image/png' }]]))
  })

  test('a download fails if the phone never says that the file is saved', async () => {
    jest.useFakeTimers()
    mockCopy.mockReturnValue(new Promise(() => undefined))
    const failed = expect(save()).rejects.toThrow()
    await jest.advanceTimersByTimeAsync(60_000)
    await failed
    jest.useRealTimers()
  })
})
