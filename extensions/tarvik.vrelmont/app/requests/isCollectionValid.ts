import { isBusy, isError, isInitialized } from '@app/resources'

/** False only once it is known that there is nothing to show. */
export const isCollectionValid = (collection: readonly unknown[]): boolean =>
  isBusy(collection) || !(isInitialized(collection) || isError(collection)) || collection.length > 0
