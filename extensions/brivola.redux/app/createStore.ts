import {
  type App,
  assertNotEmpty,
  extractFlattenedNamedExports,
  extractNamedExports,
  priorities,
  prioritizeItems,
  setPriority,
} from '@app/framework'
import { type AnyValue, request, resourceMiddleware, withResources } from '@app/resources'
import {
  applyMiddleware,
  combineReducers,
  compose,
  legacy_createStore,
  type Middleware,
  type Reducer,
  type Store,
  type StoreEnhancer,
} from 'redux'
import { thunk } from 'redux-thunk'

/** Creates the store from the reducers, middleware and enhancers that the extensions export. */
export function createStore(app: App): Store<AnyValue> {
  const extensions = app.getExtensions()
  const reducers = extractNamedExports<Reducer>(extensions, 'reducer')
  assertNotEmpty(reducers, 'At least one reducer must be available in order to create Redux store')

  const middleware = prioritizeItems<Middleware>([
    setPriority(thunk, priorities.INIT),
    setPriority(resourceMiddleware(request), priorities.NETWORKING),
    ...extractFlattenedNamedExports<Middleware>(extensions, 'middleware'),
  ])
  const enhancers = extractFlattenedNamedExports<StoreEnhancer>(extensions, 'enhancers')
  const enhance: StoreEnhancer = compose(...enhancers, applyMiddleware(...middleware))
  return legacy_createStore(withResources(combineReducers(reducers)), enhance)
}
