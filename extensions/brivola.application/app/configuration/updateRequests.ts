import { kindOf, path, readJson, request } from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import type { ConfigurationDocument } from './types'

export interface ConfigurationUpdate {
  resources: {
    app_config: ConfigurationDocument
    /** Texts by locale. They override the build's texts. */
    translations?: Record<string, object>
    'app-assets'?: { icons?: Record<string, string> }
  }
  /** The `ETag` header of the server's response. Drafts have none. */
  etag?: string | null
}

const DRAFT_LIMIT_MS = 15_000

const read = async (response: Response) => readJson(await response.text()) as ConfigurationUpdate

function get(name: string, options: { headers?: Record<string, string>; timeout?: number } = {}) {
  const url = `${API_ENDPOINT}${path`/app_editor/configuration_update/${getClientId()}/`}${name}`
  return request(url, { timeout: options.timeout, headers: { 'Content-Type': 'application/json', ...options.headers } })
}

/** Returns the newest published update, or null if there is no new one or the server can't be reached. */
export async function fetchCurrentConfigurationUpdate(etag?: string | null): Promise<ConfigurationUpdate | null> {
  try {
    const response = await get('latest_version', { headers: etag ? { 'If-None-Match': etag } : {} })
    const newTag = response.headers.get('etag')
    if (response.status === 200 && (newTag === null || newTag !== etag)) return { ...(await read(response)), etag: newTag }
    console.log(`no new configuration update, response status: ${response.status}`)
  } catch (error) {
    console.log('failed to fetch current configuration update', kindOf(error))
  }
  return null
}

export async function fetchConfigurationUpdateDraft(): Promise<ConfigurationUpdate> {
  const response = await get('draft', { timeout: DRAFT_LIMIT_MS })
  if (!response.ok) throw new Error(`could not fetch draft data : ${response.status}, ${await response.text()}`)
  return read(response)
}
