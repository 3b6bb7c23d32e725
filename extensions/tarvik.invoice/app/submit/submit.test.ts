import { describeFile } from '../requests'
import { steppedCount, typedCount } from './productCount'

test.each([
  ['', '3', ''],
  ['007 cups', '3', '7'],
  ['0', '3', '0'],
  ['cups', '3', '3'],
  ['-2', '3', '3'],
])('typing "%s" into a field with %s gives "%s"', (text, current, expected) => {
  expect(typedCount(text, current)).toBe(expected)
})

test.each([
  ['1', -1, '0'],
  ['0', -1, '0'],
  ['9', 1, '10'],
  ['', 1, ''],
])('the product count "%s" changed by %d is "%s"', (current, step, expected) => {
  expect(steppedCount(current, step)).toBe(expected)
})

test.each([
  [{ uri: 'file:///a/IMG_1.jpg' }, 'image', 'IMG_1.jpg', 'image/jpeg'],
  [{ uri: 'blob:1', fileName: 'IMG_2.heic' }, 'image', 'IMG_2.heic', 'image/heic'],
  [{ uri: 'file:///scan.PNG' }, 'image', 'scan.PNG', ''],
  [{ uri: 'content://7', fileName: 'bill', type: 'application/pdf' }, 'pdf_file', 'bill', 'application/pdf'],
])('the file %j is sent in the field %s', (file, field, name, type) => {
  expect(describeFile(file)).toEqual({ field, file: { uri: file.uri, name, type } })
})
