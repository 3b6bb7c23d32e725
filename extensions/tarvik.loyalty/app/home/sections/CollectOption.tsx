import { VrelCardSection } from 'tarvik.vrelmont/app/buttons/VrelCardSection'
import type { Home } from '../types'
import { HomeButton } from './HomeButton'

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
