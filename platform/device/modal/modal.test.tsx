import { Modal, ModalQueueProvider } from '@app/device/modal'
import { handleTouch, openSystemSheet } from '@app/device/modal/systemSheet'
import { NavigationContext } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react-native'
import type { ContextType, ReactNode } from 'react'
import { Text } from 'react-native'

beforeEach(() => {
  dev.reset()
  jest.useFakeTimers()
})

/** Renders a modal for each name in `open`. The value is the modal's content, or "hidden" if the modal is closed. */
const App = ({ open }: { open: Record<string, ReactNode> }) =>
  Object.entries(open).map(([name, inside]) => (
    <Modal key={name} transparent visible={inside !== 'hidden'}>
      <Text>{name}</Text>
      {inside !== 'hidden' && inside}
    </Modal>
  ))
const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children)
const wrapper = ModalQueueProvider
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))

test('on iPhones, a modal waits until the previous one has disappeared', () => {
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

test("a modal that is closed before it could open doesn't block the next one", () => {
  render(<App open={{ voucher: null, congratulation: null, rating: null }} />, { wrapper })
  screen.rerender(<App open={{ voucher: null, rating: null }} />)
  screen.rerender(<App open={{ rating: null }} />)
  wait(600)
  expect(shown()).toEqual(['rating'])
})

test('two modals can be open together on Android, or if one contains the other', () => {
  render(<App open={{ form: <App open={{ countries: null }} /> }} />, { wrapper })
  expect(shown()).toEqual(['form', 'countries'])
  screen.unmount()
  globalThis.devDevice = { platform: { os: 'android' } }
  render(<App open={{ voucher: null, congratulation: null }} />, { wrapper })
  expect(shown()).toEqual(['voucher', 'congratulation'])
})

describe('if another screen covers the screen of a modal', () => {
  const Screen = ({ isInFront, children }: { isInFront: boolean; children: ReactNode }) => {
    const navigation = { isFocused: () => isInFront, addListener: () => () => undefined }
    return (
      <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>{children}</NavigationContext>
    )
  }
  /** Covers the screen, and returns the texts of the modals that remain. */
  const cover = (modals: ReactNode) => {
    render(<Screen isInFront>{modals}</Screen>, { wrapper })
    screen.rerender(<Screen isInFront={false}>{modals}</Screen>)
    return shown()
  }

  test('the modal is hidden until the customer comes back', () => {
    const codes = <App open={{ codes: null }} />
    expect(cover(codes)).toEqual([])
    screen.rerender(<Screen isInFront>{codes}</Screen>)
    wait(600)
    expect(shown()).toEqual(['codes'])
  })

  test("an iPhone doesn't close a modal together with the one on top of it", () => {
    expect(cover(<App open={{ codes: <App open={{ picture: null }} /> }} />)).toEqual(['codes'])
  })
})

describe("the iPhone's own sheets", () => {
  /** Opens a sheet, and returns a function that closes it. */
  const openSheet = async () => {
    let close = () => {}
    const show = jest.fn(() => new Promise<void>(resolve => (close = resolve)))
    void openSystemSheet(show)
    await act(async () => {})
    return { show, close: () => act(async () => close()) }
  }

  test("a modal only opens when the system's sheet has disappeared", async () => {
    render(<App open={{}} />, { wrapper })
    const sheet = await openSheet()
    screen.rerender(<App open={{ congratulation: null }} />)
    wait(5000)
    expect(shown()).toEqual([])
    await sheet.close()
    wait(500)
    expect(shown()).toEqual([])
    wait(100)
    expect(shown()).toEqual(['congratulation'])
  })

  test('a waiting modal opens after a touch if the sheet seems to stay open', async () => {
    render(<App open={{}} />, { wrapper })
    await openSheet()
    screen.rerender(<App open={{ congratulation: null }} />)
    // A touch after 300 ms may belong to a double tap. It doesn't prove that the sheet has closed.
    wait(300)
    handleTouch()
    wait(5000)
    expect(shown()).toEqual([])
    handleTouch()
    wait(600)
    expect(shown()).toEqual(['congratulation'])
  })

  test('a sheet that is due in the background opens when the customer returns', async () => {
    render(<App open={{}} />, { wrapper })
    dev.appState.set('background')
    const { show, close } = await openSheet()
    expect(show).not.toHaveBeenCalled()
    await act(async () => dev.appState.set('active'))
    expect(show).toHaveBeenCalledTimes(1)
    await close()
  })

  test('a sheet waits until a closing modal has disappeared', async () => {
    render(<App open={{ friends: null }} />, { wrapper })
    const above = await openSheet()
    expect(above.show).toHaveBeenCalled()
    await above.close()
    wait(600)
    screen.rerender(<App open={{}} />)
    const next = await openSheet()
    expect(next.show).not.toHaveBeenCalled()
    wait(600)
    await act(async () => {})
    expect(next.show).toHaveBeenCalled()
    await next.close()
  })
})
