import './app/start/first'
import client from '@client/client.json'
import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'
import { Root } from './app/start/Root'

/** Imports only this function, as Expo's default entry file does. Importing `expo` would load the code of all native modules. */
const registerRootComponent: (root: ComponentType) => void = require('expo/src/launch/registerRootComponent').default

// Native projects that weren't created by Expo start the app by its name.
AppRegistry.registerComponent(client.name, () => Root)
// Browsers and Expo's native projects start it as "main".
registerRootComponent(Root)
