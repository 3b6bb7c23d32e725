import { API_ENDPOINT, getBuildConfig, getClientId } from '@app/client'
import { path, request } from '@app/resources'
import type { LocationIdentifier, Shop } from '../records'

/** The page of the visited place, which the post links to. */
export const placeAddress = (shop?: Shop | null): string =>
  `${getBuildConfig().outside.social}${path`/app/${getClientId()}/fb/place/`}${shop?.value ? path`${shop.value}/` : '/'}`

/** Tells the server of the post, for which it may give points. Rejects unless the server agrees. */
export async function reportFacebookPost(event: LocationIdentifier, postId: string, accessToken: string): Promise<void> {
  const response = await request(`${API_ENDPOINT}/customer-relationships/facebook-posting/v2/`, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json', Authorization: `Token ${accessToken}` },
    body: JSON.stringify({ ...event, fb_post_id: postId }),
  })
  const answer = await response.json()
  if (!response.ok || !answer.success) throw new Error('The post was not accepted')
}
