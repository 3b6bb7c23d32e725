import { loaded } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import type { ReactNode } from 'react'
import { APP_SETTINGS_SCHEMA, EXTENSION_SETTINGS_SCHEMA, USER_PROFILE_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { LoyaltyScreen } from 'tarvik.loyalty/app/classicHome/LoyaltyScreen'
import GenericScreen from 'tarvik.loyalty/app/configuredScreens/GenericScreen'
import { CLIENT_BOUNTY_SCHEMA, FILTERED_BOUNTIES_SCHEMA } from 'tarvik.loyalty/app/names'
import { loadTexts } from 'tarvik.loyalty/test/loadTexts'
import { openApp, screenProps } from './app'
import { rewards } from './lists'

const node = (name: string, props: object = {}) => ({ name, id: name, props })
const text = (title: string) => node('TextComponent', { type: 'TITLE', text: title })

/** Thirty components, including two sliders. */
const components = [
  node('GenericProfileComponent', { withProfilePicture: true }),
  node('RewardsSlider', { rewardsCategory: 'Featured' }),
  node('RewardsSlider', { rewardsCategory: 'Coffee', rewardGridItem: {} }),
  ...['send_points', 'promotion_code', 'friend_invite_screen'].map(buttonKey => node('ButtonComponent', { buttonKey })),
  node('CouponCode'),
  node('TotalRewardSavings'),
  node('FavouriteReward'),
  node('HelpSection'),
  node('BountyList', { numberOfItems: 5 }),
  node('ActivityFeedComponent'),
  ...Array.from({ length: 9 }, (_, index) => [text(`Part ${index}`), node('GutterComponent', { styleName: 'md-gutter' })]).flat(),
]

const screens: Record<string, { content: ReactNode; first: string }> = {
  home: { content: <LoyaltyScreen {...screenProps({})} />, first: 'profile.points' },
  configured: { content: <GenericScreen {...screenProps({ configurationKey: 'bench' })} />, first: 'genericProfile.points' },
}

const slider = (category: string) =>
  loaded(
    FILTERED_BOUNTIES_SCHEMA,
    { data: rewards.slice(0, 20).map(({ id, ...attributes }) => ({ type: FILTERED_BOUNTIES_SCHEMA, id, attributes })) },
    '',
    { query: { filter: JSON.stringify({ 'bounty.category': category }) } },
  )

const answers = () => [
  loaded(APP_SETTINGS_SCHEMA, { enable_profile_picture: true }),
  loaded(EXTENSION_SETTINGS_SCHEMA, { navigation: { screens: { bench: { components } } } }),
  loaded(
    USER_PROFILE_SCHEMA,
    { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes: { first_name: 'Mila', last_name: 'B.' } } },
    'me',
  ),
  loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 350 }),
  loaded(CLIENT_BOUNTY_SCHEMA, { in_shop: rewards.slice(0, 30), contest: [] }),
  slider('Featured'),
  slider('Coffee'),
]

/** Returns the time until a screen whose data is loaded shows its first content, in ms. */
export async function openScreen(name: string) {
  loadTexts()
  const { content, first } = screens[name]!
  const start = performance.now()
  await openApp(content, answers())
  return new Promise<{ content: number }>(resolve => {
    const look = () =>
      document.querySelector(`[data-testid="${first}"]`)?.textContent
        ? resolve({ content: performance.now() - start })
        : requestAnimationFrame(look)
    look()
  })
}
