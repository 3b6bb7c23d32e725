/** A theme's sizes are made for screens of this size. */
export const referenceSize = { width: 375, height: 667 }

interface Size {
  width: number
  height: number
}

const twoDecimals = (value: number) => Math.round(value * 100) / 100

export const calculateSizeRatio = (a: number, b: number) => twoDecimals(a / b)

/** The smaller of both ratios; never enlarges. */
export function getResizeRatio(size: Size, reference: Size): number {
  const ratio = Math.min(calculateSizeRatio(size.width, reference.width), calculateSizeRatio(size.height, reference.height))
  return Math.min(ratio, 1)
}

/** Some values are read wrongly by phones unless they are whole. */
const transformers: Record<string, (value: number) => number> = { lineHeight: Math.round }

/** Scales a size, or the whole numbers of a style record; fractions, texts and nested records stay. */
export function createScale(ratio: number) {
  return <Value extends number | Record<string, any> | undefined>(value: Value): Value => {
    if (typeof value === 'number') return twoDecimals(value * ratio) as Value
    const entries = Object.entries(value ?? {}).map(([key, member]) => {
      if (!Number.isSafeInteger(member)) return [key, member]
      const scaled = twoDecimals(member * ratio)
      return [key, transformers[key]?.(scaled) ?? scaled]
    })
    return Object.fromEntries(entries) as Value
  }
}

export type Scale = ReturnType<typeof createScale>
