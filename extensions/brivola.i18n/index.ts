export { renderProvider } from './app/LocalizationProvider'
export { screens } from './app/screens'
export { appDidMount, appWillMount } from './app/start/lifecycle'
export { changeLocaleMiddleware as middleware, reducer } from './app/state'
