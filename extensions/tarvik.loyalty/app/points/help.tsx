import { LINEHEIGHT_FACTOR, Text, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'

/** A way to earn points, and how many it brings. */
export type HelpLine = { points?: string | number; description?: string }

/** Returns the client's explanation of how to earn points, or undefined if there is none. */
export function useHelp() {
  const { header, lines = [], footer } = useSelector(state => getVrelSettings(state, 'loyalty')?.help_section_json) ?? {}
  return header || lines.length || footer ? { header, lines, footer } : undefined
}

export function HelpRow({ line: { points, description }, gap = 10, style }: { line: HelpLine; gap?: number; style?: object }) {
  const lineHeight = variable('text.fontSize') * LINEHEIGHT_FACTOR
  return (
    <View style={{ flexDirection: 'row', ...style }}>
      <Text styleName="bold-font" style={{ flex: 5, marginRight: gap, lineHeight }}>
        {points}
      </Text>
      <Text style={{ flex: 8, lineHeight }}>{description}</Text>
    </View>
  )
}
