import type { Drawing, DrawingProps } from './registry'
import { Circle, Path, Rect, Svg } from './svg'

/* The icon library has no brand signs: a letter in a circle says the same. */
const letter = (path: string): Drawing =>
  function Letter(props: DrawingProps) {
    return (
      <Frame {...props}>
        <Circle cx={12} cy={12} r={10} />
        <Path d={path} />
      </Frame>
    )
  }

const Frame = ({ color, stroke = color, strokeWidth = 2, ...props }: DrawingProps & { children: React.ReactNode }) => (
  <Svg viewBox="0 0 24 24" stroke={stroke} strokeWidth={strokeWidth} strokeLinecap="round" strokeLinejoin="round" {...props} />
)

export const Facebook = letter('M14.5 7h-1a2 2 0 0 0-2 2v8.5M9 12h5')
export const LinkedIn = letter('M8 11v5.5M8 7.5v.01M12 16.5V11M12 13.5a2.2 2.2 0 0 1 4.4 0v3')
export const Tweet = letter('M11 6.5v7.5a2.5 2.5 0 0 0 2.5 2.5h1M8.5 10h6')

export const Instagram = (props: DrawingProps) => (
  <Frame {...props}>
    <Rect x={2} y={2} width={20} height={20} rx={5} />
    <Circle cx={12} cy={12} r={4} />
    <Path d="M17.5 6.5v.01" />
  </Frame>
)
