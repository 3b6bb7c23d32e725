import { useReducedMotion } from '@app/device/reduced-motion'
import type { TreeComponentProps } from '@app/framework'
import { getExtension, useTreeDependencies } from '@app/framework'
import { type AnyComponent, bindStyle, type Styled, type StyleOf, Text, View } from '@app/kit'
import { hasOnlyFailed, isBusy, isInitialized, kindOf } from '@app/resources'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { navigateToShortcut } from 'tarvik.vrelmont/app/links/navigateToShortcut'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { getPointsRequirement } from '../../rewards/details/requirements'
import { getNeededPoints, isPaidByActivation, isStampCard, roundPoints } from '../../rewards/rewardRules'
import { amountOf } from '../../rewards/rewardTexts'
import { fetchFavouriteRewards } from '../../state/requests'
import { getFavouriteRewards } from '../../state/selectors'
import { t } from '../../texts'

interface FavouriteRewardProps extends TreeComponentProps {
  /** Address of the picture that is shown to customers without a favourite reward. */
  image?: string
  /** Address of an animation. It plays up to the frame that matches the customer's progress. */
  animation?: string
  forceAnimationDownload?: boolean
  /** With "shortcut", the list of rewards opens in its own tab, not on top of this screen. */
  navigationType?: string
}

const noReward = require('../../assets/images/favourite_reward.png')
const REWARD_LIST = ext('BountyListScreen')

/** Returns the progress as a number from 0 to 1, rounded down to two decimals. */
export function getAnimationProgress(needed: unknown = 0, points: unknown = 0): number {
  if (typeof needed !== 'number' || typeof points !== 'number') {
    console.warn('getAnimationProgress needs two numbers')
    return 0
  }
  if (needed < 0 || points === 0) return 0
  return points >= needed ? 1 : Math.floor((points / needed) * 100) / 100
}

export function getDisplayName(name?: string): string {
  const text = (name ?? '').replace(/<[^>]+>/g, '')
  return text.length > 70 ? `${text.slice(0, 50)}...` : text
}

interface Animations {
  downloadLottieAnimation?: (name: string, url: string, force: boolean) => Promise<{ animationPath: string }>
  loadAnimation?: (path: string) => Promise<object>
  LottieViewWrapper?: AnyComponent
}

function useAnimation(url: string, force: boolean) {
  const [{ downloadLottieAnimation, loadAnimation, LottieViewWrapper: Player }] = useState(
    () => getExtension<Animations>('tarvik.animations') ?? {},
  )
  const [source, setSource] = useState<object>()
  useEffect(() => {
    if (!url || !downloadLottieAnimation || !loadAnimation) return undefined
    let isCurrent = true
    const load = async () => {
      const { animationPath } = await downloadLottieAnimation('favourite_reward_animation', url, force)
      const loaded = await loadAnimation(animationPath)
      if (isCurrent) setSource(loaded)
    }
    load().catch(error => console.log('The animation could not be loaded', kindOf(error)))
    return () => {
      isCurrent = false
    }
  }, [url, force, downloadLottieAnimation, loadAnimation])
  return source && Player ? { source, Player } : undefined
}

/** Shows the customer's favourite reward, and how many points they still need for it. */
export const FavouriteReward = bindStyle(ext('FavouriteReward'))<FavouriteRewardProps>(props => {
  const { animation = '', forceAnimationDownload = false, componentMounted, tryAgain, style } = props
  const { testID = 'favouriteReward' } = props
  const dispatch = useDispatch()
  const favourites = useSelector(getFavouriteRewards)
  const { points: balance = 0 } = useSelector(getCustomerRelationship)
  const loaded = useAnimation(animation, forceAnimationDownload)
  const func = () => dispatch(fetchFavouriteRewards())
  useTreeDependencies(componentMounted, { name: 'fetchFavouriteRewards', func, showsPoints: true })

  if (hasOnlyFailed(favourites)) return <MissingPart data={favourites} tryAgain={tryAgain} />
  // If a reward was deleted, the server may still send the favourite, without the reward.
  const favourite = favourites.find(one => one?.bounty?.id !== undefined)
  const isFirstLoad = isBusy(favourites) && !isInitialized(favourites)
  const needed = favourite ? (favourite.bounty.needed_points ?? 0) : -1
  // The reward may cost stamps or a shop's points.
  const points = favourite?.bounty.cr_points ?? balance
  const progress = favourite && isPaidByActivation(favourite.bounty) ? 1 : getAnimationProgress(needed, points)
  return (
    <View testID={testID || undefined} style={{ flexDirection: 'row', padding: 20, ...style.container }}>
      <View style={{ ...half, justifyContent: 'flex-end', ...style.descriptionWrapper }}>
        {favourite ? <Reward bounty={favourite.bounty} style={style} /> : !isFirstLoad && <Choice {...props} />}
      </View>
      <View style={{ ...half, justifyContent: 'center' }}>
        <View style={{ width: '100%', height: style.animationWrapper?.height }}>
          {loaded && <Progress {...loaded} target={progress} style={style.animationWrapper} />}
        </View>
        {favourite && <Text style={{ ...centred, marginTop: 10 }}>{getRemainingText(favourite.bounty, points)}</Text>}
      </View>
    </View>
  )
})

/** Returns the text for the points that the customer still needs. */
export function getRemainingText(bounty: Bounty, points: number): string {
  const count = Math.max(0, roundPoints((getNeededPoints(bounty) ?? 0) - points))
  if (count > 0 && (bounty.shop || isStampCard(bounty))) return getPointsRequirement(bounty)
  return t('favouriteReward.remainingPointsMessage', amountOf(count))
}

const half = { flex: 1, alignItems: 'center', paddingHorizontal: 4 }
const centred = { textAlign: 'center' }
const name = { ...centred, marginBottom: 16 }
/** Removes the padding, so that the text fits on small phones. */
const narrow = { paddingHorizontal: 0 }

function Reward({ bounty, style }: { bounty: Bounty; style: StyleOf<'tarvik.loyalty.FavouriteReward'> }) {
  return (
    <>
      {bounty.image && (
        <ScalableImage
          accessible={false}
          source={{ uri: bounty.image }}
          width={style.previewImage?.width}
          style={style.previewImage}
        />
      )}
      <Text style={name}>{getDisplayName(bounty.name)}</Text>
      <VrelButton
        fullWidth
        buttonStyle={narrow}
        testID="favouriteReward.open"
        onPress={() => navigateTo(ext('BountyDetailsScreen'), { bountyId: bounty.id, title: bounty.name })}
      >
        <Text style={style.buttonText}>{t('favouriteReward.openReward').toUpperCase()}</Text>
      </VrelButton>
    </>
  )
}

function Choice({ image, navigationType, style }: FavouriteRewardProps & Styled<'tarvik.loyalty.FavouriteReward'>) {
  function openRewards() {
    if (navigationType !== 'shortcut' || !navigateToShortcut({ screenName: REWARD_LIST })) navigateTo(REWARD_LIST)
  }
  return (
    <>
      <FastImage accessible={false} source={image ? { uri: image } : noReward} style={style.image} />
      <Text style={name}>{t('favouriteReward.description')}</Text>
      <VrelButton fullWidth buttonStyle={narrow} testID="favouriteReward.choose" onPress={openRewards}>
        <Text style={style.buttonText}>{t('favouriteReward.saveReward').toUpperCase()}</Text>
      </VrelButton>
    </>
  )
}

interface ProgressProps {
  source: object
  Player: AnyComponent
  target: number
  style?: object
}

function Progress({ source, Player, target, style }: ProgressProps) {
  const [progress] = useState(() => new Animated.Value(0))
  const isStill = useReducedMotion()
  useEffect(() => {
    const duration = isStill ? 0 : 3000
    const move = Animated.timing(progress, { toValue: target, duration, easing: Easing.linear, useNativeDriver: true })
    move.start()
    return () => move.stop()
  }, [progress, target, isStill])
  return <Player source={source} loop={false} progress={progress} style={style} />
}
