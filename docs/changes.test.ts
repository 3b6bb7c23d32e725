import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

test('all files that docs/changes.md names exist', () => {
  const page = readFileSync(join(__dirname, 'changes.md'), 'utf8')
  const paths = [...page.matchAll(/`((?:app|clients|dev|extensions|platform)\/[^`*]+)`/g)].map(([, path]) => path!)
  expect(paths.length).toBeGreaterThan(100)
  expect(paths.filter(path => !existsSync(join(__dirname, '..', path)))).toEqual([])
})
