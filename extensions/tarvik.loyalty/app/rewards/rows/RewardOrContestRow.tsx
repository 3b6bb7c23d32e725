import { memoWithTexts } from '@app/framework'
import { bindStyle, Divider, type Styled, TouchableOpacity } from '@app/kit'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useSelector } from 'brivola.redux/app/state'
import { getBountyDetailScreen, getContestDetailScreen } from 'tarvik.vrelmont/app/links/registry'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { getProgress } from '../rewardRules'
import { ContestRow } from './ContestRow'
import { OldContestRow, OldRewardRow } from './oldRows'
import { RewardRow } from './RewardRow'
import type { RowProps } from './rowParts'

export interface RewardOrContestRowProps extends Partial<Omit<RowProps, 'progress' | 'style'>> {
  bounty: Bounty
  /** "no" selects the older design. */
  newBountyLayout?: string
}

type DrawnProps = RewardOrContestRowProps & Styled<'tarvik.loyalty.ListBountiesView'>

const layouts = {
  contest: { new: ContestRow, old: OldContestRow },
  reward: { new: RewardRow, old: OldRewardRow },
}

function open({ id, name, contest }: Bounty) {
  navigateTo(contest ? getContestDetailScreen() : getBountyDetailScreen(), { bountyId: id, title: name })
}

export const RewardOrContestRow = bindStyle(ext('ListBountiesView'))(
  memoWithTexts(({ bounty, newBountyLayout = 'yes', ...props }: DrawnProps) => {
    const isSignedIn = useSelector(isAuthenticated)
    const { userAuthenticated = isSignedIn, showBountyShopInList = true, redeemButtonPosition = '', style } = props
    const Row = layouts[bounty.contest ? 'contest' : 'reward'][newBountyLayout === 'no' ? 'old' : 'new']
    return (
      <>
        <TouchableOpacity testID={`reward.item.${bounty.id}`} accessibilityRole="button" onPress={() => open(bounty)}>
          <Row
            {...{ bounty, userAuthenticated, showBountyShopInList, redeemButtonPosition, style }}
            bountyPreviewImage={props.bountyPreviewImage}
            progress={getProgress(bounty, userAuthenticated)}
          />
        </TouchableOpacity>
        <Divider styleName="line visibility-fix" />
      </>
    )
  }),
)
