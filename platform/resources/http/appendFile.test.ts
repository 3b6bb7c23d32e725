import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData'
import { appendFile } from './appendFile'

jest.mock('expo-file-system', () => ({
  File: function File(uri: string) {
    return { bytes: async () => new TextEncoder().encode(`bytes of ${uri}`) }
  },
}))

// Jest imports `appendFile.native.ts` here, not `appendFile.ts`.
test("on phones, a file is added to a form as an object that Expo's fetch can send", async () => {
  const parts: [string, unknown][] = []
  const form = { append: (name: string, part: unknown) => parts.push([name, part]), entries: () => parts }
  await appendFile(form as unknown as FormData, 'receipt', { uri: 'file:///r.jpg', type: 'image/jpeg', name: 'r.jpg' })
  const { body } = await convertFormDataAsync(form as unknown as FormData, 'line')
  expect(new TextDecoder().decode(body).split('\r\n')).toEqual([
    '--line',
    'content-disposition: form-data; name="receipt"; filename="r.jpg"',
    'content-type: image/jpeg',
    '',
    'bytes of file:///r.jpg',
    '--line--',
    '',
  ])
})
