import './app/onLoad'

export { appDidFinishLaunching, appDidMount, appWillMount, appWillUnmount } from './app/lifecycle'
export { middleware } from './app/middleware'
export { render, renderProvider } from './app/render'
export { screens } from './app/screens'
export { reducer } from './app/state/reducer'
export { brivola } from './app/texts'
