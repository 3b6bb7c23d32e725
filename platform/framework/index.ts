export { AppContextProvider, createExt, getApp, getExtension, hasExtension } from './extensions/app'
export { assertNotEmpty, extractFlattenedNamedExports, extractNamedExports } from './extensions/collect'
export { after, before, type Priority, priorities, prioritizeItems, setPriority } from './extensions/priorities'
export type { App, AppProps, AppStore, ExtensionModule, Registry, ScreenComponent } from './extensions/types'
export { copyStatics } from './screens/copyStatics'
export { ErrorBoundary, type FallbackProps, PartBoundary, setLazyScreenView } from './screens/ErrorBoundary'
export { lazyPart, lazyScreen } from './screens/lazyScreen'
export { LanguageContext, memoWithTexts } from './screens/memoWithTexts'
export {
  createGenericTreeParser,
  isDrawable,
  type TreeComponentProps,
  type TreeDependency,
  type TreeNode,
} from './screens/parseGenericTree'
export { useTreeDependencies } from './screens/useTreeDependencies'
export { AppBuilder } from './start/AppBuilder'
export {
  createPersistence,
  type Persistence,
  pick,
  REHYDRATE,
  type Rehydrate,
  type TextStore,
} from './storedState/createPersistence'
export { readTexts } from './storedState/slices'
export { type Busy, oneAtATime, useBusy } from './tasks/oneAtATime'
export { useOnce } from './tasks/useOnce'
