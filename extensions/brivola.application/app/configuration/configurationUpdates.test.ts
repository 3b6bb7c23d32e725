import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { buildConfig } from '@app/settings'
import { configuration } from '@client/document'
import { ConfigurationUpdateService } from './ConfigurationUpdateService'

const screens = configuration.included.flatMap(({ attributes }) => attributes.screens ?? [])
const build = {
  screens: Object.fromEntries(screens.map(({ canonicalName }) => [canonicalName, () => null])),
  themes: { 'tarvik.vethora.vethora': () => ({}) },
}
/** Creates a valid configuration update. The tests recognise it by its id. */
const update = (id: string, changes: object = {}) => ({
  resources: { app_config: { ...configuration, data: { ...configuration.data, id }, ...changes } },
})
const withoutTheme = { included: configuration.included.filter(({ type }) => type !== 'brivola.core.themes') }
const withShortcut = (attributes: object) => ({
  included: [...configuration.included, { type: 'brivola.core.shortcuts', id: '1', attributes }],
})

type Answer = () => Promise<unknown>
const answer = (status: number, body: unknown = {}, etag: string | null = null): Answer => {
  const response = { status, ok: status < 300, headers: { get: () => etag }, text: async () => JSON.stringify(body) }
  return async () => response
}
const fetch = jest.fn()
const serve = (reply: Answer) =>
  fetch.mockImplementation((_, { signal }) => {
    const givenUp = new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(new Error('given up'))))
    return Promise.race([reply(), givenUp])
  })

beforeEach(() => {
  jest.useFakeTimers()
  dev.reset()
  globalThis.fetch = fetch
  buildConfig.application = { configuration_updates: { enabled: true } }
  for (const method of ['log', 'debug'] as const) jest.spyOn(console, method).mockImplementation()
})

const never: Answer = () => new Promise(() => {})
const embedded = configuration.data.id

test.each<[string, { stored?: string; draft?: Answer }, string]>([
  ['its built-in configuration if no update is stored', {}, embedded],
  ['the stored update', { stored: JSON.stringify(update('stored')) }, 'stored'],
  ['its built-in configuration if the stored update is cut off', { stored: '{"resources":' }, embedded],
  [
    'its built-in configuration if the stored update has no theme',
    { stored: JSON.stringify(update('stored', withoutTheme)) },
    embedded,
  ],
  ['the draft if draft mode is on', { stored: JSON.stringify(update('stored')), draft: answer(200, update('draft')) }, 'draft'],
  ['its built-in configuration if the server refuses the draft', { draft: answer(403) }, embedded],
  ['its built-in configuration if the draft never arrives', { draft: never }, embedded],
])('the app starts with %s', async (_, { stored, draft }, id) => {
  if (stored) await storage.setItem('CONFIG_UPDATE', stored)
  if (draft) await storage.setItem('DRAFT_MODE', 'true')
  serve(draft ?? never)
  const service = new ConfigurationUpdateService()
  service.update(build)
  const inForce = service.getConfigurationUpdate()
  await jest.advanceTimersByTimeAsync(15_000)
  expect((await inForce).resources.app_config.data.id).toBe(id)
})

test.each<[string, Answer, boolean]>([
  ['a new configuration is stored for the next start', answer(200, update('newer'), 'tag 2'), true],
  ['a new configuration is stored even if the server sends no ETag', answer(200, update('newer')), true],
  ['the stored configuration stays if the server sends the same configuration again', answer(200, update('stored')), false],
  ['a configuration with a known ETag is not stored', answer(200, update('newer'), 'tag 1'), false],
  ['the stored configuration stays if the server has no new one', answer(304), false],
  ['the stored configuration stays if the server responds with an error', answer(500, update('newer'), 'tag 2'), false],
  [
    'a configuration with a screen that this build lacks is not stored',
    answer(200, update('newer', withShortcut({ screens: [{}] })), 'tag 2'),
    false,
  ],
  [
    'a configuration with a menu entry that opens no screen is stored',
    answer(200, update('newer', withShortcut({ action: 'brivola.web-view.openUrlInExternalBrowser' })), 'tag 2'),
    true,
  ],
  ['an empty configuration is not stored', answer(200, {}, 'tag 2'), false],
])('%s', async (_, published, isKept) => {
  const before = JSON.stringify({ ...update('stored'), etag: 'tag 1' })
  await storage.setItem('CONFIG_UPDATE', before)
  serve(published)
  const service = new ConfigurationUpdateService()
  await service.update(build)
  expect(fetch.mock.lastCall[1].headers['If-None-Match']).toBe('tag 1')
  expect(await storage.getItem('CONFIG_UPDATE')).toEqual(isKept ? expect.stringContaining('"newer"') : before)
  expect((await service.getConfigurationUpdate()).resources.app_config.data.id).toBe('stored')
})

test.each([
  { title: 'switching on draft mode restarts the app', isEnabled: true, restarts: 1 },
  { title: "draft mode can't be switched on in a build without configuration updates", isEnabled: false, restarts: 0 },
  { title: "the app doesn't restart if draft mode can't be stored", isEnabled: true, isBroken: true, restarts: 0 },
])('$title', async ({ isEnabled, isBroken, restarts }) => {
  buildConfig.application = { configuration_updates: { enabled: isEnabled } }
  const write = jest.spyOn(storage, 'setItem')
  if (isBroken) write.mockRejectedValue(new Error())
  const switched = new ConfigurationUpdateService().enableDraftMode()
  await jest.advanceTimersByTimeAsync(1000)
  await switched
  expect(dev.restart.count).toBe(restarts)
  write.mockRestore()
})
