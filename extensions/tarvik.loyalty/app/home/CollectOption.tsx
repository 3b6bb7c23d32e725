import { Caption, Divider, Text, View } from '@app/kit'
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
}

const below = { marginBottom: 8 }

/** One thing to do, as a button over the width of the home. */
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
