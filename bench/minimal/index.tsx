import AsyncStorage from '@react-native-async-storage/async-storage'
import { useNetInfo } from '@react-native-community/netinfo'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query'
import dayjs from 'dayjs'
import { registerRootComponent } from 'expo'
import { getLocales } from 'expo-localization'
import { Text, View } from 'react-native'
import { Provider, useSelector } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { createSelector } from 'reselect'

// A minimal app with the packages that the real app needs at startup, for comparison.
const queries = new QueryClient()
const greeting = (state = { name: 'Mila' }) => state
const store = legacy_createStore(combineReducers({ greeting }), applyMiddleware(thunk))
const greetingText = createSelector([(state: { greeting: { name: string } }) => state.greeting.name], name => `Hello ${name}`)

const Tabs = createBottomTabNavigator()
const Stack = createStackNavigator()

function Home() {
  const { isConnected } = useNetInfo()
  const { data: note } = useQuery({ queryKey: ['note'], queryFn: () => AsyncStorage.getItem('note') })
  return (
    <View>
      <Text>{useSelector(greetingText)}</Text>
      <Text>{`${dayjs().format('DD.MM.YYYY')} ${getLocales()[0]?.languageTag} ${isConnected} ${note}`}</Text>
    </View>
  )
}

const Main = () => (
  <Tabs.Navigator screenOptions={{ tabBarIcon: () => <Text>⌂</Text> }}>
    <Tabs.Screen name="Home" component={Home} />
    <Tabs.Screen name="More" component={Home} />
  </Tabs.Navigator>
)

registerRootComponent(() => (
  <Provider store={store}>
    <QueryClientProvider client={queries}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Main" component={Main} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>
  </Provider>
))
