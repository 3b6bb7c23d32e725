import type { CustomerRelationship } from 'brivola.application/app/customer/relationship'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import dayjs from 'dayjs'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { hasEnoughPoints, isStampCard } from '../rewardRules'
import { amountOf } from '../rewardTexts'

export interface Requirement {
  title: string
  fulfilled: boolean
  iconName: keyof typeof requirementIcons
}

/** The default icons. A theme can replace each with an icon that has the key as its name. */
export const requirementIcons = {
  user_profile: 'user-profile',
  coins: 'coins',
  calendar: 'events',
  boxes: 'boxes',
  tag: 'tag',
  user_check: 'user-check',
} as const

const DATE_FORMAT = 'DD.MM.YYYY HH:mm'
const isEmpty = (record?: object) => !record || Object.keys(record).length === 0

const signIn = (): Requirement => ({
  title: t('bountyDetailsScreen.needLoginRequirementsText'),
  fulfilled: isAuthenticated(getStore().getState()),
  iconName: 'user_profile',
})

/** Returns the text that says how many points or stamps the customer has and needs, or that they have enough points. */
export function getPointsRequirement(bounty: Bounty): string {
  const crPoints = formatNumberWithLocale(bounty.cr_points ?? 0)
  const values = { ...amountOf(bounty.needed_points), crPoints, shopName: bounty.shop?.name ?? '' }
  if (isStampCard(bounty)) {
    return t(`bountyDetailsScreen.${bounty.shop ? 'neededShopStampsRequirementText' : 'neededStampsRequirementText'}`, values)
  }
  if (hasEnoughPoints(bounty)) return t('bountyDetailsScreen.neededPointsRequirementsTextIfReached', values)
  return t(`bountyDetailsScreen.${bounty.shop ? 'neededShopPointsRequirementText' : 'neededPointsRequirementText'}`, values)
}

const points = (bounty: Bounty): Requirement => ({
  title: getPointsRequirement(bounty),
  fulfilled: hasEnoughPoints(bounty),
  iconName: 'coins',
})

const contestPoints = (contest: Bounty): Requirement => ({
  title: t(
    `contestDetailScreen.${isStampCard(contest) ? 'contestsRequiredStampsText' : 'contestsRequiredPointsText'}`,
    amountOf(contest.needed_points),
  ),
  fulfilled: hasEnoughPoints(contest),
  iconName: 'coins',
})

function validity({ valid_from: from, valid_until: until }: Bounty): Requirement | undefined {
  if (!from && !until) return undefined
  const [validFrom, validUntil] = [dayjs(from).format(DATE_FORMAT), dayjs(until).format(DATE_FORMAT)]
  const key =
    from && until
      ? 'validDatesFromUntilRequirementText'
      : from
        ? 'validDatesFromRequirementText'
        : 'validDatesUntilRequirementText'
  const now = dayjs()
  const fulfilled = (!from || !now.isBefore(dayjs(from))) && (!until || !now.isAfter(dayjs(until)))
  return { title: t(`bountyDetailsScreen.${key}`, { validFrom, validUntil }), fulfilled, iconName: 'calendar' }
}

function stock({ limited, availability = 0, amount }: Bounty): Requirement | undefined {
  if (!limited) return undefined
  const title = t('bountyDetailsScreen.bountyAvailabilityRequirementText', { count: availability, amount })
  return { title, fulfilled: availability > 0, iconName: 'boxes' }
}

function singleUse({ single_use, redeem_count: count }: Bounty): Requirement | undefined {
  if (!single_use || count === undefined) return undefined
  return { title: t('bountyDetailsScreen.singleUseRequirementText', { count }), fulfilled: count === 0, iconName: 'tag' }
}

function status({ required_status }: Bounty, { status: statuses }: CustomerRelationship): Requirement | undefined {
  if (!required_status) return undefined
  const statusName = required_status.name ?? ''
  const fulfilled = statusName !== '' && (statuses ?? []).some(one => one?.name === statusName)
  return { title: t('bountyDetailsScreen.bountyStatusRequirementText', { statusName }), fulfilled, iconName: 'user_check' }
}

/** Returns the requirements for a reward, and whether the customer meets them. */
export function getRequirementsForReward(bounty?: Bounty, relationship?: CustomerRelationship): Requirement[] {
  if (isEmpty(bounty) || isEmpty(relationship)) return []
  const all = [signIn(), points(bounty!), validity(bounty!), stock(bounty!), singleUse(bounty!), status(bounty!, relationship!)]
  return all.filter(requirement => requirement !== undefined)
}

/** Returns the requirements for taking part in a contest, and whether the customer meets them. */
export function getRequirementsForContest(contest?: Bounty, relationship?: CustomerRelationship): Requirement[] {
  if (isEmpty(contest) || isEmpty(relationship)) return []
  const all = [signIn(), contestPoints(contest!), validity(contest!), status(contest!, relationship!)]
  return all.filter(requirement => requirement !== undefined)
}
