import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { registerRootComponent } from 'expo'
import { Text, View } from 'react-native'
import { Provider, useSelector } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { createSelector } from 'reselect'

// The least that an app of tabs on these packages can be: what the real app's start is measured against.
const greeting = (state = { name: 'Mila' }) => state
const store = legacy_createStore(combineReducers({ greeting }), applyMiddleware(thunk))
const greetingText = createSelector([(state: { greeting: { name: string } }) => state.greeting.name], name => `Hello ${name}`)

const Tabs = createBottomTabNavigator()
const Stack = createStackNavigator()

const Home = () => (
  <View>
    <Text>{useSelector(greetingText)}</Text>
  </View>
)

const Main = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Home" component={Home} />
    <Tabs.Screen name="More" component={Home} />
  </Tabs.Navigator>
)

registerRootComponent(() => (
  <Provider store={store}>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Main" component={Main} />
      </Stack.Navigator>
    </NavigationContainer>
  </Provider>
))
