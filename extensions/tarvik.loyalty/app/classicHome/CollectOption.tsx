import { Caption, Divider, type Style, Text, View } from '@app/kit'
import { useWindowDimensions } from 'react-native'
import { widthOfButton, widthOfCard } from 'tarvik.core-ui/app/buttons/buttons.style'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelCardSection } from 'tarvik.core-ui/app/buttons/VrelCardSection'
import { t } from '../texts'
import type { Home, SectionProps } from './homeSettings'

interface HomeButtonProps {
  text: string
  onPress: () => void
  testID?: string
  iconName?: string
  defaultIcon?: string
  loading?: boolean
  buttonStyle?: Style
}

const below = { marginBottom: 8 }

/** All on the home is as wide as its buttons, or as the cards that it has in their place. */
export function useHomeWidth({ screen }: Home): number {
  const { width } = useWindowDimensions()
  return screen.collectPointsLayout === 'button' ? widthOfButton(width) : widthOfCard(width)
}

/** One thing to do. */
export const HomeButton = ({ text, ...props }: HomeButtonProps) => (
  <VrelButton {...props} viewStyle={below}>
    <Text>{text}</Text>
  </VrelButton>
)

interface CollectOptionProps {
  home: Home
  /** On the button. */
  text: string
  /** On the card. */
  title: string
  description: string
  action: string
  iconName: string
  defaultIcon?: string
  iconPath?: number
  testID?: string
  onPress: () => void
}

/** One way to collect points: a button, or a card that explains it, as the client's settings say. */
export function CollectOption({ home, text, title, description, action, iconPath, ...props }: CollectOptionProps) {
  if (home.screen.collectPointsLayout === 'button') return <HomeButton {...props} text={text} />
  return <VrelCardSection {...props} iconPath={iconPath} title={title} description={description} action={action} />
}

export function CollectPointsCaption({ home }: SectionProps) {
  if (home.screen.collectPointsLayout !== 'sectionCard') return null
  return (
    <>
      <Divider styleName="line" />
      <View style={{ marginLeft: 24, marginVertical: 20 }}>
        <Caption>{t('collectPointsTitle')}</Caption>
      </View>
    </>
  )
}
