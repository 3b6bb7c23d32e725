import { getAccessToken } from '../state/selectors'

/** Empty while nobody is signed in. */
export function getAuthHeader(state: unknown): string {
  const token = getAccessToken(state)
  return token ? `Token ${token}` : ''
}
