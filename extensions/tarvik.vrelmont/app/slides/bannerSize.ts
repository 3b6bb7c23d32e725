import type { StyleOf } from '@app/kit'
import { useNaturalSize } from 'tarvik.core-ui/app/pictures/useNaturalSize'
import type { DeepLinkPayload } from '../links/payload'

type Look = Pick<StyleOf<'tarvik.vrelmont.BannerSwiper'>, 'dotStyle' | 'paginationStyle'>

export interface BannerLayout {
  horizontalOffset: number
  fullWidthMode: boolean
  slideWrapperOffset: number
  showPaginationUnderSlides: boolean
  showDropShadow: boolean
}

/** Returns the width of the banner and the width of its pictures. In a full-width banner the pictures have a margin. */
export function bannerWidths({ fullWidthMode, horizontalOffset, slideWrapperOffset }: BannerLayout, screen: number) {
  const width = fullWidthMode ? screen : screen - 2 * horizontalOffset
  return { width, slideWidth: fullWidthMode ? width - 2 * slideWrapperOffset : width }
}

/** Returns the slides' height, or 0 until the size of the banner or its first picture is known. */
export function useBannerHeight(banner: Banner | undefined, slideWidth: number) {
  const { width, height } = banner?.dimensions ?? {}
  const uri = width && height ? undefined : banner?.slides?.[0]?.image
  const { natural, measureAgain } = useNaturalSize(uri ? { uri } : undefined)
  const size = width && height ? { width, height } : uri && natural
  const bannerHeight = size && size.width > 0 ? (size.height * slideWidth) / size.width : 0
  return { bannerHeight, measureAgain }
}

const SHADOW_HEIGHT = 12

/** Returns the height including the dots below the pictures, and the position of the dots. */
export function dotsPlace(bannerHeight: number, slideCount: number, layout: BannerLayout, style: Look) {
  // The client's settings may contain null.
  const [paginationStyle, dotStyle] = [style.paginationStyle ?? {}, style.dotStyle ?? {}]
  const hasShadowBelow = layout.fullWidthMode && layout.showDropShadow
  if (layout.showPaginationUnderSlides) {
    const dots = slideCount > 1 ? (dotStyle.height ?? 0) + (paginationStyle.marginTop ?? 12) : undefined
    return {
      height: bannerHeight + (dots ?? (hasShadowBelow ? SHADOW_HEIGHT : 0)),
      pagination: { ...paginationStyle, bottom: 0 },
    }
  }
  if (!hasShadowBelow) return { height: bannerHeight, pagination: paginationStyle }
  return {
    height: bannerHeight + SHADOW_HEIGHT,
    pagination: { ...paginationStyle, bottom: (paginationStyle.bottom ?? 0) + SHADOW_HEIGHT },
  }
}

export interface BannerSlide {
  id?: string | number
  order?: number
  /** Address of the slide's picture. */
  image?: string
  /** Runs when the slide is pressed. */
  action?: DeepLinkPayload
}

/** Picture slides that the client shows in the app. */
export interface Banner {
  key?: string
  dimensions?: { width?: number; height?: number }
  slides?: BannerSlide[]
  metadata?: { autoplay?: boolean; autoplay_timeout?: number }
}
