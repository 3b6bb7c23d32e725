/** @jest-environment node */
import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { sampleData } from './sampleData'
import type { World } from './world'

test("a client's changes to the sample data survive a reset of the server, and can have relative times", () => {
  const clientFolder = mkdtempSync(join(tmpdir(), 'client-'))
  writeFileSync(join(clientFolder, 'server.ts'), 'exports.change = world => world.options.change(world)')
  jest.doMock('../../../app/build/client', () => ({ clientFolder }))
  const { World: ServerWorld } = require('./world') as typeof import('./world')
  const places = sampleData(() => ['Dorva Mitte'])
  const openings = sampleData<string[]>(() => [])
  const change = (world: World) => {
    places.of(world).push('Kornblum am Markt')
    openings.of(world).push('@+3h')
  }

  const world = new ServerWorld({ change } as object)
  places.of(world).pop()
  world.reset()
  expect(places.of(world)).toEqual(['Dorva Mitte', 'Kornblum am Markt'])
  expect(openings.of(world)).toEqual([new Date(world.startedAt.getTime() + 3 * 3_600_000).toISOString()])
})
