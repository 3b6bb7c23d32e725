import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import SetupScreen from './SetupScreen'

const window = { frame: { x: 0, y: 0, width: 375, height: 812 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } }

test('after a change of country, "back" only happens if customers are still on this screen', async () => {
  jest.useFakeTimers()
  startStore().setSettings({ auth: { setup_screen: { enabled: true, allowed_country_codes: ['AT', 'DE'] } } })
  serve({})
  let isHere = false
  const navigation = { setOptions: jest.fn(), goBack: jest.fn(), isFocused: () => isHere } as any
  render(
    <Provider store={getStore()}>
      <NavigationContext value={navigation}>
        <SafeAreaProvider initialMetrics={window}>
          <SetupScreen navigation={navigation} route={{ key: 'country', name: 'country' }} />
        </SafeAreaProvider>
      </NavigationContext>
    </Provider>,
  )
  for (const country of ['AT', 'DE']) {
    isHere = country === 'DE'
    fireEvent.press(await screen.findByTestId(`setup.country.${country}`))
    fireEvent.press(screen.getByTestId('setup.confirm'))
    await act(() => jest.advanceTimersByTimeAsync(2000))
    expect(navigation.goBack).toHaveBeenCalledTimes(isHere ? 1 : 0)
  }
})
