import { Text } from '@app/kit'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { GlobalModalComponent } from './GlobalModalComponent'
import {
  type GlobalModalProps,
  getModalQueue,
  modalQueueEnable,
  openInGlobalModal,
  registerGlobalModalComponents,
} from './globalModals'

const Greeting = ({ name, closeModal }: GlobalModalProps & { name: string }) => <Text onPress={closeModal}>{name}</Text>
registerGlobalModalComponents({ Greeting })

let store: ReturnType<typeof startStore>
let warn: jest.SpyInstance

beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation()
  jest.useFakeTimers()
  store = startStore()
})
afterEach(() => {
  jest.useRealTimers()
  warn.mockRestore()
})

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
const shown = () => ['Ada', 'Ben', 'Cleo'].filter(name => screen.queryByText(name))

async function start(...requests: any[]) {
  for (const request of requests) store.dispatch(request)
  render(
    <Provider store={getStore()}>
      <GlobalModalComponent />
    </Provider>,
  )
  await wait(500)
}

test('dialogs open one by one after startup, and a double tap closes only one', async () => {
  await start(...['Ada', 'Ben', 'Cleo'].map(name => openInGlobalModal('Greeting', { name })))
  expect(shown()).toEqual([])

  await act(async () => store.dispatch(modalQueueEnable()))
  await wait(500)
  expect(shown()).toEqual(['Ada'])

  const ada = screen.getByText('Ada')
  fireEvent.press(ada)
  fireEvent.press(ada)
  await wait(3000)
  expect(shown()).toEqual(['Ben'])

  fireEvent.press(screen.getByText('Ben'))
  await wait(3000)
  expect(shown()).toEqual(['Cleo'])
})

test('a dialog without content is skipped', async () => {
  const requests = ['Nobody', 'GlobalModalView', 'Greeting'].map(name => openInGlobalModal(name, { name: 'Ada' }))
  await start(modalQueueEnable(), ...requests)
  expect(shown()).toEqual(['Ada'])
  expect(getModalQueue(store.getState()).queue).toHaveLength(1)
})
