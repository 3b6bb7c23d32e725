import { requestPermissions } from './app/push/registration'
import { showNotification } from './app/push/showNotification'

export { screens } from './app/screens'
export { appDidFinishLaunching, appDidMount, appWillMount, appWillUnmount } from './app/start'
export { reducer } from './app/state'
export { brivola } from './app/texts'
export const middleware = [requestPermissions, showNotification]

// Other extensions find this export with `getExtension`.
export { requestPushPermission } from './app/push/permission'
