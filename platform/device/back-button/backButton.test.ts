import { backButton } from '@app/device/back-button'
import { dev } from '@app/device/dev'

test("the latest handler is called first, and the next one only if it doesn't handle the press", () => {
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

test("a dialog's handler is called before that of a screen below, even if the screen's was added later", () => {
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
