import { getBuildConfig } from '@app/settings'
import { nextPage } from './socialPage'

const { graph } = getBuildConfig().outside
const proxy = 'https://api.dorva.example/clients/1/facebook-proxy/dorva'

test.each([
  ['the next page of posts is loaded from the same server as the first', `${proxy}/posts?offset=10`, true],
  ['the next page of posts is loaded from the social network', `${graph}/dorva/posts?after=abc`, true],
  ['the next page of posts is never loaded from a foreign server', 'https://elsewhere.example/posts', false],
  ["the next page of posts isn't loaded if its address is unreadable", '%E0%A4%A', false],
])('%s', (_, next, isFollowed) => {
  expect(nextPage({ next: encodeURI(next) }, proxy)).toBe(isFollowed ? next : undefined)
})
