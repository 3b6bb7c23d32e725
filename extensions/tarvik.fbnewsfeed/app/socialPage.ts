import { type AnyRecord, path, requestFailure, requestJson } from '@app/resources'
import type { Page } from '@app/resources/usePagedQuery'
import { API_ENDPOINT, getBuildConfig, getClientId } from '@app/settings'

interface Picture {
  type?: string
  media?: { image?: { src?: string } }
}

export interface Comment {
  id: string
  from?: { id?: string; name?: string }
  message?: string
  created_time?: string
}

interface Listed<Item> {
  data?: Item[]
  paging?: { next?: string }
  summary?: { total_count?: number }
}

export interface Post {
  id: string
  message?: string
  created_time?: string
  from?: { name?: string }
  attachments?: { data?: (Picture & { subattachments?: { data?: Picture[] } })[] }
  likes?: Listed<unknown>
  comments?: Listed<Comment>
}

export interface SocialPage {
  id?: string
  name?: string
  fan_count?: number
  picture?: { data?: { url?: string } }
}

const POST_FIELDS =
  'message,created_time,story,picture,from,attachments,likes.limit(1).summary(true),comments.limit(10).summary(true)'
const PAGE_FIELDS = 'category,checkins,display_subtext,fan_count,picture.type(large),cover,name'

const headers = { Accept: 'application/json', 'Content-Type': 'application/json' }

async function read<Answer>(url: string): Promise<Answer> {
  const { body, status } = await requestJson(url, { headers })
  const answer = body as (Answer & AnyRecord) | undefined
  if (!answer || typeof answer !== 'object' || answer.error) throw requestFailure('refused', status)
  return answer
}

const originOf = (url: string) => (URL.canParse(url) ? new URL(url).origin : '')

/** Loads one page of a list. The link to the next page is ignored unless it leads to the same server or to the social network. */
export async function readPage<Item>(url: string, root = url): Promise<Page<Item>> {
  const { data, paging } = await read<Listed<Item>>(url)
  return { results: data, next: nextPage(paging, root) }
}

export function nextPage(paging: Listed<unknown>['paging'], root: string): string | undefined {
  try {
    const next = decodeURIComponent(paging?.next ?? '')
    const known = [root, getBuildConfig().outside.graph].map(originOf)
    return next && known.includes(originOf(next)) ? next : undefined
  } catch {
    return undefined
  }
}

/**
 * Finds out where to load the client's page from: the app's own server, or the social network with a token from the app's server.
 */
export async function openSocialPage(name: string, isDirect: boolean) {
  const { outside } = getBuildConfig()
  const client = `${API_ENDPOINT}${path`/clients/${getClientId()}/`}`
  if (!isDirect) return source(`${client}facebook-proxy${path`/${name}`}`, '')
  const { success, accessToken } = await read<{ success?: boolean; accessToken?: string }>(`${client}fb-page-accesstoken/`)
  if (!success || !accessToken) throw requestFailure('refused')
  return source(`${outside.graph}${path`/${name}`}`, `&access_token=${encodeURIComponent(accessToken)}`)
}

const source = (root: string, token: string) => ({
  root,
  readPosts: (next?: string) => readPage<Post>(next ?? `${root}/posts?fields=${POST_FIELDS}${token}`, root),
  readInfo: () => read<SocialPage>(`${root}?fields=${PAGE_FIELDS}${token}`),
})

/** Returns the web address of the client's social media page. */
export const publicPage = (name: string) => `${getBuildConfig().outside.social}${path`/${name}`}`

const srcOf = (picture?: Picture) => picture?.media?.image?.src

/** Returns the picture for the list of posts. */
export const pictureOf = ({ attachments }: Post): string | undefined => {
  const [first] = attachments?.data ?? []
  return srcOf(first?.subattachments?.data?.[0]) ?? srcOf(first)
}

/** Returns all pictures, for the screen that shows only this post. */
export function picturesOf({ attachments }: Post): string[] {
  const [first] = attachments?.data ?? []
  const album = first?.subattachments?.data ?? []
  const all = album.length > 1 ? album.filter(({ type = '' }) => ['photo', 'share'].includes(type)) : [first]
  return all.flatMap(picture => srcOf(picture) ?? [])
}
