import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useLayoutEffect, useRef } from 'react'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { t } from '../texts'

/** Shows "Save" in the header of a form. */
export function useSaveItem(navigation: ScreenProps['navigation'] | undefined, isShown: boolean, save: () => void) {
  const latest = useRef(save)
  latest.current = save
  useLayoutEffect(() => {
    const action = { handler: () => latest.current() }
    const draw = () => <GenericNavigationBarItem nodeName="TextNode" text={t('profileSaveNavbarText')} action={action} />
    navigation?.setOptions({ headerRight: isShown ? draw : () => null })
  }, [navigation, isShown])
}
