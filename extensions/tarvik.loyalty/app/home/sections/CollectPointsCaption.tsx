/*
 * Puts a divider and a heading above the ways to collect points, but only when these are laid out
 * as section cards.
 */
import { Caption, Divider, View } from '@app/kit'
import { t } from '../../texts'
import type { SectionProps } from '../types'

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
