/*
 * Draws the dialog that follows an event for which customers can get points. CongratsHeader turns
 * the response or the notification into a title and paragraphs, and below them comes custom
 * content, a celebration picture or nothing. The button passes control to useFollowUp, which gets
 * closeModal and decides what happens next. While the follow-up is still being asked for, the
 * button can show a loading state.
 */
import { bindStyle, Icon, ScrollView, type StyleOf, Text, Title, variable } from '@app/kit'
import { getImageFromAssetsExtension } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { useClientAnimation } from 'tarvik.core-ui/app/pictures/useClientAnimation'
import { ext } from '../names'
import type { EventAnswer, Shop } from '../records'
import { t } from '../texts'
import { congratulation, hasEarnedNothing } from './congratsTexts'
import type { CongratsProps } from './showCongratsModal'
import { useFollowUp } from './useFollowUp'

type Look = StyleOf<'tarvik.loyalty.CongratsModal'>

const useCongratsAnimation = () => useClientAnimation('congratsAnimation')

/**
 * The wrapped dialog takes its data from CongratsProps, and whoever shows it supplies closeModal,
 * which goes straight to useFollowUp.
 */
interface CongratsModalProps extends CongratsProps {
  closeModal: () => void
  /** Draws something else in place of the dialog's picture. */
  customContent?: () => ReactNode
}

/**
 * Spread after the client's container style, so these layout values win over the same keys in the
 * theme.
 */
const content = { justifyContent: 'center', paddingVertical: 24, paddingHorizontal: 16, rowGap: 12 }
const centred = { alignSelf: 'center' }
/** The icon's line width. In browsers, `hairlineWidth` is 1, which looks too thick. */
const THIN = Math.min(StyleSheet.hairlineWidth, 0.4)

/** Shows what the customer has earned. When they close it, a dialog with a suggestion from the server may follow. */
export const CongratsModal = bindStyle(ext('CongratsModal'))<CongratsModalProps>(props => {
  const { responseJson, shop, title, message, customContent, closeModal, style } = props
  const animation = useCongratsAnimation()
  const followUp = useFollowUp(props, closeModal)
  // An empty response object doesn't count as having earned nothing, so the picture stays. With {
  // loyalty_points: 0 } the object has a key and nothing was earned, so the picture is left out.
  // Custom content is drawn in either case.
  const hasNothingToShow = responseJson && Object.keys(responseJson).length > 0 && hasEarnedNothing(responseJson)
  return (
    <ScrollView
      testID="modal.congrats"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ ...style.container, ...content }}
    >
      <CongratsHeader
        notificationTitle={title}
        notificationMessage={message}
        responseJson={responseJson}
        shop={shop}
        style={style}
      />
      {typeof customContent === 'function'
        ? customContent()
        : !hasNothingToShow && <Celebration animation={animation} style={style} />}
      <VrelButton
        testID="congrats.next"
        iconName="congrats_next"
        loading={animation.canPlay && followUp.isAsking}
        onPress={followUp.onNext}
      >
        <Text>{t('congratsOnNextButtonText')}</Text>
      </VrelButton>
    </ScrollView>
  )
})

interface CelebrationProps {
  animation: ReturnType<typeof useCongratsAnimation>
  style: Look
}

/**
 * Chooses the first that is available: the client's animation, then the client's picture, then the
 * party popper icon.
 */
function Celebration({ animation: { Player, isLoading, source }, style }: CelebrationProps) {
  // This hook has to stay above the early returns, because React needs the same hooks to run in
  // every render.
  const picture = useSelector(state => getImageFromAssetsExtension(state, 'congrats_modal'))
  // Draws nothing until it is known whether there is an animation. Otherwise the picture or icon
  // could appear briefly and then be replaced.
  if (isLoading) return null
  if (Player && source) return <Player autoPlay loop source={source} style={style.animation} />
  // An address of nothing but spaces counts as no picture, so the icon is drawn. The picture is
  // decoration, so screen readers skip it.
  if (picture?.trim())
    return <FastImage accessible={false} source={{ uri: picture }} style={{ ...style.image, ...centred, borderRadius: 8 }} />
  const color = variable('text.color')
  return <Icon name="party-popper" stroke={color} strokeWidth={THIN} style={{ ...style.image, ...centred }} />
}

interface CongratsHeaderProps {
  responseJson?: EventAnswer
  shop?: Shop | null
  notificationTitle?: string
  notificationMessage?: string
  style: Look
}

/**
 * What remains after the named props is the notification, which congratulation uses only if both
 * of its texts are filled.
 */
export function CongratsHeader({ responseJson, shop, style, ...notification }: CongratsHeaderProps) {
  const { title, texts } = congratulation(responseJson, shop, notification)
  return (
    <>
      <Title testID="congrats.title" accessibilityRole="header" style={style.congratsTitle}>
        {title}
      </Title>
      {texts.map(text => (
        <Text key={text} style={style.congratsText}>
          {text}
        </Text>
      ))}
    </>
  )
}
