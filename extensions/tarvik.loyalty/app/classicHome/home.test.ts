import { readFeatures } from './homeSettings'
import { toSection } from './sectionOrder'

const read = (sources: Partial<Parameters<typeof readFeatures>[0]>) => readFeatures({ hasInvoiceStartScreen: false, ...sources })

test("the older app settings apply only to features that the newer settings don't mention", () => {
  const app = { coupon_enabled: true, rksv_enabled: true, show_activity_feed: true }
  expect(read({ app })).toMatchObject({ couponEnabled: true, rksvEnabled: true, showActivityFeed: true })
  const loyalty = { coupon: { enabled: false }, rksv: { enabled: false }, show_activity_feed: false }
  expect(read({ app, loyalty })).toMatchObject({ couponEnabled: false, rksvEnabled: false, showActivityFeed: false })
})

test.each([
  [
    'the home screen has a single scan button if one scanner reads receipts and coupons',
    { one_button_qr_code_scan: true, rksv: { enabled: true } },
    true,
    false,
  ],
  [
    'the home screen has two scan buttons if receipts and coupons have their own scanners',
    { rksv: { enabled: true } },
    true,
    true,
  ],
  ['the home screen has only a scan button for coupons if the client accepts no receipts', {}, false, true],
])('%s', (_, loyalty, showReceiptButton, showCouponButton) => {
  const features = read({ loyalty: { coupon: { enabled: true }, ...loyalty } })
  expect(features).toMatchObject({ showReceiptButton, showCouponButton })
})

test("the home screen shows its sections in the client's order, or else in the default order", () => {
  const order = ['bountyList', { name: 'loyaltyCard', props: { a: 1 } }]
  const { loyaltyComponentOrder, serverOrder } = read({ loyalty: { loyalty_component_order: order } })
  expect(serverOrder).toBe(true)
  expect(loyaltyComponentOrder.map(toSection)).toEqual([{ name: 'bountyList' }, order[1]])

  const names = (loyalty: object) => read({ loyalty }).loyaltyComponentOrder.map(entry => toSection(entry).name)
  expect(names({ loyalty_component_order: [] }).slice(0, 2)).toEqual(['userProfile', 'featureSlider'])
  expect(names({ disable_feature_slider: true })).not.toContain('featureSlider')
})
