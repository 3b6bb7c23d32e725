import { lostPicture } from './index'

let mockFiles: { name: string; size: number; modificationTime: number }[] = []

jest.mock('expo-file-system', () => {
  class File {}
  class Directory {
    exists = mockFiles.length > 0
    list = () => mockFiles.map(({ name, ...file }) => Object.assign(new File(), file, { uri: name }))
  }
  return { Directory, File, Paths: {} }
})
jest.mock('expo-image-picker', () => ({}))
jest.mock('./shrink', () => ({ shrink: async (uri: string) => ({ uri }) }))

test.each([
  ['the photo that was taken last', [40, 90, 0], 'photo-1'],
  ['no photo if the customer has left the camera without taking one', [0], undefined],
  ['no photo if the camera was never open', [], undefined],
])('if Android has ended the app while the camera was open, the next start finds %s', async (_, sizes, found) => {
  mockFiles = sizes.map((size, index) => ({ name: `photo-${index}`, size, modificationTime: index }))
  expect((await lostPicture({ maxWidth: 500, maxHeight: 500 }))?.uri).toBe(found)
})
