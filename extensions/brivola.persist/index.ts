export { appWillMount, appWillUnmount, enhancers } from './app/persistence'
