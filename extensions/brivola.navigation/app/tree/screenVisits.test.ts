import { AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { navigationRef } from '../routing/container'
import { trackScreenVisit } from './screenVisits'

test('each visit to a screen is reported to analytics once, without parameters that may be secret', () => {
  const heard: unknown[] = []
  AnalyticsManager.addObserver(({ payload }) => heard.push(payload))
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true)
  const current = jest.spyOn(navigationRef, 'getCurrentRoute')
  const params = { bountyId: 7, url: 'https://cafe.example/?token=abc', onBack: () => undefined }
  for (const name of ['Home', 'Reward', 'Reward', 'Home']) {
    current.mockReturnValue({ name, key: name, params: name === 'Reward' ? params : undefined })
    trackScreenVisit()
  }
  expect(heard).toMatchObject([
    { canonicalName: 'Home', params: {} },
    { canonicalName: 'Reward', params: { bountyId: 7 } },
    { canonicalName: 'Home' },
  ])
  expect(JSON.stringify(heard)).not.toContain('token')
})
