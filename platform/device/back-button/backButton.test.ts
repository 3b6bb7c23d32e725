import { backButton } from '@app/device/back-button'
import { dev } from '@app/device/dev'

test('the latest handler is asked first, and the next only when it leaves the press', () => {
  const asked: string[] = []
  const handler = (name: string, takes: boolean) => () => {
    asked.push(name)
    return takes
  }
  backButton.on(handler('navigation', false))
  const removeScreen = backButton.on(handler('screen', true))
  const removeSheet = backButton.on(handler('sheet', false))

  expect(dev.backButton.press()).toBe(true)
  removeSheet()
  removeScreen()
  expect(dev.backButton.press()).toBe(false)
  expect(asked).toEqual(['sheet', 'screen', 'navigation'])
})

test('a dialog is asked before the screen below it, which came later', () => {
  const screen = jest.fn(() => true)
  const removeDialog = backButton.onTop(() => true)
  const removeScreen = backButton.on(screen)
  dev.backButton.press()
  expect(screen).not.toHaveBeenCalled()
  removeDialog()
  dev.backButton.press()
  expect(screen).toHaveBeenCalled()
  removeScreen()
})
