import { getExtensionSettings, selectClientName } from '@app/settings/selectors'
import { pictureBar } from 'brivola.navigation/app/header/headerStyles'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useLayoutEffect, useMemo } from 'react'

/** Returns the options for the login's header: the client's picture and, for screen readers, the client's name. */
export function useLoginBar() {
  const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
  const title = useSelector(selectClientName)
  return useMemo(() => ({ ...pictureBar(settings), title }), [settings, title])
}

/** Shows the login's header on a screen. */
export function useLoginHeader(navigation: ScreenProps['navigation']) {
  const loginBar = useLoginBar()
  useLayoutEffect(() => navigation.setOptions(loginBar), [navigation, loginBar])
}
