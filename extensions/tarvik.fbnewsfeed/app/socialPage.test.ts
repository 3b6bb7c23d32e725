import { getBuildConfig } from '@app/settings'
import { nextPage } from './socialPage'

const { graph } = getBuildConfig().outside
const proxy = 'https://api.dorva.example/clients/1/facebook-proxy/dorva'

test.each([
  ['the server of the first page', `${proxy}/posts?offset=10`, true],
  ['the social network', `${graph}/dorva/posts?after=abc`, true],
  ['any other server', 'https://elsewhere.example/posts', false],
  ['an unreadable address', '%E0%A4%A', false],
])('whether the next page of posts is loaded from %s (%s): %s', (_, next, isFollowed) => {
  expect(nextPage({ next: encodeURI(next) }, proxy)).toBe(isFollowed ? next : undefined)
})
