import { getBuildConfig } from '@app/settings'
import { nextPage } from './socialPage'

const { graph } = getBuildConfig().outside
const proxy = 'https://api.dorva.example/clients/1/facebook-proxy/dorva'

test.each([
  ['where the first one came from', `${proxy}/posts?offset=10`, true],
  ['at the network itself', `${graph}/dorva/posts?after=abc`, true],
  ['anywhere else', 'https://elsewhere.example/posts', false],
  ['at an address that can’t be read', '%E0%A4%A', false],
])('the next posts lie %s: %s', (_, next, isFollowed) => {
  expect(nextPage({ next: encodeURI(next) }, proxy)).toBe(isFollowed ? next : undefined)
})
