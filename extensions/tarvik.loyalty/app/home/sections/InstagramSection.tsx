/*
 * Offers points for an Instagram post and leads to the posting screen.
 */
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { hasScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { ext } from '../../names'
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { CollectOption } from './CollectOption'

/**
 * Used only in the card's description; changing it alters the promise, not what is credited.
 */
const PROMISED_POINTS = 10

export function InstagramSection({ home }: SectionProps) {
  const hasOwnTab = useSelector(state => hasScreen(state, ext('InstagramPostingScreen')))
  // A tab of its own hides this section even under a server order, unlike the history and contest
  // sections, which stay in that case.
  if (!home.features.instagramPostingEnabled || hasOwnTab) return null
  return (
    <CollectOption
      home={home}
      testID="button.instagram"
      iconName="instagram"
      defaultIcon="instagram"
      text={t('instagramButtonText')}
      title={t('instagramCardSectionTitle')}
      description={t('instagramCardSectionDescription', { count: PROMISED_POINTS })}
      action={t('instagramCardSectionAction')}
      onPress={() => navigateTo(ext('InstagramPostingScreen'))}
    />
  )
}
