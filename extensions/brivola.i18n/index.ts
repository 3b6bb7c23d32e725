// For the framework

// For other extensions
export { I18n } from './app/I18n'
export { LocalizationContext, LocalizationProvider, renderProvider } from './app/LocalizationProvider'
export { screens } from './app/screens'
export { appDidMount, appWillMount } from './app/start/lifecycle'
export { changeLocaleMiddleware as middleware, reducer, selectors } from './app/state'
