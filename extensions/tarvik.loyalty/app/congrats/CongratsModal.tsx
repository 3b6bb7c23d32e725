import { getExtension } from '@app/framework'
import { bindStyle, Icon, ScrollView, Text, Title, variable } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { type ComponentType, useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { getImageFromAssetsExtension } from 'tarvik.auth/app/state/selectors'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { ext } from '../names'
import type { EventAnswer, Shop } from '../records'
import { t } from '../texts'
import { congratulation, isWithoutGain } from './congratsTexts'
import type { CongratsProps } from './showCongratsModal'
import { useFollowUp } from './useFollowUp'

interface CongratsModalProps extends CongratsProps {
  closeModal: () => void
  /** Takes the place of the picture. */
  customContent?: () => ReactNode
  style?: any
}

const content = { justifyContent: 'center', paddingVertical: 24, paddingHorizontal: 16, rowGap: 12 }
const centred = { alignSelf: 'center' }
/** Of the icon's grid, which a browser's whole pixel would make a thick line. */
const THIN = Math.min(StyleSheet.hairlineWidth, 0.4)

/** Tells the customer what he has earned, and then proposes what the server thinks fit. */
export const CongratsModal = bindStyle(ext('CongratsModal'))((props: CongratsModalProps) => {
  const { responseJson = {}, shop, title, message, customContent, closeModal, style } = props
  const animation = useCongratsAnimation()
  const followUp = useFollowUp(props, closeModal)
  const hasNothingToShow = Object.keys(responseJson).length > 0 && isWithoutGain(responseJson)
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
        onPress={followUp.goOn}
      >
        <Text>{t('congratsOnNextButtonText')}</Text>
      </VrelButton>
    </ScrollView>
  )
})

interface CelebrationProps {
  animation: ReturnType<typeof useCongratsAnimation>
  style: any
}

function Celebration({ animation: { Player, isLoading, source }, style }: CelebrationProps) {
  const picture = useSelector(state => getImageFromAssetsExtension(state, 'congrats_modal'))
  if (isLoading) return null
  if (Player && source) return <Player autoPlay loop source={source} style={style.animation} />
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
  style: any
}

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

interface Animations {
  LottieViewWrapper?: ComponentType<any>
  loadAnimation?(path: string): Promise<object>
}

/** The client's own animation, when the build can play one. */
export function useCongratsAnimation() {
  const [{ LottieViewWrapper: Player, loadAnimation } = {} as Animations] = useState(() =>
    getExtension<Animations>('tarvik.animations'),
  )
  const path = useSelector((state: any) => state['tarvik.animations']?.animations.congratsAnimation)
  const canPlay = Boolean(Player && loadAnimation && typeof path === 'string')
  const [isLoading, setLoading] = useState(canPlay)
  const [source, setSource] = useState<object>()

  useEffect(() => {
    if (!canPlay) return
    loadAnimation!(path)
      .then(setSource)
      .catch(error => console.log('Error while loading congrats animation file:', error?.name, 'Animation file:', path))
      .finally(() => setLoading(false))
  }, [canPlay, loadAnimation, path])
  return { Player, canPlay, isLoading, source }
}
