import type { Camera } from '@app/device/camera'
import { getExtension, useBusy } from '@app/framework'
import { type AnyComponent, bindStyle, Screen, Spinner, View } from '@app/kit'
import { kindOf } from '@app/resources'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { IntroSlider } from 'tarvik.vrelmont/app/slides/IntroSlider'
import focusFrame from '../assets/images/invoice-focus-frame.png'
import { BottomButton } from '../BottomButton'
import { ext } from '../names'
import { selectHideInvoiceFocusFrame } from '../state'
import { errorMessages, errorTitles, t } from '../texts'
import { takenPhoto } from './photoSize'
import { photoSlides, usePhotoSlides } from './photoSlides'

export interface PhotoParams {
  /** Stores the photo in the customer's archive instead of sending it for points. */
  isReceiptArchive?: boolean
  /** The scanned text of a fiscal receipt, if the server also needs a photo of it. */
  rawRksvBon?: string
  /** Whether this screen was opened on top of the tabs, instead of inside a tab. */
  isOpenInNavStack?: boolean
}

/** Takes a photo of a receipt. Used as a screen, and as a part of `ReceiptStartScreen`. */
export const ReceiptPhotoScreen = bindStyle(ext('ScanInvoiceScreen'))<ScreenProps<PhotoParams>>(props => {
  const { isReceiptArchive, rawRksvBon, isOpenInNavStack } = getRouteParams(props)
  const slides = usePhotoSlides(props.navigation, !isReceiptArchive)
  const isFrameHidden = useSelector(selectHideInvoiceFocusFrame)
  const [CameraView] = useState(() => getExtension<{ PhotoCamera?: AnyComponent }>('tarvik.camera')?.PhotoCamera)
  const [isAuthorized, setAuthorized] = useState(false)
  const camera = useRef<Camera>(null)
  const { isBusy, run } = useBusy()

  async function takePicture() {
    if (!camera.current) return console.warn('There is no camera to take a picture with')
    try {
      // The file name shows the photo's type. In browsers, the address doesn't.
      const data = { ...(await camera.current.takePicture(takenPhoto())), fileName: 'receipt.jpg' }
      navigateTo(ext('InvoiceSubmitScreen'), { data, rawRksvBon, isReceiptArchive, isOpenInNavStack })
    } catch (error) {
      console.warn('The picture could not be taken', kindOf(error))
      alertError('UNEXPECTED_ERROR', { errorTitles, errorMessages })
    }
  }

  if (slides.areShown === undefined) {
    return (
      <Screen>
        <Spinner styleName="xl-gutter-top" />
      </Screen>
    )
  }
  if (slides.areShown) return <IntroSlider slides={photoSlides()} closeOnboarding={slides.close} />
  return (
    <Screen testID="screen.scanInvoice">
      {CameraView && (
        <CameraView cameraProps={{ style: props.style.cameraView }} onAuthorizationChanged={setAuthorized} onRef={camera} />
      )}
      {isAuthorized && (
        <View pointerEvents="box-none" style={props.style.cameraView}>
          <View pointerEvents="none" style={{ flex: 1, paddingVertical: 10, paddingHorizontal: 16 }}>
            {!isFrameHidden && <FastImage source={focusFrame} style={frame} />}
          </View>
          <BottomButton
            testID="receipt.takePicture"
            iconName="take-receipt-photo"
            defaultIcon="take-a-photo"
            loading={isBusy}
            onPress={() => run(takePicture)}
          >
            {t('invoiceScanButtonText')}
          </BottomButton>
        </View>
      )}
    </Screen>
  )
})

const frame = { flex: 1, width: '100%', resizeMode: 'contain', tintColor: 'white' }

export default ReceiptPhotoScreen
