import { backButton } from '@app/device/back-button'
import { platform } from '@app/device/platform'
import { LogBox } from 'react-native'
import { Decorators } from './decorators/Decorators'
import { withAppContext } from './decorators/withAppContext'
import { withBackHandling } from './decorators/withBackHandling'
import { withScreenTracking } from './decorators/withScreenTracking'
import { goBack, navigationRef } from './routing/container'

if (platform.os !== 'ios') Decorators.registerDecorator(withBackHandling, 2)
Decorators.registerDecorator(withAppContext, 3)
Decorators.registerDecorator(withScreenTracking, 5)

// Phones go back by themselves; the browser's button only asks its handlers.
if (platform.browser) {
  backButton.on(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false
    goBack()
    return true
  })
}

// Parameters carry functions and whole routes on purpose: neither address bar nor storage ever sees them.
const aboutParameters = 'Non-serializable values were found in the navigation state'
LogBox.ignoreLogs([aboutParameters])
// The log box of phones has no browser form.
if (__DEV__ && platform.browser) {
  const { warn } = console
  console.warn = (...values) => {
    if (!String(values[0]).includes(aboutParameters)) warn(...values)
  }
}
