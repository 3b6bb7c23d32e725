import { path } from '../http/path'
import { expand } from './template'

test.each([
  ['/places/{id}/', { id: 'a/b c' }, '/places/a%2Fb%20c/'],
  [
    '/list/{?query*}',
    { query: { q: 'ä&b', limit: 0, all: false, ordering: '', none: undefined, no: null } },
    '/list/?q=%C3%A4%26b&limit=0&all=false&ordering=',
  ],
  ['/list/{?query*}', {}, '/list/'],
  ['/tos/?{query*}&client_id=7', { query: { country_code: 'AT' } }, '/tos/?country_code=AT&client_id=7'],
  ['/tos/?{query*}&client_id=7', {}, '/tos/?client_id=7'],
  ['/list/{?query*}', { query: { 'filter[parent]': '5' } }, '/list/?filter%5Bparent%5D=5'],
])('fills in the address template %s', (template, params, address) => {
  expect(expand(template, params)).toBe(address)
})

test.each([undefined, null, '', '.', '..'])('throws if an id in the path is %p', id => {
  expect(() => expand('/places/{id}/', { id })).toThrow()
  expect(() => path`/places/${id as string}/`).toThrow()
})
