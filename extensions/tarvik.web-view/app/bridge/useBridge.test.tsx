import { dev } from '@app/device/dev'
import { WebView } from '@app/device/web-view'
import { render } from '@testing-library/react-native'
import { useRef } from 'react'
import { useBridge } from './useBridge'

jest.mock('brivola.redux/app/store', () => ({
  getStore: () => ({ getState: () => ({}), dispatch: jest.fn() }),
}))
jest.mock('brivola.application/app/state/selectors', () => ({
  ...jest.requireActual('brivola.application/app/state/selectors'),
  getAllShortcuts: () => [{ settings: { url: 'https://www.dorva.example/start' } }, { settings: null }],
}))
jest.mock('brivola.application/app/customer/selectors', () => ({
  ...jest.requireActual('brivola.application/app/customer/selectors'),
  getAccessToken: () => 'tok-mila',
  getUser: () => ({ first_name: 'Mila', birthday: undefined }),
}))

const address = 'https://dorva.example:8443/club?x=1'

function Page(props: { mayKnowCustomer: boolean; injectUserAccessToken?: boolean }) {
  const page = useRef(null)
  const onMessage = useBridge({ page, address, ...props })
  return <WebView ref={page} source={{ uri: address }} onMessage={onMessage} />
}

async function ask(sender: string, props = { mayKnowCustomer: true, injectUserAccessToken: true }, action = 'getAccessToken') {
  dev.reset()
  render(<Page {...props} />)
  dev.webView.send({ action }, sender)
  await new Promise(setImmediate)
  return dev.webView.posted[0]
}

test.each([
  ['https://dorva.example:8443', true],
  ['https://dorva.example:8443/another/page', true],
  ['https://dorva.example', false],
  ['http://dorva.example:8443', false],
  ['https://www.dorva.example:8443', false],
  ['https://dorva.example:8443.evil.example', false],
  ['https://dorva.example:8443@evil.example', false],
  ['https://evil.example/?https://dorva.example:8443', false],
  ['about:blank', false],
  ['', false],
])('a page at "%s" gets the token: %s', async (sender, getsIt) => {
  const answer = await ask(sender)
  expect(JSON.stringify(answer).includes('tok-mila')).toBe(getsIt)
  expect(answer!.origin).not.toBe('*')
})

test('no page gets it where the settings name another address, or do not allow it', async () => {
  for (const props of [
    { mayKnowCustomer: false, injectUserAccessToken: true },
    { mayKnowCustomer: true, injectUserAccessToken: false },
  ]) {
    expect((await ask(address, props))!.message).toMatchObject({ errorMessage: 'Not allowed to receive access token.' })
  }
})

test('a page reads of the customer what the server says, null included', async () => {
  expect((await ask(address, undefined, 'getUser'))!.message).toMatchObject({ data: { first_name: 'Mila', birthday: null } })
})
