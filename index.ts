import './app/start/first'
import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { Root } from './app/start/Root'

AppRegistry.registerComponent('Dorva', () => Root)
// The name that native projects made by Expo, and the browser, start.
registerRootComponent(Root)
