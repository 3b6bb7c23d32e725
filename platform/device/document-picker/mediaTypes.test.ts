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
])('%j allows %j', (names, types) => expect(toMediaTypes(names)).toEqual(types))
