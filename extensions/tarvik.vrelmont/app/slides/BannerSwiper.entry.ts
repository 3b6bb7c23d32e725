import { type Style, variable } from '@app/kit'
import { ext } from '../names'

export const bannerEntries = (): Style => ({
  [ext('BannerSwiper')]: {
    dotStyle: { width: 8, height: 8, borderRadius: 4, margin: 4, backgroundColor: '#979797' },
    activeDotStyle: { backgroundColor: variable('featuredColor') },
    shadow: { shadowColor: '#000000', shadowOffset: { width: 0, height: 3 }, shadowOpacity: 0.25, shadowRadius: 4 },
    swiperContainer: { marginBottom: 20, backgroundColor: variable('backgroundColor'), borderRadius: 15, overflow: 'hidden' },
    slideWrapper: { alignItems: 'center', justifyContent: 'center', borderRadius: 15, overflow: 'hidden' },
    paginationStyle: { bottom: 10 },
  },
})
