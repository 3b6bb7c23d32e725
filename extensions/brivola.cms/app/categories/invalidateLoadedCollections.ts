import { invalidate } from '@app/resources'

/** Content lists ask again: in the language and channel that are current then. */
export const invalidateLoadedCollections = () => (dispatch: (action: object) => unknown, getState: () => any) => {
  const categories = Object.values<any>(getState()['brivola.cms']?.categories ?? {})
  const schemas = categories.map(({ relationships }) => relationships?.schema?.data?.id).filter(Boolean)
  for (const schema of new Set<string>(schemas)) dispatch(invalidate(schema))
  return Promise.resolve()
}
