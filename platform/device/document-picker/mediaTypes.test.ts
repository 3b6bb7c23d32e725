import { toMediaTypes } from './mediaTypes'

test.each([
  ['only offers PDF files and pictures if a screen asks for these', ['pdf', 'images'], ['application/pdf', 'image/*']],
  ['only offers web pages if a screen asks for "text/html"', ['text/html'], ['text/html']],
  ['offers all files if a screen also asks for "allFiles"', ['pdf', 'allFiles'], ['*/*']],
  ['offers all files if a screen asks for an unknown type', ['constructor'], ['*/*']],
  ['offers all files if a screen asks for no special type', [], ['*/*']],
])('the file picker %s', (_, names, types) => expect(toMediaTypes(names)).toEqual(types))
