import { ageOf, DAY_MS } from '@app/device/clock'
import type { TreeComponentProps } from '@app/framework'
import { memoWithTexts, useTreeDependencies } from '@app/framework'
import { bindStyle, View } from '@app/kit'
import { neverInverted } from '@app/kit/codes'
import { type Dispatch, isValid, statusOf } from '@app/resources'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { Dimensions, type LayoutChangeEvent } from 'react-native'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { CustomerFailure, isProfileMissing } from 'tarvik.loyalty/app/points/CustomerFailure'
import { lookForCardNumber } from 'tarvik.loyalty/app/state/performReload'
import { useAutoBrightness } from 'tarvik.vrelmont/app/device/useAutoBrightness'
import { MissingCustomerId } from '../card/CardFailure'
import type { CardSettings } from '../card/cardDefinition'
import { getFaceImage, hasElement, lacksNumber } from '../card/cardDefinition'
import { ext } from '../names'
import { fetchLoyaltyCard, selectCardSettings, selectLoyaltyCard } from '../state'
import { useCardAtTill } from '../useCardAtTill'
import { ScreenCardElement } from './ScreenCardElement'

interface CustomerCardProps extends Pick<TreeComponentProps, 'componentMounted' | 'tryAgain'> {
  autoBrightnessEnabled?: boolean
  /** Used until the picture's own height is known. */
  height?: number
  /** Used instead of the settings that the client has on the server. */
  customLoyaltyCardSettings?: CardSettings
}

/**
 * Loads the card if it is missing, empty, marked as outdated or more than a day old, because the customer may have a new number.
 * Does so even if it is already loading: only a failure of this request makes the screen try again.
 */
const loadIfNeeded = (dispatch: Dispatch) => async () => {
  const card = selectLoyaltyCard(getStore().getState())
  const isFresh = card.jwt && isValid(card) && ageOf(statusOf(card).changedAt ?? 0) < DAY_MS
  if (!isFresh) await dispatch(fetchLoyaltyCard())
}

const hasEntries = (settings?: object): settings is CardSettings => Object.keys(settings ?? {}).length > 0

/** Without this, the card would have no width in a row. */
const fullWidth = { width: '100%', flexShrink: 1 }

/** Shows the customer's card as part of a configured screen. */
export const CustomerCard = memoWithTexts(
  bindStyle(ext('CustomerCard'))<CustomerCardProps>(props => {
    const { autoBrightnessEnabled = true, customLoyaltyCardSettings, componentMounted, style } = props
    const [window] = useState(() => Dimensions.get('window'))
    const [width, setWidth] = useState(window.width)
    const [height, setHeight] = useState(props.height ?? window.height / 2.5)
    const [hasPicture, setHasPicture] = useState(false)
    const dispatch = useDispatch()
    const user = useSelector(getUser)
    const userStatus = useSelector(getUserStatus)
    const clientSettings = useSelector(selectCardSettings)
    const { definition } = hasEntries(customLoyaltyCardSettings) ? customLoyaltyCardSettings : clientSettings
    const hasNoProfile = useSelector(isProfileMissing)
    useAutoBrightness({ autoBrightnessEnabled })
    useCardAtTill(true)

    useTreeDependencies(
      componentMounted,
      { name: 'fetchLoyaltyCard', func: loadIfNeeded(dispatch) },
      { name: 'lookForCardNumber', func: () => dispatch(lookForCardNumber) },
    )

    const face = definition?.front
    if (!face) return null
    if (hasNoProfile) return <CustomerFailure {...props} />
    // A signed code doesn't need the number, and has a message of its own.
    const isMissing = lacksNumber(face, user) && !hasElement(face, 'loyalty_card')
    const picture = getFaceImage(face, userStatus)
    // Scanners need a light background, but a card that was designed without a picture and barcode stays transparent.
    const needsWhite = !hasPicture && (picture !== '' || face.elements?.some(({ type }) => type === 'barcode'))
    const isPlaced = Boolean(style.container?.width || style.container?.alignSelf)
    const card = (
      <View
        {...neverInverted}
        testID="customerCard"
        // With `flex`, browsers ignore the width.
        style={{
          ...(isPlaced && fullWidth),
          ...(needsWhite && { backgroundColor: 'white' }),
          ...style.container,
          flex: undefined,
          height,
        }}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
      >
        {picture !== '' && (
          <ScalableImage
            accessible
            source={{ uri: picture }}
            width={width}
            style={style.backgroundImage}
            onSize={size => {
              setHeight(size.height)
              setHasPicture(true)
            }}
          />
        )}
        {isMissing ? (
          <MissingCustomerId definition={definition.errorElement} area={{ width, height }} />
        ) : (
          face.elements?.map((element, index) => (
            <ScreenCardElement
              key={`${element.key}${index}`}
              element={element}
              user={user}
              card={{ width, height }}
              barcodeBackground={needsWhite ? (style.container?.backgroundColor ?? 'white') : 'transparent'}
              cardStyle={style}
            />
          ))
        )}
      </View>
    )
    // If the card itself had the full width, there would be no space for its margin.
    return isPlaced ? card : <View style={fullWidth}>{card}</View>
  }),
)
