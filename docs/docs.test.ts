import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const root = join(__dirname, '..')
const read = (page: string) => readFileSync(join(root, page), 'utf8')

test('all files that docs/changes.md names exist', () => {
  const paths = [...read('docs/changes.md').matchAll(/`((?:app|clients|dev|extensions|platform)\/[^`*]+)`/g)].map(
    ([, path]) => path!,
  )
  expect(paths.length).toBeGreaterThan(100)
  expect(paths.filter(path => !path.includes('NAME') && !existsSync(join(root, path)))).toEqual([])
})

test('all settings that docs/changes.md names exist', () => {
  const readers = { settings: read('platform/settings/server.ts'), appSettings: read('platform/settings/app.ts') }
  const paths = [...read('docs/changes.md').matchAll(/`((settings|appSettings)[.[][^` ]+)/g)]
  const isUnknown = ([, path, kind]: string[]) => {
    const names = path!
      .replace('.of(world)', '')
      .match(/[\w-]+/g)!
      .slice(1, 3)
    return names.some(name => !new RegExp(`\\b${name}'?: `).test(readers[kind as keyof typeof readers]))
  }
  expect(paths.length).toBeGreaterThan(30)
  expect(paths.filter(isUnknown).map(([, path]) => path)).toEqual([])
})

/** The part of an address that leads to a heading, as GitHub makes it: "Client's own steps" becomes "clients-own-steps". */
const anchorOf = (heading: string) =>
  heading
    .toLowerCase()
    .replace(/[^\p{L}\p{N}_ -]/gu, '')
    .replaceAll(' ', '-')

test('links between pages lead to files and headings that exist', () => {
  const folders = ['clients', 'dev', 'docs', 'e2e', 'extensions', 'platform', 'test']
  const files = folders.flatMap(folder =>
    readdirSync(join(root, folder), { recursive: true }).map(name => join(folder, `${name}`)),
  )
  const links = ['README.md', ...files.filter(name => name.endsWith('.md'))].flatMap(page =>
    [...read(page).matchAll(/\]\((?!https?:)([^)#]*)#?([^)]*)\)/g)].map(([, path, anchor]) => {
      const target = path ? join(dirname(page), path) : page
      return { page, target, anchor }
    }),
  )
  const isBroken = ({ target, anchor }: (typeof links)[number]) =>
    !existsSync(join(root, target)) ||
    (anchor && ![...read(target).matchAll(/^#+ (.*)$/gm)].some(([, heading]) => anchorOf(heading!) === anchor))
  expect(links.length).toBeGreaterThan(50)
  expect(links.filter(isBroken)).toEqual([])
})
