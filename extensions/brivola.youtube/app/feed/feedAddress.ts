const site = String.raw`(?:^|https?://|www\.)youtube\.com`

/** What a client may name: an account, a channel by its own name or by its id, or a playlist. The first that fits counts. */
const kinds = {
  user: new RegExp(String.raw`${site}/user/([\w-]+)`, 'i'),
  customChannel: new RegExp(String.raw`${site}/c/([\w-]+)`, 'i'),
  channel: new RegExp(String.raw`${site}/channel/([\w-]+)`, 'i'),
  playlist: new RegExp(String.raw`${site}/(?:playlist|watch)\?.*?list=([\w-]+)`, 'i'),
}

type FeedKind = keyof typeof kinds

/** The kind of a feed, and the name or id that its address holds. */
export function readFeedAddress(feedUrl: string): { kind: FeedKind; name: string } | undefined {
  for (const kind of Object.keys(kinds) as FeedKind[]) {
    const name = kinds[kind].exec(feedUrl)?.[1]
    if (name) return { kind, name }
  }
  return undefined
}
