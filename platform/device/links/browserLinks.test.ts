import { dev } from '@app/device/dev'

const { openUrl } = jest.requireActual<typeof import('.')>('./index.ts')

test('if the browser blocks a new tab, customers can open it themselves', async () => {
  const open = jest.fn(() => null)
  Object.assign(globalThis, { window: { open }, document: { documentElement: { lang: 'de' } } })
  expect(await openUrl('https://dorva.example/menu')).toBe(true)
  expect(dev.alert.shown?.title).toBe('dorva.example')
  dev.alert.press('In neuem Tab öffnen')
  expect(open).toHaveBeenLastCalledWith('https://dorva.example/menu', '_blank', 'noopener')
  expect(dev.alert.shown).toBeNull()
})
