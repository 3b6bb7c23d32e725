import { describeFile } from '../requests'
import { steppedCount, typedCount } from './productCount'

test.each([
  ['customers can empty the product count', '', '3', ''],
  ['"007 cups" counts as 7 products', '007 cups', '3', '7'],
  ['customers can type 0 as the product count', '0', '3', '0'],
  ["typing a word doesn't change the product count", 'cups', '3', '3'],
  ["typing a negative number doesn't change the product count", '-2', '3', '3'],
])('%s', (_, text, current, expected) => {
  expect(typedCount(text, current)).toBe(expected)
})

test.each([
  ['the minus button reduces the product count', '1', -1, '0'],
  ['the minus button stops at 0', '0', -1, '0'],
  ['the plus button increases the product count', '9', 1, '10'],
  ['the plus button does nothing while the product count is empty', '', 1, ''],
])('%s', (_, current, step, expected) => {
  expect(steppedCount(current, step)).toBe(expected)
})

test.each([
  ['a photo is sent as an image', { uri: 'file:///a/IMG_1.jpg' }, 'image', 'IMG_1.jpg', 'image/jpeg'],
  ["a photo's type can come from its file name", { uri: 'blob:1', fileName: 'IMG_2.heic' }, 'image', 'IMG_2.heic', 'image/heic'],
  [
    'a photo whose file ending is in capitals is sent as an image without a type',
    { uri: 'file:///scan.PNG' },
    'image',
    'scan.PNG',
    '',
  ],
  [
    "a PDF isn't sent as an image",
    { uri: 'content://7', fileName: 'bill', type: 'application/pdf' },
    'pdf_file',
    'bill',
    'application/pdf',
  ],
])('%s', (_, file, field, name, type) => {
  expect(describeFile(file)).toEqual({ field, file: { uri: file.uri, name, type } })
})
