import { send } from '../answers'
import type { Ask } from '../asking'
import type { World } from '../world'

const postsPerPage = 10
const commentsPerPage = 10

/** One page of a list, and the address of the next; the app decodes that address once before it asks. */
function pageOf<T>(c: Ask, path: string, rows: T[], limit: number) {
  const offset = Number(c.req.query('offset')) || 0
  const url = new URL(c.req.url)
  const address = `${url.origin}${path}?offset=${offset + limit}`
  const hasMore = rows.length > offset + limit
  return { data: rows.slice(offset, offset + limit), paging: hasMore ? { next: address } : {} }
}

/** The client has one page there, found by its name or its id. */
function pageMissing({ data }: World, page: string) {
  return page !== data.socialPage.id && page !== data.socialPage.username && { error: { message: 'There is no such page.' } }
}

export function sendPageInfo(c: Ask, world: World, page: string) {
  const { username: _, ...info } = world.data.socialPage
  return send(c, pageMissing(world, page) || info)
}

/** `root` is the path of the page; its last part names it. */
export function sendPosts(c: Ask, world: World, root: string) {
  const missing = pageMissing(world, root.slice(root.lastIndexOf('/') + 1))
  if (missing) return send(c, missing)
  const posts = world.data.socialPosts.map(({ allComments, ...post }) => {
    const rest =
      allComments.length > commentsPerPage
        ? { next: `${new URL(c.req.url).origin}${root}/${post.id}/comments?offset=${commentsPerPage}` }
        : {}
    return {
      ...post,
      comments: { data: allComments.slice(0, commentsPerPage), summary: { total_count: allComments.length }, paging: rest },
    }
  })
  return send(c, pageOf(c, `${root}/posts`, posts, postsPerPage))
}

export function sendComments(c: Ask, world: World, root: string, id: string) {
  const post = world.data.socialPosts.find(one => one.id === id)
  if (!post) return send(c, { error: { message: 'Unknown post.' } })
  return send(c, pageOf(c, `${root}/${id}/comments`, post.allComments, commentsPerPage))
}
