/*
 * Offers a button of its own for scanning coupons, which opens the scanner with the action
 * 'coupon'.
 */
import { hasExtension } from '@app/framework'
import { t } from '../../texts'
import type { SectionProps } from '../types'
import { HomeButton } from './HomeButton'

export function CouponScanSection({ home }: SectionProps) {
  const isButton = home.screen.collectPointsLayout === 'button'
  // showCouponButton already rules out a second button for a shared scanner; layout and camera are
  // checked here.
  if (!home.features.showCouponButton || !isButton || !hasExtension('tarvik.camera')) return null
  return (
    <HomeButton
      testID="button.couponScan"
      iconName="coupon-scan"
      defaultIcon="take-a-photo"
      text={t('couponScanButtonText')}
      loading={home.animatingCouponButton}
      onPress={() => home.openInvoiceRksvScanScreen('coupon')}
    />
  )
}
