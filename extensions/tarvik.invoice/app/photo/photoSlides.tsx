import { storage } from '@app/device/storage'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useEffect, useLayoutEffect, useState } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import first from '../assets/images/invoice-tutorial-01.png'
import second from '../assets/images/invoice-tutorial-02.png'
import third from '../assets/images/invoice-tutorial-03.png'
import { t } from '../texts'

const SHOWN_KEY = 'invoiceOnboardingShown'

/** Slides that explain how to photograph a receipt. */
export const photoSlides = () =>
  ([1, 2, 3] as const).map(number => ({
    key: `step${number}`,
    title: t(`scanInvoiceScreen.onboardingSlide${number}Title`),
    text: t(`scanInvoiceScreen.onboardingSlide${number}Text`),
    image: [first, second, third][number - 1],
  }))

/**
 * Returns true once, when the customer opens the screen for the first time. Later calls return false, even if the app was closed
 * during the slides.
 */
async function isFirstVisit(): Promise<boolean> {
  try {
    if (await storage.getItem(SHOWN_KEY)) return false
    await storage.setItem(SHOWN_KEY, '1')
    return true
  } catch {
    return false
  }
}

/**
 * Shows the slides on the customer's first visit, and whenever they press the slides' button in the header. `areShown` is
 * undefined until the app knows whether this is the first visit.
 */
export function usePhotoSlides(navigation: ScreenProps['navigation'], isWanted: boolean) {
  const [areShown, setShown] = useState<boolean | undefined>(isWanted ? undefined : false)
  useEffect(() => {
    if (isWanted) void isFirstVisit().then(setShown)
  }, [isWanted])
  useLayoutEffect(() => {
    if (!isWanted) return
    const action = { handler: () => setShown(current => !current) }
    navigation.setOptions({
      headerRight: () => (
        <GenericNavigationBarItem
          nodeName="IconNode"
          iconName="about"
          iconRestProps={{ defaultIcon: 'about' }}
          accessibilityLabel={t('accessibility.explanation')}
          testID="receipt.explanation"
          action={action}
        />
      ),
    })
  }, [navigation, isWanted])
  return { areShown, close: () => setShown(false) }
}
