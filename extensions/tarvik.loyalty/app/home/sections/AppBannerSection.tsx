/*
 * Shows the home banner from the store as a swiper.
 */
import { useSelector } from 'brivola.redux/app/state'
import { BannerSwiper } from 'tarvik.vrelmont/app/slides/BannerSwiper'
import { getBannerByKey } from 'tarvik.vrelmont/app/state/selectors'
import { HOME_BANNER } from '../useHomeResources'

export function AppBannerSection() {
  const banner = useSelector(state => getBannerByKey(state, HOME_BANNER))
  // A banner that is not loaded yet, or has no slides, takes up no space.
  if (!banner?.slides?.length) return null
  return <BannerSwiper bannerData={banner} horizontalOffset={15} />
}
