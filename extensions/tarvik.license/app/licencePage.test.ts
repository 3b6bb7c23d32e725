import { dependencies } from '../../../package.json'
import { licencePage } from './licencePage'
import { packages } from './packages.json'

test('every dependency is listed on the page; if not, run `npm run licences`', () => {
  const listed = packages.map(({ name }) => name)
  expect(Object.keys(dependencies).filter(name => !listed.includes(name))).toEqual([])
})

test("names and colours can't inject markup or styles into the page", () => {
  const page = licencePage(
    { name: '<b>Dorva</b>', version: '1' },
    { textColor: 'red; } </style><script>', featuredColor: '#12a' },
  )
  expect(page).toContain('App name: &lt;b&gt;Dorva&lt;/b&gt;')
  expect(page).not.toContain('<script>')
  expect(page).toContain('.name { color: #12a')
})
