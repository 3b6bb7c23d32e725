import { Button, bindStyle, Text } from '@app/kit'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useDispatch } from 'brivola.redux/app/state'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { modalQueueAdd } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { ext } from '../names'
import { t } from '../texts'

interface MapNavigationBarItemProps {
  /** Its settings are those of the list and the map. */
  shortcut: Shortcut
  styleName?: string
  style?: any
}

const noMargins = { margin: 0, marginBottom: 3 }

/** A header's button that opens the client's places above any screen. */
export const MapNavigationBarItem = bindStyle(ext('MapNavigationBarItem'))((props: MapNavigationBarItemProps) => {
  const { shortcut, styleName = 'tight', style } = props
  const dispatch = useDispatch()
  const open = () =>
    dispatch(
      modalQueueAdd({
        componentName: 'MapNavigationBarListView',
        componentProps: { shortcut, style },
        modalProps: {
          propagateSwipe: true,
          animationIn: 'slideInUp',
          animationOut: 'slideOutDown',
          navBarTitle: t('mapNavigationBarItem.navBarTitle'),
        },
      }),
    )
  const label = t('navigationBarItem.label')
  return (
    <Button
      testID="locations.openMap"
      styleName={`clear ${styleName}`}
      hitSlop={12}
      accessibilityLabel={label}
      style={{ flexDirection: 'column', justifyContent: 'center', height: '100%' }}
      onPress={open}
    >
      <VrelIcon iconName="map_navbar" defaultIcon="pin" style={{ iconStyle: noMargins, imageIconStyle: noMargins }} />
      <Text allowFontScaling={false} style={style.navButtonText}>
        {label}
      </Text>
    </Button>
  )
})
