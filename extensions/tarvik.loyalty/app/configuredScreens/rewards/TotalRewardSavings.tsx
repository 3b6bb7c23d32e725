import { useReducedMotion } from '@app/device/reduced-motion'
import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { getFontStyles, Icon, readableOn, Spinner, type Style, Text, TouchableOpacity, View, variable, withAlpha } from '@app/kit'
import { kindOf } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { type ReactNode, useEffect, useState } from 'react'
import { Animated, type LayoutChangeEvent } from 'react-native'
import { convertToSolidColor } from 'tarvik.core-ui/app/pictures/convertColour'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { ext, LOYALTY_QUERY_KEYS } from '../../names'
import { fetchTotalRewardSavingsAmount } from '../../rewards/rewardRequests'
import { t } from '../../texts'

interface TotalRewardSavingsProps extends TreeComponentProps {
  /** Address of a picture that is shown instead of the icon of a gift. */
  icon?: string
  /** The screen that opens when the tile is pressed. Only used if the savings come from receipts. */
  navigationPayload?: { screen?: string; props?: object }
  style?: Style
}

const digitalReceipts = {
  screen: ext('GenericListScreen'),
  props: { configurationKey: 'digital-receipts', dataType: 'DIGITAL_RECEIPTS', uiComponentName: 'DigitalReceiptListItem' },
}

function createStyles(clientStyle: Style = {}) {
  const [featured, text] = [variable('featuredColor'), variable('text')]
  const isLight = readableOn(variable('backgroundColor'), '#000000', '') !== ''
  const base = { ...getFontStyles(text.fontFamily), color: text.color }
  const over = { position: 'absolute' }
  const sized = (fontSize: number) => ({ ...base, fontSize, lineHeight: Math.round(fontSize * 1.25) })
  return {
    tile: {
      backgroundColor: withAlpha(featured, 0.2),
      padding: variable('mediumGutter'),
      paddingTop: variable('smallGutter'),
      borderRadius: 8,
      ...clientStyle.container,
      overflow: 'hidden',
    },
    amount: { ...sized(text.fontSize * 3), ...clientStyle.amountText },
    title: { ...sized(variable('title.fontSize')), color: withAlpha(text.color, 0.5), ...clientStyle.title },
    action: {
      ...sized(text.fontSize * 0.9),
      ...getFontStyles(text.fontFamily, 'bold'),
      color: featured,
      ...clientStyle.actionText,
    },
    spinner: { ...over, left: '10%', padding: variable('mediumGutter'), ...clientStyle.spinner },
    spinnerColor: clientStyle.spinner?.color ?? featured,
    icon: { right: 10, bottom: 0, ...clientStyle.icon, ...over },
    featured,
    cloud: clientStyle.clouds?.backgroundColor ?? convertToSolidColor(withAlpha(featured, 0.3), isLight ? 'white' : 'black'),
  }
}

type Styles = ReturnType<typeof createStyles>

function useSavings(componentMounted: TreeComponentProps['componentMounted']) {
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [LOYALTY_QUERY_KEYS.TOTAL_REWARDS],
    queryFn: fetchTotalRewardSavingsAmount,
    retry: false,
  })
  // Returns the request that this tile has already started, so that the screen waits for it instead of sending another.
  const func = () => refetch({ cancelRefetch: false, throwOnError: true })
  useTreeDependencies(componentMounted, { name: 'fetchTotalAmount', func })
  return { savings: data, isFetching, hasFailed: isError && !data, refetch }
}

export function TotalRewardSavings(props: TotalRewardSavingsProps) {
  const [{ icon, navigationPayload = digitalReceipts, testID }] = useState(props)
  const [styles] = useState(() => createStyles(props.style))
  const { savings, isFetching, hasFailed, refetch } = useSavings(props.componentMounted)
  const [height, setHeight] = useState(0)
  const isFromReceipts = savings?.savings_type === 'RECEIPTS'

  function openReceipts() {
    const { screen, props: params = {} } = navigationPayload
    if (!isFromReceipts || !screen) return
    try {
      NavigationStacks.openAnother(NAV_APP_SCREENS_STACK, markAsFromSettings(params), screen)
    } catch (error) {
      console.log('The receipts could not be opened', kindOf(error))
    }
  }
  if (hasFailed) return <LoadFailure isPart isLoading={isFetching} onRetry={refetch} />
  const amount = formatNumberWithLocale(savings?.total_savings ?? 0, { isCurrencyFormat: true, showDecimalPart: false })
  return (
    <TouchableOpacity
      testID={testID || 'totalRewardSavings'}
      accessibilityRole={isFromReceipts ? 'button' : undefined}
      activeOpacity={isFromReceipts ? 0.8 : 1}
      onPress={openReceipts}
    >
      <View
        testID="CONTAINER"
        style={styles.tile}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)}
      >
        <Clouds height={height} colour={styles.cloud} />
        <Gift icon={icon} styles={styles} size={height * 0.8} />
        <View style={{ justifyContent: 'center' }}>
          <Fading isShown={!isFetching} duration={isFetching ? 300 : 1000}>
            <Text maxFontSizeMultiplier={1} style={styles.amount}>
              {amount}
            </Text>
          </Fading>
          {isFetching && (
            <View style={styles.spinner}>
              <Fading isShown duration={300}>
                <Spinner style={{ color: styles.spinnerColor }} />
              </Fading>
            </View>
          )}
        </View>
        <Text style={styles.title}>{t('totalRewards.totalRewardsTitle')}</Text>
        <Text style={styles.action}>{t('totalRewards.durationText')}</Text>
      </View>
    </TouchableOpacity>
  )
}

const Gift = ({ icon, styles, size }: { icon?: string; styles: Styles; size: number }) => {
  const square = { width: size, height: size }
  return (
    <View style={styles.icon}>
      {icon ? (
        <FastImage accessible={false} source={{ uri: icon }} style={{ ...square, tintColor: styles.featured }} />
      ) : (
        <Icon name="partial-giftbox" style={{ ...square, fontSize: size, color: styles.featured }} />
      )}
    </View>
  )
}

/** Animates a value to `target`, or sets it at once if the customer has turned off motion. */
function useAnimated(target: number, duration: number): Animated.Value {
  const [value] = useState(() => new Animated.Value(0))
  const isStill = useReducedMotion()
  useEffect(() => {
    const animation = Animated.timing(value, { toValue: target, duration: isStill ? 0 : duration, useNativeDriver: true })
    animation.start()
    return () => animation.stop()
  }, [value, target, duration, isStill])
  return value
}

const Fading = ({ isShown, duration, children }: { isShown: boolean; duration: number; children: ReactNode }) => (
  <Animated.View style={{ opacity: useAnimated(isShown ? 1 : 0, duration) }}>{children}</Animated.View>
)

const RISE = 50

/** Two circles behind the texts, which rise when the tile appears. */
function Clouds({ height, colour }: { height: number; colour: string }) {
  const shown = useAnimated(height ? 1 : 0, 1000)
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [RISE, 0] })
  const circle = (size: number, right: number, bottom: number) => ({
    position: 'absolute' as const,
    width: size,
    height: size,
    borderRadius: size / 2,
    right,
    bottom,
    backgroundColor: colour,
    opacity: shown,
    transform: [{ translateY }],
  })
  return (
    <>
      <Animated.View testID="CLOUD_1" style={circle(2 * height, -0.4 * height, -1.1 * height)} />
      <Animated.View testID="CLOUD_2" style={circle(height, height, -0.5 * height)} />
    </>
  )
}
