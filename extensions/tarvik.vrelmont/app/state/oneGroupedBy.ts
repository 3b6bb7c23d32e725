import { keyed, type Meta, type Options, one } from '@app/resources'

/** One record of a schema for each group; `groupOf` names the group that a request belongs to. */
export const oneGroupedBy = (
  groupOf: (action: { meta: Meta }) => string | undefined,
  schema: string,
  options: Options = { expirationTime: 900 },
  tag = '',
) =>
  keyed(
    action => (action.meta.schema === schema && action.meta.tag === tag ? (groupOf(action) ?? '') : ''),
    () => one(schema, tag, options),
  )
