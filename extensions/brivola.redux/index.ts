export { renderProvider } from './app/StoreProvider'
export { appWillMount } from './app/store'
