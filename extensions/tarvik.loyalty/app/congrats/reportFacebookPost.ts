import { getBuildConfig, getClientId } from '@app/client'
import { path } from '@app/resources'
import { apiRequest } from 'tarvik.auth/app/session/apiRequest'
import type { LocationIdentifier, Shop } from '../records'

/** The page of the visited place, which the post links to. */
export const placeAddress = (shop?: Shop | null): string =>
  `${getBuildConfig().outside.social}${path`/app/${getClientId()}/fb/place/`}${shop?.value ? path`${shop.value}/` : '/'}`

/** Tells the server of the post, for which it may give points. Rejects unless the server agrees. */
export async function reportFacebookPost(event: LocationIdentifier, postId: string): Promise<void> {
  const body = { ...event, fb_post_id: postId }
  const { success } = await apiRequest('/customer-relationships/facebook-posting/v2/', { method: 'POST', body })
  if (!success) throw new Error('The post was not accepted')
}
