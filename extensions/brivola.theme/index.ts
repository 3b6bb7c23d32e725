import './app/register'

// For other extensions
export { customIconUrlRegex, resolveIconSource, resolveIconUrl } from './app/icons/resolveIconSource'
// For the framework
export { screens } from './app/screens'
export { appDidMount, appWillMount, renderProvider } from './app/start/lifecycle'
export { selectTheme } from './app/state/actions'
export { reducer } from './app/state/reducer'
export { getAppStyle } from './app/state/selectors'
export { brivola } from './app/translations'
