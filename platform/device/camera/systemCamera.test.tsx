import { render } from '@testing-library/react-native'
import { CameraView } from 'expo-camera'
import { SystemCameraView } from './SystemCameraView'

jest.mock('expo-camera', () => ({ CameraView: () => null }))

test.each([
  ['Android, which also reports a shortened text', { data: '+436601000000', raw: 'tel:+436601000000' }],
  ['iPhones', { data: 'tel:+436601000000' }],
])('a scanned code has its full text on %s', (_, scanned) => {
  const onCode = jest.fn()
  const { UNSAFE_getByType } = render(<SystemCameraView active onCode={onCode} />)
  UNSAFE_getByType(CameraView).props.onBarcodeScanned(scanned)
  expect(onCode).toHaveBeenCalledWith('tel:+436601000000')
})
