export { announceChange, queryClient, reloadOnChange, useOnChange, useOnInvalidate } from './changes'
export { appendFile } from './http/appendFile'
export { path } from './http/path'
export { readJson, writeJson } from './http/readJson'
export {
  addRequestHook,
  type RequestHook,
  type RequestOptions,
  request,
  timeLimitOf,
  UPLOAD_LIMIT_MS,
} from './http/request'
export { requestJson } from './http/requestJson'
export { hasLoaded, hasOnlyFailed, isBusy, isError, isExpired, isInitialized, isValid, shouldRefresh } from './reading/loadStatus'
export { readAnswer } from './reading/readAnswer'
export { readList, readOne, readRecord } from './reading/readRecords'
export { copyStatus, statusOf } from './reading/status'
export { restoreStored } from './reading/storedCopies'
export { useLoadWhenDue } from './reading/useLoadWhenDue'
export { useOnReturn, useOnVisit } from './reading/useOnReturn'
export { type ListStatus, type ResourceList, useResourceList } from './reading/useResourceList'
export { watchList } from './reading/watchList'
export {
  clear,
  expireCollections,
  hasType,
  invalidate,
  invalidateAllExcept,
  isLoadFailure,
  isLoadSuccess,
  isResourceCall,
  loaded,
  storeAnswer,
  withToken,
} from './requests/actions'
export { create, find, next, update } from './requests/calls'
export {
  isLost,
  isRecord,
  isRequestFailure,
  isThrottled,
  kindOf,
  loadFailed,
  mayHaveWorked,
  readFailure,
  requestFailure,
} from './requests/failure'
export { resourceMiddleware } from './requests/middleware'
export { registerResource } from './requests/registry'
export { expand } from './requests/template'
export { isSameId } from './sameId'
export { answer, collection, one, storage } from './state/containers'
export { ALL_KEYS, entry, keyed, readPath } from './state/keyed'
export { reduceLoad } from './state/load'
export { withResources } from './state/storages'
export type {
  Answer,
  AnyRecord,
  AnyValue,
  Collection,
  Dispatch,
  FailureReason,
  Id,
  Load,
  LoadFailure,
  LoadSuccess,
  Meta,
  OneRecord,
  Operation,
  Options,
  Params,
  PartReducer,
  Reference,
  RequestDescription,
  RequestFailure,
  Resource,
  ResourceCall,
  State,
  StoredRecord,
  Thunk,
} from './types'
