import type { DeepLinkPayload } from '../../links/types'

export interface BannerSlide {
  id?: string | number
  order?: number
  /** Address of the picture. */
  image?: string
  /** What a tap does. */
  action?: DeepLinkPayload
}

/** Picture slides that the client places in the app. */
export interface Banner {
  key?: string
  dimensions?: { width?: number; height?: number }
  slides?: BannerSlide[]
  metadata?: { autoplay?: boolean; autoplay_timeout?: number }
}
