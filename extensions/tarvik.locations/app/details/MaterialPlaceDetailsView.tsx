import { Pressable } from '@app/device/double-tap'
import { platform } from '@app/device/platform'
import { isMotionReduced } from '@app/device/reduced-motion'
import { useOnce } from '@app/framework'
import { Divider, ScrollView, Text, TouchableOpacity, View, variable } from '@app/kit'
import { useEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions } from 'react-native'
import { SheetFrame } from 'tarvik.core-ui/app/bottomSheet/SheetFrame'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { useBackToClose } from 'tarvik.core-ui/app/useBackToClose'
import { openPhoneLink } from 'tarvik.vrelmont/app/links/openScreen'
import { weekLines } from '../openingHours'
import type { Place } from '../places'
import { BusinessStatus } from '../rows/placeParts'
import { t } from '../texts'
import { hasWay, openMapLink } from './openMapLink'

interface MaterialPlaceDetailsViewProps {
  place?: Place
  /** In a list, closing the sheet hides it completely. On a map, its upper part stays visible. */
  showInList?: boolean
  onClose?: () => void
}

const DURATION = 300
const OUT_OF_SIGHT = 800
/** Visible height of a closed sheet on the map. */
const PEEK = 108
const LARGEST_FONT = 28
const faded = { opacity: 0.7 }

/** Returns a font size at which the name fits on one line. Android doesn't shrink it automatically. */
export function calculateFontSize(name: string, windowWidth: number): number {
  if (platform.os === 'ios' || !name) return LARGEST_FONT
  return Math.min(LARGEST_FONT, (windowWidth - 34 - 30 - 10) / (name.length * 0.55))
}

function useSheet(showInList: boolean, onClose?: () => void) {
  const { height } = useWindowDimensions()
  const maxHeight = Math.max(height - 200, 180)
  const [translateY] = useState(() => new Animated.Value(OUT_OF_SIGHT))
  const [overlayOpacity] = useState(() => new Animated.Value(0))
  const [isContentShown, setContentShown] = useState(showInList)
  const peekOffset = useRef(0)
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined)
  const latestOnClose = useRef(onClose)
  latestOnClose.current = onClose

  function move(isShown: boolean) {
    // With `isInteraction: false`, the list behind the sheet continues to load during the animation.
    const options = { duration: isMotionReduced() ? 0 : DURATION, useNativeDriver: true, isInteraction: !showInList }
    const hidden = showInList ? maxHeight + 5 : peekOffset.current
    Animated.parallel([
      Animated.timing(translateY, { ...options, toValue: isShown ? 0 : hidden }),
      Animated.timing(overlayOpacity, { ...options, toValue: isShown && showInList ? 0.3 : 0 }),
    ]).start()
  }
  useOnce(() => {
    if (showInList) move(true)
  })
  useEffect(() => () => clearTimeout(closing.current), [])

  function toggleContent() {
    move(!isContentShown)
    if (isContentShown)
      closing.current ??= setTimeout(() => {
        closing.current = undefined
        latestOnClose.current?.()
      }, DURATION)
    setContentShown(!isContentShown)
  }
  function onLayout(sheetHeight: number) {
    if (showInList) return
    peekOffset.current = Math.max(0, sheetHeight - PEEK)
    if (!isContentShown) translateY.setValue(peekOffset.current)
  }
  return { maxHeight, translateY, overlayOpacity, isContentShown, toggleContent, onLayout }
}

const Fact = ({ icon, caption, value, onPress }: { icon: string; caption: string; value: string; onPress?: () => void }) => (
  <View styleName="horizontal v-center md-gutter">
    <VrelIcon iconName={icon} defaultIcon={icon} color={variable('text.color')} />
    <View styleName="md-gutter-left" style={{ flex: 1 }}>
      <Text>{caption}</Text>
      <Text accessibilityRole={onPress && value ? 'link' : undefined} onPress={value ? onPress : undefined} style={faded}>
        {value}
      </Text>
    </View>
  </View>
)

/** Shows a place on a sheet: address, opening hours, phone number and directions. */
export function MaterialPlaceDetailsView({ place, showInList = false, onClose }: MaterialPlaceDetailsViewProps) {
  const sheet = useSheet(showInList, onClose)
  useBackToClose(sheet.isContentShown && !showInList, sheet.toggleContent)
  const { width } = useWindowDimensions()
  if (!place) return null
  const { name = '', address, opening_hours: hours, phone_number: phone = '' } = place
  const week = weekLines(hours ?? {}, new Date()).map(({ text }) => text)
  const times = [...week, hours?.text].filter(Boolean).join('\n')
  const arrow = sheet.isContentShown ? 'down-arrow' : 'up-arrow'
  const content = (
    <>
      {showInList && (
        <Animated.View style={[StyleSheet.absoluteFill, styles.overlay, { opacity: sheet.overlayOpacity }]}>
          <Pressable
            testID="placeDetailsView.overlay"
            aria-hidden
            tabIndex={-1}
            style={{ flex: 1 }}
            onPress={sheet.toggleContent}
          />
        </Animated.View>
      )}
      <Animated.View
        onLayout={({ nativeEvent }) => sheet.onLayout(nativeEvent.layout.height)}
        style={[
          styles.sheet,
          {
            backgroundColor: variable('modalBackgroundColor'),
            maxHeight: sheet.maxHeight,
            transform: [{ translateY: sheet.translateY }],
          },
        ]}
      >
        <TouchableOpacity
          testID="placeDetailsView"
          accessibilityRole="button"
          accessibilityState={{ expanded: sheet.isContentShown }}
          onPress={sheet.toggleContent}
        >
          <View styleName="horizontal v-center md-gutter">
            <View style={{ flex: 1 }}>
              <Text
                numberOfLines={1}
                adjustsFontSizeToFit
                styleName="bold-font"
                style={{ fontSize: calculateFontSize(name, width), lineHeight: 34 }}
              >
                {name}
              </Text>
              <BusinessStatus place={place} />
              <Text style={faded}>{address?.street}</Text>
              <Text style={faded}>{[address?.city_code, address?.city].filter(Boolean).join(' ')}</Text>
            </View>
            <VrelIcon iconName={arrow} defaultIcon={arrow} color={variable('featuredColor')} height={34} />
          </View>
        </TouchableOpacity>
        <ScrollView style={{ flexGrow: 0 }}>
          {hasWay(place) && (
            <VrelButton
              testID="placeDetailsView.route"
              fullWidth
              viewStyle={{ paddingHorizontal: 15, marginBottom: 15 }}
              onPress={() => openMapLink(place)}
            >
              <Text>{t('materialPlaceDetailsView.openMapButtonText')}</Text>
            </VrelButton>
          )}
          <Divider styleName="line" />
          <Fact icon="events" caption={t('materialPlaceDetailsView.openingTimesCaption')} value={times} />
          <Divider styleName="line" />
          <Fact
            icon="call"
            caption={t('materialPlaceDetailsView.phoneNumberCaption')}
            value={phone}
            onPress={() => void openPhoneLink(phone)}
          />
        </ScrollView>
      </Animated.View>
    </>
  )
  if (!showInList) return content
  return (
    // VoiceOver only skips what is directly beside a modal view. So this one needs the prop, too, to hide the list.
    <View pointerEvents="box-none" accessibilityViewIsModal={sheet.isContentShown} style={styles.frame}>
      <SheetFrame isOpen={sheet.isContentShown} title={name} close={sheet.toggleContent}>
        {content}
      </SheetFrame>
    </View>
  )
}

const styles = StyleSheet.create({
  // Android draws raised views, such as the search field, above all others. So the frame is raised, too.
  frame: { ...StyleSheet.absoluteFill, zIndex: 99, elevation: 12 },
  overlay: { backgroundColor: 'black' },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 99,
    shadowColor: 'black',
    shadowOpacity: 0.2,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: -3 },
    elevation: 12,
  },
})
