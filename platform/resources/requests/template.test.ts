import { path } from '../http/path'
import { expand } from './template'

test.each([
  ['special characters in an id are encoded', '/places/{id}/', { id: 'a/b c' }, '/places/a%2Fb%20c/'],
  [
    'query parameters are added to the address, except missing ones',
    '/list/{?query*}',
    { query: { q: 'ä&b', limit: 0, all: false, ordering: '', none: undefined, no: null } },
    '/list/?q=%C3%A4%26b&limit=0&all=false&ordering=',
  ],
  ['an address without query parameters gets no question mark', '/list/{?query*}', {}, '/list/'],
  [
    'query parameters are added to those that an address already has',
    '/tos/?{query*}&client_id=7',
    { query: { country_code: 'AT' } },
    '/tos/?country_code=AT&client_id=7',
  ],
  ['an address keeps its own parameters if no others are added', '/tos/?{query*}&client_id=7', {}, '/tos/?client_id=7'],
  [
    'brackets in the name of a parameter are encoded',
    '/list/{?query*}',
    { query: { 'filter[parent]': '5' } },
    '/list/?filter%5Bparent%5D=5',
  ],
])('%s', (_, template, params, address) => {
  expect(expand(template, params)).toBe(address)
})

test.each([
  ['missing', undefined],
  ['null', null],
  ['empty', ''],
  ['a dot', '.'],
  ['two dots', '..'],
])('no address is created if the id in it is %s', (_, id) => {
  expect(() => expand('/places/{id}/', { id })).toThrow()
  expect(() => path`/places/${id as string}/`).toThrow()
})
