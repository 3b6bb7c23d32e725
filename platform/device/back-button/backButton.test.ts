import { backButton } from '@app/device/back-button'
import { dev } from '@app/device/dev'
import { BackHandler } from 'react-native'
import { backButton as ofPhone } from './index.native'

test('a back-button handler that returns true stops older handlers from being called', () => {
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

test("a dialog's handler is called before the handler of the screen below, even if the screen has added its handler later", () => {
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

test("on phones, the app's handlers are called before the navigation library's, and each of them only once", () => {
  const handlers: (() => unknown)[] = []
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, handler) => {
    handlers.push(handler as () => unknown)
    return { remove: () => void handlers.splice(handlers.indexOf(handler as () => unknown), 1) }
  })
  const asked: string[] = []
  const handler = (name: string) => () => {
    asked.push(name)
    return false
  }
  const removeScreen = ofPhone.on(handler('screen'))
  BackHandler.addEventListener('hardwareBackPress', handler('library'))
  const removeSheet = ofPhone.onTop(handler('sheet'))
  handlers.reverse().some(handle => handle())
  expect(asked).toEqual(['sheet', 'screen', 'library'])
  removeScreen()
  removeSheet()
})
