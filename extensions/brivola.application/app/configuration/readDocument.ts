import type { AnyRecord } from '@app/resources'
import { readExtensionSettings, readShortcut } from '@app/settings/configuration'
import { readThemeVariables } from '@app/settings/theme'
import { EXTENSIONS_SCHEMA, SHORTCUTS_SCHEMA, THEMES_SCHEMA } from '../names'
import type { ConfigurationDocument } from './types'

/** Relations to several records. */
const severalOf = ['navigation', 'themes', 'children']

/** Whoever writes a document by hand leaves the brackets around a single one out. */
const asList = (data: unknown): AnyRecord[] => [data].flat().filter(item => typeof item === 'object' && item !== null)

function readRelationships(relationships: AnyRecord | undefined) {
  const entries = Object.entries(relationships ?? {}).map(([name, relation]) => [
    name,
    severalOf.includes(name) ? { data: asList(relation?.data) } : relation,
  ])
  return relationships && { relationships: Object.fromEntries(entries) }
}

function readAttributes({ type, id, attributes }: AnyRecord) {
  if (type === SHORTCUTS_SCHEMA) return readShortcut(attributes)
  if (type === EXTENSIONS_SCHEMA) return { settings: readExtensionSettings(id, attributes?.settings) }
  if (type === THEMES_SCHEMA)
    return { ...attributes, settings: { variables: readThemeVariables(attributes?.settings?.variables) } }
  return attributes
}

const readResource = (resource: AnyRecord) => ({
  ...resource,
  ...readRelationships(resource.relationships),
  attributes: readAttributes(resource),
})

/**
 * A document as the app takes it, whatever a person has written: settings of the wrong type are left out, and so is what is
 * no resource. Whoever reads a shortcut need not look again.
 */
export const readDocument = ({ data, included }: ConfigurationDocument) =>
  ({
    data: { ...data, ...readRelationships(data?.relationships) },
    included: asList(included)
      .filter(({ type, id }) => type && id)
      .map(readResource),
  }) as ConfigurationDocument
