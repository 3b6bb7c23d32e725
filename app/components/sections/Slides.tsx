import { View } from '@app/kit'
import { FeatureSlider } from 'tarvik.loyalty/app/configuredScreens/features/FeatureSlider'
import { VrelIntroSlider } from 'tarvik.vrelmont/app/slides/VrelIntroSlider'
import { useText } from '../texts'
import { FullScreen } from './FullScreen'
import { picture } from './picture'

function useSlides() {
  const text = useText()
  return [
    {
      key: 'collect',
      image: picture('bag-ring.jpg').uri,
      title: text('Sterne sammeln', 'Collect stars'),
      text: text('Bei jedem Einkauf scannst du deinen Beleg.', 'Scan your receipt with every purchase.'),
    },
    {
      key: 'redeem',
      image: picture('bag-mitte.jpg').uri,
      title: text('Prämien einlösen', 'Redeem rewards'),
      subtitle: text('Ab 50 Sternen', 'From 50 stars'),
      text: text('In jeder Filiale, so oft du möchtest.', 'In every café, as often as you like.'),
    },
    {
      key: 'friends',
      background_image: picture('background.jpg').uri,
      title: text('Freunde einladen', 'Invite friends'),
      text: text('Ihr bekommt beide zehn Sterne.', 'Both of you get ten stars.'),
    },
  ]
}

/** Slides that introduce customers to the app or to a feature. */
export function Slides() {
  const text = useText()
  const slides = useSlides()
  return (
    <View style={{ gap: 15 }}>
      <View style={{ marginHorizontal: -15 }}>
        <FeatureSlider />
      </View>
      <FullScreen testID="components.intro" label={text('Erste Schritte', 'First steps')}>
        {close => <VrelIntroSlider slides={slides} closeOnboarding={close} />}
      </FullScreen>
      <FullScreen testID="components.introOnePage" label={text('Auf einer Seite', 'On one page')}>
        {close => <VrelIntroSlider slides={slides.slice(0, 2)} closeOnboarding={close} hasOneScreenInfo />}
      </FullScreen>
    </View>
  )
}
