import { dependencies } from '../../../package.json'
import { licencePage } from './licencePage'
import { packages } from './packages.json'

test('every package that the app asks for is listed: else run `npm run licences`', () => {
  const listed = packages.map(({ name }) => name)
  expect(Object.keys(dependencies).filter(name => !listed.includes(name))).toEqual([])
})

test('names and colours from outside add nothing of their own to the page', () => {
  const page = licencePage(
    { name: '<b>Dorva</b>', version: '1' },
    { textColor: 'red; } </style><script>', featuredColor: '#12a' },
  )
  expect(page).toContain('App name: &lt;b&gt;Dorva&lt;/b&gt;')
  expect(page).not.toContain('<script>')
  expect(page).toContain('.name { color: #12a')
})
