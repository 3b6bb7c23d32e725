import { render } from '@testing-library/react-native'
import { Decorators, type ScreenDecorator } from './Decorators'

const applied: string[] = []
const decorator =
  (name: string): ScreenDecorator =>
  Screen => {
    applied.push(name)
    return props => <Screen {...props} />
  }

test('decorators are applied to a screen in the order of their ranks', () => {
  expect(() => Decorators.decorateScreens({})).toThrow('GlobalDecorator was not created')
  Decorators.registerDecorator(decorator('tracking'))
  Decorators.registerDecorator(decorator('login'), 4)
  Decorators.registerDecorator(undefined)
  Decorators.registerDecorator(decorator('offline'), 1)
  Decorators.createGlobalDecorator()
  const Home = Object.assign(() => null, { offlineModeCapable: true })
  const screens = Decorators.decorateScreens({ Home, Menu: () => null })
  expect(screens.Home?.offlineModeCapable).toBe(true)
  const Decorated = screens.Home!
  render(<Decorated />).rerender(<Decorated />)
  expect(applied).toEqual(['offline', 'login', 'tracking'])
})
