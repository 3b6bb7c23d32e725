import { Screen } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useHiddenHeader } from 'brivola.navigation/app/header/useHiddenHeader'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { IntroSlider } from 'tarvik.vrelmont/app/slides/IntroSlider'
import { handleModalScreens, rememberOnboarding } from '../gates/modalScreens'

/** Introduces the app to new customers. Shown once, before the app opens. */
export default function OnboardScreen({ navigation }: ScreenProps) {
  useHiddenHeader(navigation)
  const slides = useSelector(state => getVrelSettings(state, 'application')?.onboarding_slides) ?? []
  const isOnePage = useSelector(state => getVrelSettings(state, 'auth')?.one_screen_onboarding_slides)
  const close = async () => {
    await rememberOnboarding()
    handleModalScreens(true)
  }
  return (
    <Screen testID="screen.onboarding">
      <IntroSlider slides={slides} hasOneScreenInfo={isOnePage} closeOnboarding={close} />
    </Screen>
  )
}
