import NetInfo from '@react-native-community/netinfo'
import { network } from './index'

jest.mock('@react-native-community/netinfo', () => ({ addEventListener: jest.fn(), configure: jest.fn(), fetch: jest.fn() }))

const server = 'https://api.dorva.example'

test.each([
  { name: 'Android reports internet', found: true, expected: true, asked: 0 },
  { name: "only the app's own server answers", found: false, answers: true, expected: true, asked: 1 },
  { name: 'no server answers', found: false, answers: false, expected: false, asked: 1 },
  { name: 'there is no connection', isConnected: false, found: false, expected: false, asked: 0 },
])('if $name, isInternetReachable is $expected', async ({ isConnected = true, found, answers, expected, asked }) => {
  globalThis.devDevice = { platform: { os: 'android' } }
  globalThis.fetch = jest.fn(async () => (answers ? new Response() : Promise.reject(new TypeError('Network request failed'))))
  jest.mocked(NetInfo.fetch).mockResolvedValue({ isConnected, isInternetReachable: found } as never)
  network.setServer(server)
  expect(await network.read()).toEqual({ isConnected, isInternetReachable: expected })
  expect(fetch).toHaveBeenCalledTimes(asked)
})
