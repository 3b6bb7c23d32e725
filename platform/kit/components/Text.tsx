import type { ReactNode } from 'react'

export function Text(_props: any): ReactNode {
  return null
}

export function Heading(_props: any): ReactNode {
  return null
}

export function Title(_props: any): ReactNode {
  return null
}

export function Subtitle(_props: any): ReactNode {
  return null
}

export function Caption(_props: any): ReactNode {
  return null
}

export function setTextDefaults(_defaults: { allowFontScaling?: boolean; maxFontSizeMultiplier?: number }): void {}
