import type { TreeComponentProps } from '@app/framework'
import { memoWithTexts, useTreeDependencies } from '@app/framework'
import { bindStyle, Spinner, type Styled, View } from '@app/kit'
import { neverInverted } from '@app/kit/codes'
import type { State } from '@app/resources'
import { getUserStatus } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { CustomerFailure, isProfileMissing } from 'tarvik.loyalty/app/points/CustomerFailure'
import { withAutoBrightness } from 'tarvik.vrelmont/app/device/useAutoBrightness'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { ext } from '../names'
import { selectCardSettings } from '../state'
import { useCardAtTill } from '../useCardAtTill'
import { MissingCustomerId, TokenFailure } from './CardFailure'
import { CardElementView, CardSide } from './CardSide'
import type { CardElement } from './cardDefinition'
import { getFaceImage, hasElement, lacksNumber } from './cardDefinition'
import { FlipView } from './FlipView'
import { getCustomerId } from './readCardContent'
import { useCardSize } from './useCardSize'
import { useTransferToken } from './useTransferToken'

interface VrelmontCustomerCardProps extends Pick<TreeComponentProps, 'componentMounted' | 'tryAgain'> {
  /** The card's size. On a configured screen, it is optional. */
  width?: number
  height?: number
  /** Whether the card is part of a configured screen. If its size is given, a landscape card isn't turned by 90° there. */
  isOnGenericScreen?: boolean
  /** The screen's margin on each side, in px. */
  horizontalOffset?: number
}

/** Returns the card's definition from the client's settings. */
function useDefinition() {
  const { definition = {}, customer_id_format_string: formatString } = useSelector(selectCardSettings)
  const { front = {}, back = {}, errorElement } = definition
  return { front, back, errorElement, formatString }
}

/** Draws the customer's card as the client has designed it, with codes that a till can read. */
const Card = memoWithTexts((props: VrelmontCustomerCardProps & Styled<'tarvik.loyalty-card.VrelmontCustomerCard'>) => {
  const { width, height, isOnGenericScreen = false, horizontalOffset = 0, componentMounted, style } = props
  const { front, back, errorElement, formatString } = useDefinition()
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const partnerCardNumber = useSelector((state: State) => state['tarvik.partner-card']?.partnerCardNumber)
  const isOnline = useSelector(getIsInternetAvailable) === true
  const hasNoProfile = useSelector(isProfileMissing)
  const picture = getFaceImage(front, useSelector(getUserStatus)) || undefined
  const hasPicture = Boolean(picture || back.background_image)
  const size = useCardSize({ width, height, isOnGenericScreen, horizontalOffset, orientation: front.orientation, hasPicture })
  const transfer = useTransferToken(hasElement(front, 'transfer_token'))

  // On the sheet that slides over a screen, the sheet itself does this.
  useCardAtTill(componentMounted !== undefined)
  useTreeDependencies(componentMounted, isOnline && { name: 'fetchUserProfile', func: () => dispatch(fetchUserProfile()) })

  if (hasNoProfile) return <CustomerFailure {...props} />
  if (transfer.state === 'failed') return <TokenFailure size={size.box} retry={transfer.load} />
  if (transfer.state === 'loading')
    return (
      <View testID="card.loading" style={{ ...size.box, justifyContent: 'center' }}>
        <Spinner style={{ color: 'black' }} />
      </View>
    )

  const isMissing = lacksNumber(front, user)
  const owner = { user, customerId: getCustomerId(user, formatString), partnerCardNumber, transferToken: transfer.token }
  const draw = (elements: CardElement[] = [], background?: string) =>
    elements.map((element, index) => (
      <CardElementView
        key={`${element.key}${index}`}
        element={element}
        owner={owner}
        area={size.area}
        barcodeBackground={background ? 'transparent' : 'white'}
        labelStyle={style.labelText}
      />
    ))
  const side = { ...size, pictureStyle: style.bgImage }
  const hasBack = Boolean(back.enabled) && !isMissing
  return (
    // The key keeps React from reusing the spinner's element. Browsers only measure elements that had `onLayout` from the start.
    <View
      key="card"
      {...neverInverted}
      testID="customerCard"
      // In a row, the card would otherwise have no width. If the row has a padding, the card also covers that.
      style={size.box ? undefined : { width: '100%', alignItems: 'center' }}
      onLayout={size.onLayout}
    >
      <FlipView
        // Until its picture is loaded, the card has no height, so it can't be tapped.
        canFlip={hasBack && (size.box ?? size.area).height > 0}
        // Drops `flex` from the client's style: in browsers it would make the card 0 px high.
        style={{ ...style.container, flex: undefined, ...(size.box ?? size.area) }}
        front={
          <CardSide {...side} picture={picture}>
            {isMissing ? <MissingCustomerId definition={errorElement} area={size.area} /> : draw(front.elements, picture)}
          </CardSide>
        }
        back={
          hasBack && (
            <CardSide {...side} picture={back.background_image}>
              {draw(back.elements, back.background_image)}
            </CardSide>
          )
        }
      />
    </View>
  )
})

const StyledCard = bindStyle(ext('VrelmontCustomerCard'))(Card)

/** Creates the card again when its settings change, for example with the customer's country: its size depends on its first picture. */
function CurrentCard(props: VrelmontCustomerCardProps) {
  return <StyledCard key={JSON.stringify(useSelector(selectCardSettings))} {...props} />
}

export const VrelmontCustomerCard = withAutoBrightness(Object.assign(CurrentCard, { autoBrightnessEnabled: true }))
