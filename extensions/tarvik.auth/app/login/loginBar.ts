import { getExtensionSettings, selectClientName } from '@app/settings/selectors'
import { pictureBar } from 'brivola.navigation/app/header/headerStyles'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'

/**
 * Returns the options for the header above the login. It shows the client's picture, even if all other headers show titles. Screen
 * readers say the client's name instead. The picture is the setting `backgroundImage` of `brivola.navigation`.
 */
export function useLoginBar() {
  const settings = useSelector(state => getExtensionSettings(state, 'brivola.navigation'))
  const title = useSelector(selectClientName)
  return useMemo(() => ({ ...pictureBar(settings), title }), [settings, title])
}
