import { isRecord } from '../style/merge'
import { MovingText } from './MovingText'
import { Text, type TextProps } from './Text'

const isAnimated = (value: unknown): boolean => {
  if (typeof value !== 'object' || value === null) return false
  return Array.isArray(value) || isRecord(value) ? Object.values(value).some(isAnimated) : true
}

/** A text whose style may contain animated values. The animation code is only loaded for such styles. */
export const AnimatedText = (props: TextProps) => (isAnimated(props.style) ? <MovingText {...props} /> : <Text {...props} />)
