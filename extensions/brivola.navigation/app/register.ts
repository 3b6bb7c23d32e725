import { backButton } from '@app/device/back-button'
import { platform } from '@app/device/platform'
import { Decorators } from './decorators/Decorators'
import { withBackHandling } from './decorators/withBackHandling'
import { ignoreWarning } from './ignoreWarning'
import { goBack, navigationRef } from './routing/container'

if (platform.os !== 'ios') Decorators.registerDecorator(withBackHandling, 2)

// Phones go back by themselves; the browser's button only asks its handlers.
if (platform.browser) {
  backButton.on(() => {
    if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false
    goBack()
    return true
  })
}

// Parameters carry functions and whole routes on purpose: neither address bar nor storage ever sees them.
ignoreWarning('Non-serializable values were found in the navigation state')
