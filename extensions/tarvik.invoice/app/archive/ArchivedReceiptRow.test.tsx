import { StyleProvider, setVariables } from '@app/kit'
import { render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { ArchivedReceiptRow } from './ArchivedReceiptRow'

test("on iPhones, the button that shares an archived receipt is visible, even if the header's icons are white", () => {
  startStore()
  setVariables({ featuredColor: 'green' })
  globalThis.devDevice = { platform: { os: 'ios' } }
  render(
    <Provider store={getStore()}>
      <StyleProvider style={{ 'tarvik.vrelmont.navigation.IconNode': { icon: { tintColor: 'white' } } }}>
        <ArchivedReceiptRow
          receipt={{ id: 1, created: '2026-01-02', image: 'https://dorva.example/1.jpg' }}
          onDelete={jest.fn()}
        />
      </StyleProvider>
    </Provider>,
  )
  expect(screen.getByTestId('iconNode.more-button')).toBeTruthy()
  expect(JSON.stringify(screen.toJSON())).not.toContain('white')
})
