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

// On phones, the navigation library handles the back button. In browsers, this handler does.
if (platform.browser) {
  backButton.on(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false
    goBack()
    return true
  })
}

// The library warns if parameters contain functions or whole routes. That is harmless here: they are never stored or put into the
// URL.
const aboutParameters = 'Non-serializable values were found in the navigation state'
LogBox.ignoreLogs([aboutParameters])
// Also hides the warning in browsers, where `LogBox` has no effect.
if (__DEV__ && platform.browser) {
  const { warn } = console
  console.warn = (...values) => {
    if (!String(values[0]).includes(aboutParameters)) warn(...values)
  }
}
