import { Subtitle, Text, Title, View } from '@app/kit'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { t } from '../../texts'
import { getContestStatus } from '../rewardRules'
import { contestPointsText } from '../rewardTexts'
import { ActionLabel, besideAction, PreviewImage, RowProgress, type RowProps, textWidth } from './rowParts'

export function ContestRow(props: RowProps) {
  const { bounty, userAuthenticated, progress, showBountyShopInList, style } = props
  const status = getContestStatus(bounty, userAuthenticated)
  const shopName = showBountyShopInList && status !== 'collecting' && bounty.shop?.name
  const hasBar = bounty.show_progress_bar && userAuthenticated && !bounty.is_participating && (bounty.needed_points ?? 0) > 0
  const isReached = progress >= 1
  const texts = { flex: 1, minWidth: textWidth() }
  return (
    <View styleName="horizontal md-gutter">
      <View style={{ marginLeft: 9 }}>
        <PreviewImage {...props} />
      </View>
      <View style={{ flex: 1, marginLeft: 15, justifyContent: hasBar ? 'space-between' : 'center' }}>
        <View style={isReached ? { ...besideAction, alignItems: 'center' } : undefined}>
          <View style={isReached ? texts : undefined}>
            <Title numberOfLines={3}>{bounty.name}</Title>
            {Boolean(shopName) && <Subtitle>{shopName}</Subtitle>}
          </View>
          <ContestStatus {...props} status={status} />
        </View>
        {hasBar && <RowProgress progress={progress} style={style} />}
      </View>
    </View>
  )
}

function ContestStatus({ bounty, status, style }: RowProps & { status: ReturnType<typeof getContestStatus> }) {
  switch (status) {
    case 'participating':
      // On narrow phones this text wraps, which leaves more room for the contest's name.
      return (
        <Text style={{ textAlign: 'right', marginLeft: 10, flexShrink: 1, maxWidth: textWidth() }}>
          {t('youAreParticipating')}
        </Text>
      )
    case 'open':
      return (
        <View styleName="md-gutter-left" style={{ alignItems: 'flex-end' }}>
          <ActionLabel text={t('listBountiesView.participateContestButtonText')} style={style} />
        </View>
      )
    case 'collecting':
      return (
        <Text>
          <Text styleName="bold-font">{contestPointsText(bounty)}</Text>
          {`/${formatNumberWithLocale(bounty.needed_points)}`}
        </Text>
      )
    case 'ranked':
      return <Text>{t('listBountiesView.ranking', { rank: bounty.cr_rank })}</Text>
    default:
      return null
  }
}
