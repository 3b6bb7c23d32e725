import { dev } from '@app/device/dev'
import { act } from '@testing-library/react-native'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { openedWith, showScreen } from 'tarvik.auth/test/showScreen'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import StampPassScanScreen from './StampPassScanScreen'

test('beside a link to the app, the scanner finds the coupon for a stamp', async () => {
  jest.useFakeTimers()
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation()
  serve({ '/redeem/STAMP1/': answerWith(200, { success: true }) })
  let read = (_: { data: string }) => {}
  const QRCodeScanner = ({ onQRCodeScanned }: { onQRCodeScanned: typeof read }) => {
    read = onQRCodeScanned
    return null
  }
  showScreen(<StampPassScanScreen {...openedWith({})} />, { 'tarvik.loyalty': { reducer }, 'tarvik.camera': { QRCodeScanner } })
  loadTexts()
  await act(async () => {
    read({ data: 'https://dorva.example/get-the-app' })
    read({ data: 'https://dorva.example/app/stamps/vienna/STAMP1/' })
    await jest.advanceTimersByTimeAsync(3000)
  })
  expect(dev.alert.shown?.title).toBe('Coupon redeemed')
})
