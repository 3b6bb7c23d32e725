export { customIconUrlRegex, resolveIconSource, resolveIconUrl } from './app/icons'
export { selectTheme } from './app/state/actions'
export { getAppStyle } from './app/state/selectors'
