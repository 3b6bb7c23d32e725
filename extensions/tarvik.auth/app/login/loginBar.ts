import { getExtensionSettings, selectClientName } from '@app/settings/selectors'
import { pictureBar } from 'brivola.navigation/app/header/headerStyles'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'

/** Returns the options for the login's header: the client's picture and, for screen readers, the client's name. */
export function useLoginBar() {
  const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
  const title = useSelector(selectClientName)
  return useMemo(() => ({ ...pictureBar(settings), title }), [settings, title])
}
