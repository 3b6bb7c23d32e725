import { overlay } from '@app/kit/style/merge'
import type { AnyRecord } from '@app/resources'
import { readExtensionSettings, readShortcut } from '@app/settings/configuration'
import { readThemeVariables } from '@app/settings/theme'
import { configuration } from '@client/document'
import { EXTENSIONS_SCHEMA, SHORTCUTS_SCHEMA, THEMES_SCHEMA } from '../names'
import type { ConfigurationDocument } from './types'

/** Relationships that are always lists, even with a single record. */
const severalOf = ['navigation', 'themes', 'children']

/** Turns a single record into a list: people who write documents by hand may leave out the brackets. */
const asList = (data: unknown): AnyRecord[] => [data].flat().filter(item => typeof item === 'object' && item !== null)

function readRelationships(relationships: AnyRecord | undefined) {
  const entries = Object.entries(relationships ?? {}).map(([name, relation]) => [
    name,
    severalOf.includes(name) ? { data: asList(relation?.data) } : relation,
  ])
  return relationships && { relationships: Object.fromEntries(entries) }
}

/** Adds the build's values for everything that a theme leaves out. */
function readTheme(id: string, attributes: AnyRecord = {}) {
  const built = configuration.included.find(theme => theme.type === THEMES_SCHEMA && theme.id === id)?.attributes
  if (attributes === built) return built
  const variables = overlay(built?.settings.variables ?? {}, readThemeVariables(attributes.settings?.variables))
  return { ...attributes, settings: { variables } }
}

function readAttributes({ type, id, attributes }: AnyRecord) {
  if (type === SHORTCUTS_SCHEMA) return readShortcut(attributes)
  if (type === EXTENSIONS_SCHEMA) return { settings: readExtensionSettings(id, attributes?.settings) }
  return type === THEMES_SCHEMA ? readTheme(id, attributes) : attributes
}

const readResource = (resource: AnyRecord) => ({
  ...resource,
  ...readRelationships(resource.relationships),
  attributes: readAttributes(resource),
})

/**
 * Reads a client's document, which may have been written by hand. Drops settings of the wrong type, and entries without a type or
 * id.
 */
export const readDocument = ({ data, included }: ConfigurationDocument) =>
  ({
    data: { ...data, ...readRelationships(data?.relationships) },
    included: asList(included)
      .filter(({ type, id }) => type && id)
      .map(readResource),
  }) as ConfigurationDocument
