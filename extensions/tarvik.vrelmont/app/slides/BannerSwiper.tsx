import { bindStyle } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { withIsFocused } from 'brivola.navigation/app/decorators/focus'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { ext } from '../names'
import { fetchBannerData } from '../state/actions'
import { getBannerByKey } from '../state/selectors'
import { type BannerSwiperProps, BannerSwiperT } from './BannerSlides'

const StyledBannerSwiper = bindStyle(ext('BannerSwiper'))(BannerSwiperT)

/** Shows the banner stored under `collectionKey`. Without a key, shows the one in `bannerData`. */
export function StoredBannerSwiper(props: BannerSwiperProps) {
  const { collectionKey } = props
  const dispatch = useDispatch()
  const stored = useSelector(state => (collectionKey ? getBannerByKey(state, collectionKey) : undefined))
  const settings = useSelector(state => getVrelSettings(state, 'loyalty'))
  const actions = useMemo(() => ({ fetchBannerData: (key: string) => dispatch(fetchBannerData(key)) }), [dispatch])
  return (
    <StyledBannerSwiper
      loyaltyExtensionSettings={settings}
      actions={actions}
      {...props}
      bannerData={collectionKey ? stored : props.bannerData}
    />
  )
}

export const BannerSwiper = withIsFocused<BannerSwiperProps>(StoredBannerSwiper)
export default BannerSwiper
