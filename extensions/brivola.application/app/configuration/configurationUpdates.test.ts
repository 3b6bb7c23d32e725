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
  ['nothing is stored', {}, embedded],
  ['an update is stored', { stored: JSON.stringify(update('stored')) }, 'stored'],
  ['the stored update is cut off', { stored: '{"resources":' }, embedded],
  ['the stored update names no theme of this build', { stored: JSON.stringify(update('stored', withoutTheme)) }, embedded],
  ['draft mode is on', { stored: JSON.stringify(update('stored')), draft: answer(200, update('draft')) }, 'draft'],
  ['the server refuses the draft', { draft: answer(403) }, embedded],
  ['the draft never arrives', { draft: never }, embedded],
])('the app starts with the right configuration when %s', async (_, { stored, draft }, id) => {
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
  ['a newer one', answer(200, update('newer'), 'tag 2'), true],
  ['a newer one without a tag', answer(200, update('newer')), true],
  ['the same one without a tag', answer(200, update('stored')), false],
  ['the same tag', answer(200, update('newer'), 'tag 1'), false],
  ['nothing new', answer(304), false],
  ['a failure', answer(500, update('newer'), 'tag 2'), false],
  ['one with a screen that this build lacks', answer(200, update('newer', withShortcut({ screens: [{}] })), 'tag 2'), false],
  [
    'one with a shortcut that has an action and no screen',
    answer(200, update('newer', withShortcut({ action: 'brivola.web-view.openUrlInExternalBrowser' })), 'tag 2'),
    true,
  ],
  ['rubbish', answer(200, {}, 'tag 2'), false],
])(
  'a published configuration is stored for the next start, unless it is old or unusable: %s → %p',
  async (_, published, isKept) => {
    await storage.setItem('CONFIG_UPDATE', JSON.stringify({ ...update('stored'), etag: 'tag 1' }))
    serve(published)
    const service = new ConfigurationUpdateService()
    await service.update(build)
    expect(fetch.mock.lastCall[1].headers['If-None-Match']).toBe('tag 1')
    expect(await storage.getItem('CONFIG_UPDATE')).toContain(isKept ? '"newer"' : '"stored"')
    expect((await service.getConfigurationUpdate()).resources.app_config.data.id).toBe('stored')
  },
)

test.each([
  { when: 'updates are off', isEnabled: false, restarts: 0 },
  { when: 'updates are on', isEnabled: true, restarts: 1 },
  { when: 'the choice cannot be stored', isEnabled: true, isBroken: true, restarts: 0 },
])(
  'switching on draft mode restarts the app only if the choice can be stored: when $when, $restarts restarts',
  async ({ isEnabled, isBroken, restarts }) => {
    buildConfig.application = { configuration_updates: { enabled: isEnabled } }
    const write = jest.spyOn(storage, 'setItem')
    if (isBroken) write.mockRejectedValue(new Error())
    const switched = new ConfigurationUpdateService().enableDraftMode()
    await jest.advanceTimersByTimeAsync(1000)
    await switched
    expect(dev.restart.count).toBe(restarts)
    write.mockRestore()
  },
)
