import { backButton } from '@app/device/back-button'
import { Icon, Text, TouchableOpacity, View } from '@app/kit'
import { isTabBarNavigation } from 'brivola.navigation/app/state'
import { useSelector } from 'brivola.redux/app/state'
import { useThemeVariables } from 'brivola.theme/app/useThemeVariables'
import { type ReactNode, useEffect, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { t } from '../texts'

/** Colours of the round button. They are the same for all clients. */
export const vrelmontColors = { backgroundColor: '#606060', tintColor: 'white' }

/** Distance from the bottom, in px: the height of the tab bar and a small gap. */
const ABOVE_TAB_BAR = 63

function useDistanceToEdge() {
  const { bottom } = useSafeAreaInsets()
  const offset = useSelector(isTabBarNavigation) ? ABOVE_TAB_BAR : 0
  return { horizontal: 10, vertical: bottom + offset }
}

/** Returns the colours of the actions in the opened list. They are those of the client's buttons. */
export function useActionColors() {
  const { primaryButtonBackgroundColor, primaryButtonText } = useThemeVariables()
  return { color: primaryButtonBackgroundColor as string, tintColor: primaryButtonText?.color as string }
}

export interface FloatingAction {
  /** Identifies the action when `onPressItem` is called. */
  name: string
  text: string
  /** Position in the list of actions, starting with 1. */
  position: number
  icon: ReactNode
  color: string
  tintColor: string
}

interface FloatingActionsProps {
  actions: FloatingAction[]
  /** Icon of the round button while the list is closed. */
  icon: ReactNode
  onPressItem: (name: string) => void
}

const ActionButton = ({ action, onPress }: { action: FloatingAction; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.action} testID={`fab.${action.name}`}>
    <View styleName="paper" style={styles.label}>
      <Text>{action.text}</Text>
    </View>
    <View style={{ ...styles.actionIcon, backgroundColor: action.color }}>{action.icon}</View>
  </TouchableOpacity>
)

/** A round button that opens a list of actions. */
export function FloatingActions({ actions, icon, onPressItem }: FloatingActionsProps) {
  const [isOpen, setIsOpen] = useState(false)
  const { horizontal, vertical } = useDistanceToEdge()
  useEffect(() => {
    if (!isOpen) return undefined
    return backButton.on(() => {
      setIsOpen(false)
      return true
    })
  }, [isOpen])

  const choose = (name: string) => {
    setIsOpen(false)
    onPressItem(name)
  }
  return (
    <View pointerEvents="box-none" styleName="fill-parent">
      {isOpen ? (
        <TouchableOpacity
          activeOpacity={1}
          focusable={false}
          onPress={() => setIsOpen(false)}
          styleName="fill-parent"
          style={styles.veil}
          testID="fab.veil"
        />
      ) : null}
      <View pointerEvents="box-none" style={{ ...styles.buttons, right: horizontal, bottom: vertical }}>
        {isOpen
          ? [...actions]
              .sort((a, b) => a.position - b.position)
              .map(action => <ActionButton key={action.name} action={action} onPress={() => choose(action.name)} />)
          : null}
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('dashboardFab.menu')}
          accessibilityState={{ expanded: isOpen }}
          onPress={() => setIsOpen(!isOpen)}
          style={styles.mainButton}
          testID="fab"
        >
          {isOpen ? <Icon name="add" width={30} height={30} color={vrelmontColors.tintColor} style={styles.cross} /> : icon}
        </TouchableOpacity>
      </View>
    </View>
  )
}

const shadow = { shadowColor: '#000', shadowOpacity: 0.35, shadowOffset: { width: 0, height: 2 }, shadowRadius: 5, elevation: 5 }
const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = {
  veil: { backgroundColor: 'rgba(0, 0, 0, 0.55)' },
  buttons: { position: 'absolute', alignItems: 'flex-end', gap: 12 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingRight: 8 },
  label: { ...shadow, paddingHorizontal: 10, paddingVertical: 6, borderRadius: 4 },
  actionIcon: { ...shadow, ...centred, width: 40, height: 40, borderRadius: 20 },
  mainButton: { ...shadow, ...centred, width: 56, height: 56, borderRadius: 28, backgroundColor: vrelmontColors.backgroundColor },
  cross: { transform: [{ rotate: '45deg' }] },
}
