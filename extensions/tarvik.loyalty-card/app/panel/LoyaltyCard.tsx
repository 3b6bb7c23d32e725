import { type AnyComponent, Icon, ScrollView, Text, TouchableOpacity, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useRef, useState } from 'react'
import { Animated, Dimensions, StyleSheet, useWindowDimensions } from 'react-native'
import { SheetFrame } from 'tarvik.core-ui/app/bottomSheet/SheetFrame'
import { useAutoBrightness } from 'tarvik.vrelmont/app/device/useAutoBrightness'
import { t as shared } from 'tarvik.vrelmont/app/texts'
import { selectCardSettings } from '../state'
import { t } from '../texts'
import { layOutPanel, useDraggedSheet } from './useDraggedSheet'

interface LoyaltyCardProps {
  /** The card to draw. */
  CustomerCard: AnyComponent
  isScreenActive: boolean
  /** The owner shows and hides the card through this. */
  onRef: (panel: { onCardPress: () => void }) => void
}

// The closed sheet lies below the screen, where the browser would let the page scroll to it.
const overlay = { ...StyleSheet.absoluteFill, zIndex: 999, overflow: 'hidden' as const }
const sheetStyle = {
  position: 'absolute' as const,
  left: 0,
  right: 0,
  backgroundColor: '#f7f5ee',
  borderTopLeftRadius: 20,
  borderTopRightRadius: 20,
  boxShadow: '0 0 12px rgba(0, 0, 0, 0.3)',
}
const header = { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 20 }
// The sheet is light in every theme.
const closeIcon = { color: '#4E6B30', fontWeight: 'bold', fontSize: 25 }

/** A phone's browser can be turned: the sheet is laid out anew then. Its height alone changes with each bar that goes. */
export const LoyaltyCard = (props: LoyaltyCardProps) => <Panel key={useWindowDimensions().width} {...props} />

/** The customer's card on a sheet that slides over the screen, bright enough for a scanner. */
function Panel({ CustomerCard, isScreenActive, onRef }: LoyaltyCardProps) {
  const [geometry] = useState(() => layOutPanel(Dimensions.get('window')))
  const { isOpen, top, panHandlers, toggle } = useDraggedSheet(geometry)
  const hasBack = useSelector(selectCardSettings).definition?.back?.enabled
  useAutoBrightness({ autoBrightnessEnabled: isOpen && isScreenActive })

  const latestToggle = useRef(toggle)
  latestToggle.current = toggle
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once
  useEffect(() => onRef({ onCardPress: () => latestToggle.current() }), [])

  return (
    <SheetFrame isOpen={isOpen} close={toggle}>
      <View pointerEvents="box-none" style={overlay}>
        <Animated.View
          testID="loyaltyCard.panel"
          style={[sheetStyle, { height: geometry.closed, transform: [{ translateY: top }] }]}
          {...panHandlers}
        >
          <View style={header}>
            <TouchableOpacity
              testID="loyaltyCard.close"
              accessibilityRole="button"
              accessibilityLabel={shared('accessibility.headerCloseButtonLabel')}
              hitSlop={10}
              onPress={toggle}
            >
              <Icon name="close" style={closeIcon} />
            </TouchableOpacity>
            {hasBack && (
              <Text styleName="h-center" style={{ flex: 1, marginHorizontal: 10, color: '#222222' }}>
                {t('tapOnCardToFlipHint')}
              </Text>
            )}
          </View>
          <ScrollView
            scrollEnabled={geometry.height > geometry.room}
            style={{ maxHeight: geometry.room }}
            contentContainerStyle={{ height: geometry.height }}
          >
            <View styleName="h-center" style={{ transform: [{ scale: geometry.scale }], transformOrigin: 'top' }}>
              <CustomerCard autoBrightnessEnabled={false} {...geometry.card} />
            </View>
          </ScrollView>
        </Animated.View>
      </View>
    </SheetFrame>
  )
}
