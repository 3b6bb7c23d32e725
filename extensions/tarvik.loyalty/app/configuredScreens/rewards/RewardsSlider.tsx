import type { TreeComponentProps } from '@app/framework'
import { memoWithTexts, useTreeDependencies } from '@app/framework'
import { type AnyProps, bindStyle, List, type StyleOf, Text, TouchableOpacity, View, withFont } from '@app/kit'
import { hasOnlyFailed, isRecord } from '@app/resources'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useWindowDimensions } from 'react-native'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { LoyaltyPoints } from 'tarvik.vrelmont/app/points/LoyaltyPoints'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { costsGeneralPoints, getNeededPoints, getRewardPreviewImage } from '../../rewards/rewardRules'
import { getRewardReedemableAmountMessage } from '../../rewards/rewardTexts'
import { fetchFilteredBounties } from '../../state/requests'
import { getFilteredBounties } from '../../state/selectors'
import { t } from '../../texts'
import { RewardGridItem } from './rewardItems'

interface RewardsSliderProps extends TreeComponentProps {
  rewardsCategory?: string
  /** Props for the rewards' cards. Without them, the rewards are drawn as plain cells. */
  rewardGridItem?: AnyProps
}

/** Space between two cells, in px. */
const GAP = 15
const content = { marginHorizontal: GAP / 2, paddingRight: 20, paddingVertical: 5 }

/** Shows the rewards of one category side by side. */
export const RewardsSlider = bindStyle(ext('RewardsSlider'))<RewardsSliderProps>(props => {
  const { rewardsCategory, rewardGridItem, componentMounted, tryAgain, style, testID = 'rewardSlider' } = props
  const category = rewardsCategory || 'Featured'
  const filter = JSON.stringify({ 'bounty.category': category })
  const dispatch = useDispatch()
  const rewards = useSelector(state => getFilteredBounties(state, generateFilterKey(filter)))
  const { width: windowWidth } = useWindowDimensions()
  const width = style.customItemWidth || windowWidth / 2

  const func = () => dispatch(fetchFilteredBounties({ filter }))
  useTreeDependencies(componentMounted, { name: `fetchFilteredBountiesCategory${category}`, func })

  if (hasOnlyFailed(rewards)) return <MissingPart data={rewards} tryAgain={tryAgain} />
  if (!rewards.length) return null
  return (
    <View testID={testID || undefined} style={style.sliderContainer}>
      <View style={{ marginHorizontal: GAP, marginBottom: GAP }}>
        <Text style={withFont(style.title)}>{t('rewardsSlider.title')}</Text>
      </View>
      <List<Bounty>
        horizontal
        data={rewards}
        extraData={style}
        keyExtractor={({ id }: Bounty) => `rewardSlider.item.${id}`}
        renderItem={({ item, index }: { item: Bounty; index: number }) => (
          <RewardItem reward={item} {...{ index, style, rewardGridItem, width }} onPress={openReward} />
        )}
        showsHorizontalScrollIndicator={false}
        snapToOffsets={rewards.map((_, index) => index * (width + GAP))}
        snapToAlignment="start"
        decelerationRate="fast"
        initialNumToRender={Math.ceil(windowWidth / width)}
        contentContainerStyle={content}
      />
    </View>
  )
})

const openReward = ({ id: bountyId, name: title }: Bounty) => navigateTo(ext('BountyDetailsScreen'), { bountyId, title })

interface RewardItemProps {
  reward: Bounty
  index: number
  style: StyleOf<'tarvik.loyalty.RewardsSlider'>
  rewardGridItem?: AnyProps
  width: number
  onPress: (reward: Bounty) => void
}

export const RewardItem = memoWithTexts(({ reward, style, rewardGridItem, width, onPress }: RewardItemProps) => {
  const testID = `rewardSlider.item.${reward.id}`
  if (isRecord(rewardGridItem)) {
    const { style: itemStyle, ...cardProps } = rewardGridItem
    const look = { ...itemStyle, cardStyle: { ...itemStyle?.cardStyle, width } }
    return (
      <View testID={testID} style={{ marginHorizontal: GAP / 2 }}>
        <RewardGridItem displayedInGrid={false} item={reward} index={0} {...cardProps} style={look} />
      </View>
    )
  }
  const uri = getRewardPreviewImage(reward)
  const needed = getNeededPoints(reward) ?? 0
  const share = typeof style.itemImageWidth === 'number' ? style.itemImageWidth : 0.6
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      activeOpacity={0.8}
      style={{ ...style.itemContainer, width }}
      onPress={() => onPress(reward)}
    >
      <View style={{ alignItems: 'center' }}>
        {uri && <ScalableImage source={{ uri }} width={width * share} style={style.itemImage} />}
      </View>
      <View style={{ flex: 1, marginTop: 15, justifyContent: 'space-between' }}>
        <Text style={style.itemName}>{reward.name}</Text>
        {needed > 0 && (
          <View style={{ marginTop: 10, alignSelf: 'flex-start' }}>
            <LoyaltyPoints
              points={needed}
              text={costsGeneralPoints(reward) ? '' : getRewardReedemableAmountMessage(reward)}
              style={style.pointStyle}
            />
          </View>
        )}
      </View>
    </TouchableOpacity>
  )
})
