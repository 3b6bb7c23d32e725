import { type AnyComponent, Icon, readableOn, Text, TouchableOpacity, View, variable } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useMemo, useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions } from 'react-native'
import { SheetFrame } from 'tarvik.core-ui/app/bottomSheet/SheetFrame'
import { t as loyalty } from 'tarvik.loyalty/app/texts'
import { useAutoBrightness } from 'tarvik.vrelmont/app/device/useAutoBrightness'
import { t as shared } from 'tarvik.vrelmont/app/texts'
import { selectCardSettings } from '../state'
import { t } from '../texts'
import { useCardAtTill } from '../useCardAtTill'
import { layOutPanel, useDraggedSheet } from './useDraggedSheet'

interface LoyaltyCardProps {
  CustomerCard: AnyComponent
  isScreenActive: boolean
  /** Receives the function that shows the card. It doesn't hide the card again, because some customers tap the button twice. */
  onRef: (panel: { onCardPress: () => void }) => void
}

// Clips the closed sheet, which lies below the screen. Otherwise, customers could scroll to it in browsers.
const overlay = { ...StyleSheet.absoluteFill, overflow: 'hidden' as const }
/** Browsers' toolbars are less high than this. Keyboards are higher. */
const TOOLBARS = 150
/** Light in every theme, because scanners need a light background. */
const SHEET = '#f7f5ee'
const sheetStyle = {
  position: 'absolute' as const,
  left: 0,
  right: 0,
  backgroundColor: SHEET,
  borderTopLeftRadius: 20,
  borderTopRightRadius: 20,
  boxShadow: '0 0 12px rgba(0, 0, 0, 0.3)',
  // In browsers, one finger drags the sheet, and two zoom the page. On a zoomed page, scanners may only see a part of the code.
  touchAction: 'pinch-zoom',
}
const aboveCard = {
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 20 },
  hint: { flex: 1, marginHorizontal: 10, textAlign: 'center' },
  card: undefined,
}
const besideCard = {
  header: { position: 'absolute', zIndex: 1, top: 16, left: 20, width: 110, alignItems: 'flex-start' },
  hint: { marginTop: 16 },
  card: { marginTop: 10 },
} as const
const closeIcon = () => ({ color: readableOn(SHEET, variable('featuredColor'), '#222222'), fontWeight: 'bold', fontSize: 25 })

/** Shows the customer's card on a sheet that slides over the screen, and makes the screen bright enough for a scanner. */
export function LoyaltyCard({ CustomerCard, isScreenActive, onRef }: LoyaltyCardProps) {
  const window = useWindowDimensions()
  // Ignores small changes of the height: in browsers, it changes whenever a toolbar hides.
  const [size, setSize] = useState(window)
  if (size.width !== window.width || Math.abs(size.height - window.height) > TOOLBARS) setSize(window)
  const geometry = useMemo(() => layOutPanel(size), [size])
  const { card, scale, isLandscape, box } = geometry
  const places = isLandscape ? besideCard : aboveCard
  const { isOpen, top, panHandlers, open, close } = useDraggedSheet(geometry)
  const hasBack = useSelector(selectCardSettings).definition?.back?.enabled
  useAutoBrightness({ autoBrightnessEnabled: isOpen && isScreenActive })
  useCardAtTill(isOpen)

  useEffect(() => onRef({ onCardPress: open }), [onRef, open])

  return (
    <SheetFrame isOpen={isOpen} title={loyalty('loyaltyCardCardSectionTitle')} close={close}>
      <View pointerEvents="box-none" style={overlay}>
        <Animated.View
          testID="loyaltyCard.panel"
          style={[sheetStyle, { height: geometry.closed, transform: [{ translateY: top }] }]}
          {...panHandlers}
        >
          <View style={places.header}>
            <TouchableOpacity
              testID="loyaltyCard.close"
              accessibilityRole="button"
              accessibilityLabel={shared('accessibility.headerCloseButtonLabel')}
              hitSlop={10}
              onPress={close}
            >
              <Icon name="close" style={closeIcon()} />
            </TouchableOpacity>
            {hasBack && <Text style={{ ...places.hint, color: '#222222' }}>{t('tapOnCardToFlipHint')}</Text>}
          </View>
          <View style={{ ...places.card, ...box, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' }}>
            <View style={{ ...card, flexShrink: 0, transform: [{ rotate: isLandscape ? '-90deg' : '0deg' }, { scale }] }}>
              <CustomerCard autoBrightnessEnabled={false} {...card} />
            </View>
          </View>
        </Animated.View>
      </View>
    </SheetFrame>
  )
}
