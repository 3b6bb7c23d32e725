import { dev } from '@app/device/dev'

const { openUrl } = jest.requireActual<typeof import('.')>('./index.ts')

test.each([
  ['customers can open it themselves', {}, 0],
  ['as those inside messengers do, the page replaces the app', null, 1],
])('if the browser blocks a new tab, %s', async (_, tab, replaced) => {
  const open = jest.fn().mockReturnValueOnce(null).mockReturnValueOnce(tab)
  const assign = jest.fn()
  Object.assign(globalThis, { window: { open, location: { assign } } })
  expect(await openUrl('https://dorva.example/menu')).toBe(true)
  expect(dev.alert.shown?.title).toBe('dorva.example')
  dev.alert.press('Open in a new tab')
  expect(open).toHaveBeenLastCalledWith('https://dorva.example/menu', '_blank')
  expect(assign.mock.calls).toHaveLength(replaced)
  expect(dev.alert.shown).toBeNull()
})
