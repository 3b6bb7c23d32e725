import { fireEvent, screen } from '@testing-library/react-native'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { showScreen } from 'tarvik.auth/test/showScreen'
import { ActivityItem } from '../configuredScreens/list/ActivityItem'
import { HistoryItem } from './HistoryItem'

test.each([
  ['the history', HistoryItem],
  ['a configured list', ActivityItem],
])('in %s, customers can only open a purchase that has a receipt', (_, Item) => {
  const openStack = jest.spyOn(NavigationStacks, 'openStack').mockReset()
  const opensReceipt = (metadata: object) => {
    openStack.mockClear()
    const item = { uuid: '1', message: 'Brunch', created: '', activity_class: 0, points: 24, metadata }
    showScreen(<Item item={item} />, { 'tarvik.invoice': {} })
    fireEvent.press(screen.getByText('Brunch'))
    screen.unmount()
    return openStack.mock.calls.length > 0
  }
  expect(opensReceipt({ receipt_id: 302 })).toBe(true)
  expect(opensReceipt({ receipt_id: 302, has_digital_receipt: false })).toBe(false)
  expect(opensReceipt({})).toBe(false)
})
