import { bindStyle } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { ModalButton } from 'tarvik.vrelmont/app/navigation/ModalButton'
import { ext } from '../names'
import { t } from '../texts'

interface MapNavigationBarItemProps {
  /** The list and the map of places use this shortcut's settings. */
  shortcut: Shortcut
  styleName?: string
}

/** A button for headers that opens the client's places on top of any screen. */
export const MapNavigationBarItem = bindStyle(ext('MapNavigationBarItem'))<MapNavigationBarItemProps>(props => {
  const { shortcut, styleName, style } = props
  const modal = {
    componentName: 'MapNavigationBarListView',
    componentProps: { shortcut, style },
    modalProps: {
      animation: 'slide',
      navBarTitle: t('mapNavigationBarItem.navBarTitle'),
    },
  }
  return (
    <ModalButton
      testID="locations.openMap"
      label={t('navigationBarItem.label')}
      iconName="map_navbar"
      defaultIcon="pin"
      {...{ modal, styleName, style }}
    />
  )
})
