import { dev } from '@app/device/dev'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { showScreen } from '../test/showScreen'
import { registerAuthNavigator, registerLoginScreen } from './stacks'

const Stack = createStackNavigator()

test("visitors can go back from another extension's login to where they have opened it", () => {
  const register = jest.spyOn(NavigationStacks, 'registerNavigationStack').mockImplementation()
  registerLoginScreen('acme.login.LoginScreen', () => null)
  registerAuthNavigator()
  const [login] = register.mock.lastCall![0].screens!
  const onCancel = jest.fn()
  showScreen(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Login" component={login!.component as any} initialParams={{ onCancel }} />
      </Stack.Navigator>
    </NavigationContainer>,
    {},
  )
  dev.backButton.press()
  expect(onCancel).toHaveBeenCalled()
})
