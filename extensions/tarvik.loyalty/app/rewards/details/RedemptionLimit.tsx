import { Caption, Divider, Text, View } from '@app/kit'
import type { Bounty } from '../../records'
import { t } from '../../texts'

const ranges = ['day', 'week', 'month', 'year', 'always'] as const

/** What is left of a reward that can be had only so many times. Empty when there is no such limit. */
export function getLimitText({ throttle, time_range_redeem_count: redeemCount }: Bounty): string {
  const { redeem_limit: redeemLimit, redeem_limit_time_range: range } = throttle ?? {}
  if (!Number.isInteger(redeemLimit) || !Number.isInteger(redeemCount) || !range || !ranges.includes(range)) return ''
  const redeemsRemaining = redeemLimit! - redeemCount!
  const redeemLimitTimeRangeText = t(`bountyDetailsScreen.bountyRedeemLimit.timeRange.${range}`)
  const kind = redeemsRemaining === 0 ? 'notAvailable' : range === 'always' ? 'alwaysAvailable' : 'restrictedAvailable'
  const values = { redeemLimit, redeemCount, redeemLimitTimeRangeText, redeemsRemaining }
  return t(`bountyDetailsScreen.bountyRedeemLimit.limitText.${kind}`, values)
}

export function RedemptionLimit({ reward }: { reward: Bounty }) {
  const text = getLimitText(reward)
  if (!text) return null
  return (
    <>
      <View
        testID="reward.limit"
        styleName="md-gutter"
        style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}
      >
        <Caption>{t('bountyDetailsScreen.bountyRedeemLimit.limitCaption')}</Caption>
        <Text styleName="bold-font">{text}</Text>
      </View>
      <Divider styleName="line" />
    </>
  )
}
