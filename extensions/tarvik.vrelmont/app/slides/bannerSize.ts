import { getImageSize, type StyleOf } from '@app/kit'
import { useEffect, useState } from 'react'
import type { DeepLinkPayload } from '../links/payload'

type Look = Pick<StyleOf<'tarvik.vrelmont.BannerSwiper'>, 'dotStyle' | 'paginationStyle'>

export interface BannerLayout {
  horizontalOffset: number
  fullWidthMode: boolean
  slideWrapperOffset: number
  showPaginationUnderSlides: boolean
  showDropShadow: boolean
}

/** The banner's width and that of its pictures, which a full-width banner insets. */
export function bannerWidths({ fullWidthMode, horizontalOffset, slideWrapperOffset }: BannerLayout, screen: number) {
  const width = fullWidthMode ? screen : screen - 2 * horizontalOffset
  return { width, slideWidth: fullWidthMode ? width - 2 * slideWrapperOffset : width }
}

interface Size {
  width: number
  height: number
}

/** The height of the slides in the banner's proportions, or in those of its first picture; 0 until they are known. */
export function useBannerHeight(banner: Banner | undefined, slideWidth: number) {
  const { width, height } = banner?.dimensions ?? {}
  const uri = width && height ? undefined : banner?.slides?.[0]?.image
  const [measured, setMeasured] = useState<Size>()
  const [failed, setFailed] = useState<string>()
  useEffect(() => {
    if (!uri || failed === uri) return undefined
    let isCurrent = true
    getImageSize(uri).then(
      size => isCurrent && setMeasured(size),
      () => isCurrent && setFailed(uri),
    )
    return () => {
      isCurrent = false
    }
  }, [uri, failed])

  const size = width && height ? { width, height } : uri && measured
  const bannerHeight = size && size.width > 0 ? (size.height * slideWidth) / size.width : 0
  return { bannerHeight, measureAgain: () => setFailed(undefined) }
}

const SHADOW_HEIGHT = 12

/** The whole height with what lies below the pictures, and where the dots are. */
export function dotsPlace(bannerHeight: number, slideCount: number, layout: BannerLayout, style: Look) {
  const { paginationStyle = {}, dotStyle = {} } = style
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
