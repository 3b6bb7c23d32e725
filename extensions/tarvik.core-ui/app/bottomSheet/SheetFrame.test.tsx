import { render, screen } from '@testing-library/react-native'
import { AccessibilityInfo, View } from 'react-native'
import { SheetFrame } from './SheetFrame'

test('on Android, screen readers say the title of a sheet when it opens', () => {
  globalThis.devDevice = { platform: { os: 'android' } }
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions')
  const sheet = (isOpen: boolean) => (
    <SheetFrame isOpen={isOpen} title="Sorting" close={() => undefined}>
      <View />
    </SheetFrame>
  )
  render(sheet(false))
  expect(say).not.toHaveBeenCalled()
  screen.rerender(sheet(true))
  expect(say.mock.lastCall?.[0]).toBe('Sorting')
})
