import './app/start/first'
import client from '@client/client.json'
import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'
import { Root } from './app/start/Root'

/** Expo's own entry takes it from there too: the package's index would bring everything for native modules. */
const registerRootComponent: (root: ComponentType) => void = require('expo/src/launch/registerRootComponent').default

AppRegistry.registerComponent(client.name, () => Root)
// The name that native projects made by Expo, and the browser, start.
registerRootComponent(Root)
