export interface Size {
  width: number
  height: number
}

export interface PictureBounds {
  width?: number
  height?: number
  maxWidth?: number
  maxHeight?: number
}

/** Scales to the given width or height, or to the smaller ratio of both; never beyond the maxima. */
export function fitPicture(natural: Size, { width, height, maxWidth, maxHeight }: PictureBounds): Size {
  const ratios = [width && width / natural.width, height && height / natural.height].filter(ratio => ratio !== undefined)
  const limits = [maxWidth && maxWidth / natural.width, maxHeight && maxHeight / natural.height].filter(
    ratio => ratio !== undefined,
  )
  const ratio = Math.min(...(ratios.length ? ratios : [1]).map(Number), ...limits.map(Number))
  return { width: natural.width * ratio, height: natural.height * ratio }
}
