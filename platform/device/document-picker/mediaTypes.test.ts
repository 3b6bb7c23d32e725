import { toMediaTypes } from './mediaTypes'

test.each([
  [
    ['pdf', 'images'],
    ['application/pdf', 'image/*'],
  ],
  [['text/html'], ['text/html']],
  [['pdf', 'allFiles'], ['*/*']],
  [['constructor'], ['*/*']],
  [[], ['*/*']],
])('the names %j allow files of the types %j', (names, types) => expect(toMediaTypes(names)).toEqual(types))
