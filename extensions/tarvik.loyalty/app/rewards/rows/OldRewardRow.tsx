import { ProgressBar, Subtitle, Title, View } from '@app/kit'
import { t } from '../../texts'
import { isRedeemable } from '../bountyRules'
import { requiredText } from '../bountyTexts'
import { PreviewImage, ReachedIcon, type RowProps } from './rowParts'

/** The older look of a reward: what it costs, and an icon when it can be had. */
export function OldRewardRow(props: RowProps) {
  const { bounty, userAuthenticated, progress, style } = props
  const statusName = bounty.required_status?.name
  return (
    <View styleName="horizontal v-center md-gutter">
      <PreviewImage {...props} />
      <View style={{ flex: 1, marginLeft: 15 }}>
        <Title>{bounty.name}</Title>
        {bounty.show_progress_bar && userAuthenticated && (
          <ProgressBar progress={progress} width={150} color={style.featuredColor} style={{ marginVertical: 6 }} />
        )}
        <Subtitle>{requiredText(bounty)}</Subtitle>
        {Boolean(statusName) && <Subtitle>{t('listBountiesView.bountyStatusRequirementText', { statusName })}</Subtitle>}
      </View>
      {userAuthenticated && isRedeemable(bounty) && <ReachedIcon color={style.featuredColor} />}
    </View>
  )
}
