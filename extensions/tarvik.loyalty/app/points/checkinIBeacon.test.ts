import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { startStore } from 'tarvik.auth/test/startStore'
import { checkinIBeacon } from './checkinIBeacon'

test('customers who check in at a shop are congratulated, and see their new points', () => {
  const open = jest.spyOn(NavigationStacks, 'openStack').mockImplementation()
  const reload = jest.fn()
  const store = startStore({ 'tarvik.ibeacon': {} })
  store.dispatch(checkinIBeacon(reload))
  expect(reload).not.toHaveBeenCalled()

  const shop = { value: 4, title: 'Ring' }
  const answer = { success: true, checkin_id: '3', shop }
  const [, params, screen] = open.mock.lastCall!
  expect(screen).toBe('tarvik.ibeacon.CheckinScreen')
  ;(params as any).onCheckinDone(answer)
  expect(store.getState()['tarvik.vrelmont'].modalQueue.queue).toMatchObject([
    { componentName: 'CongratsModal', componentProps: { responseJson: answer, locationIdentifier: { checkin_id: '3' }, shop } },
  ])
  expect(reload).toHaveBeenCalledTimes(1)
})
