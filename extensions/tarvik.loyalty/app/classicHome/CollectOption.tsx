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

/** Returns the width for the content of the home screen, so that it aligns with the buttons or cards for collecting points. */
export function useHomeWidth({ screen }: Home): number {
  const { width } = useWindowDimensions()
  return screen.collectPointsLayout === 'button' ? widthOfButton(width) : widthOfCard(width)
}

export const HomeButton = ({ text, ...props }: HomeButtonProps) => (
  <VrelButton {...props} viewStyle={below}>
    <Text>{text}</Text>
  </VrelButton>
)

interface CollectOptionProps {
  home: Home
  /** The text of the button. */
  text: string
  /** The texts of the card. */
  title: string
  description: string
  action: string
  iconName: string
  defaultIcon?: string
  iconPath?: number
  testID?: string
  onPress: () => void
}

/** Offers one way to collect points: as a button, or as a card with an explanation, depending on the client's settings. */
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
