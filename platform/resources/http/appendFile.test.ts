import { convertFormDataAsync } from 'expo/src/winter/fetch/convertFormData'
import { appendFile } from './appendFile'

jest.mock('expo-file-system', () => ({
  File: function File(uri: string) {
    return { bytes: async () => new TextEncoder().encode(`bytes of ${uri}`) }
  },
}))

// Jest takes the phones' variant.
test('a file goes into the form as the fetch of phones needs it', async () => {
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
