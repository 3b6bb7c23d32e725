import { memoWithTexts } from '@app/framework'
import { Caption, Divider, Spinner, Text, View } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import type { Id } from '../../records'
import { t } from '../../texts'
import { useFreeUsages } from '../freeUsages'

interface RewardFreeUsagesProps {
  rewardId: Id
  title?: string
  containerStyle?: object
}

const spread = { flexDirection: 'row', justifyContent: 'space-between' }

function labelOf(validUntil?: string): string {
  if (!validUntil) return t('rewardFreeUsages.itemLabel')
  return t('rewardFreeUsages.itemExpireLabel', { expirationDate: formatTime(validUntil) })
}

/** Lists how many times the customer can still redeem the reward for free, and until when. */
export const RewardFreeUsages = memoWithTexts(({ rewardId, title, containerStyle }: RewardFreeUsagesProps) => {
  const { data, isLoading, isError, refetch } = useFreeUsages(rewardId)
  if (isLoading) return <Spinner styleName="md-gutter" />
  const hasFailed = isError && !data
  if (!hasFailed && !data?.total) return null
  return (
    <View testID="reward.freeUsages" styleName="md-gutter" style={containerStyle}>
      <View style={spread}>
        <Caption styleName="bold-font">{title ?? t('rewardFreeUsages.title')}</Caption>
        {data && <Caption styleName="bold-font">{data.total}</Caption>}
      </View>
      {hasFailed ? (
        <LoadFailure isPart message={t('rewardFreeUsages.errorMessage')} onRetry={refetch} />
      ) : (
        data?.usages?.filter(Boolean).map(({ count, valid_until }, index) => (
          <View key={`${index}${valid_until}`}>
            {index > 0 && <Divider styleName="line" />}
            <View styleName="sm-gutter-vertical" style={spread}>
              <Text>{labelOf(valid_until)}</Text>
              <Text>{count}</Text>
            </View>
          </View>
        ))
      )}
    </View>
  )
})
