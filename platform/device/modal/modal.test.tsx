import { Modal, WindowTurns } from '@app/device/modal'
import { act, render, screen } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Text } from 'react-native'

beforeEach(() => {
  dev.reset()
  jest.useFakeTimers()
})

/** Renders the open modals, by name. */
const App = ({ open }: { open: Record<string, ReactNode> }) =>
  Object.entries(open).map(([name, inside]) => (
    <Modal key={name} transparent visible={inside !== 'hidden'}>
      <Text>{name}</Text>
      {inside !== 'hidden' && inside}
    </Modal>
  ))
const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children)
const wrapper = WindowTurns
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))

test('on iPhones, a modal waits until the previous one has disappeared, however it was closed', () => {
  render(<App open={{ voucher: null, congratulation: null, rating: null }} />, { wrapper })
  expect(shown()).toEqual(['voucher'])
  screen.rerender(<App open={{ voucher: 'hidden', congratulation: null, rating: null }} />)
  wait(500)
  expect(shown()).toEqual([])
  wait(100)
  expect(shown()).toEqual(['congratulation'])
  screen.rerender(<App open={{ rating: null }} />)
  wait(600)
  expect(shown()).toEqual(['rating'])
})

test("a modal that is closed while waiting doesn't block others", () => {
  render(<App open={{ voucher: null, congratulation: null, rating: null }} />, { wrapper })
  screen.rerender(<App open={{ voucher: null, rating: null }} />)
  screen.rerender(<App open={{ rating: null }} />)
  wait(600)
  expect(shown()).toEqual(['rating'])
})

test('a modal inside another one opens at once, and so does any modal on other devices', () => {
  render(<App open={{ form: <App open={{ countries: null }} /> }} />, { wrapper })
  expect(shown()).toEqual(['form', 'countries'])
  screen.unmount()
  globalThis.devDevice = { platform: { os: 'android' } }
  render(<App open={{ voucher: null, congratulation: null }} />, { wrapper })
  expect(shown()).toEqual(['voucher', 'congratulation'])
})
