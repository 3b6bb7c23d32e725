import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { exportsByPriority } from '@app/framework/extensions/collect'
import type { App } from '@app/framework/extensions/types'
import { extensionRegistry } from '.'

test('the README about startup lists the extensions in the order in which they start', () => {
  const page = readFileSync(join(__dirname, '../platform/framework/start/README.md'), 'utf8')
  const [told] = /`appWillMount`[\s\S]*?(?=\n4\.)/.exec(page)!
  const app = { getExtensions: () => extensionRegistry } as unknown as App
  expect([...told.matchAll(/`((?:tarvik|brivola)\.[a-z0-9-]+)`/g)].map(([, id]) => id)).toEqual(
    exportsByPriority(app, 'appWillMount').map(([id]) => id),
  )
})
