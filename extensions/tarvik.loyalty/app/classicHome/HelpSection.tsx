import { Caption, Divider, LINEHEIGHT_FACTOR, SectionHeader, Text, View, variable } from '@app/kit'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { t } from '../texts'
import type { SectionProps } from './homeSettings'

/** A way to earn points, and how many it brings. */
type HelpLine = { points?: string | number; description?: string }

export const HelpSection = ({ home }: SectionProps) => (home.screen.newHelpSectionLayout === 'no' ? <HelpText /> : <HelpTable />)

function HelpText() {
  const { loyalty_help_section_header: header = '', loyalty_help_section_text: body = '' } = useSelector(getAppSettings) ?? {}
  if (!body) return null
  return (
    <View testID="loyalty.help">
      <SectionHeader>{header}</SectionHeader>
      <VrelHtml html={body} />
    </View>
  )
}

/** Returns the client's explanation of how to earn points, or undefined if there is none. */
export function useHelp() {
  const { header, lines = [], footer } = useSelector(state => getVrelSettings(state, 'loyalty')?.help_section_json) ?? {}
  return header || lines.length || footer ? { header, lines, footer } : undefined
}

function HelpTable() {
  const help = useHelp()
  if (!help) return null
  return (
    <View testID="loyalty.help" style={{ marginBottom: 20 }}>
      <View style={{ marginLeft: 24, marginTop: 20, marginBottom: 15 }}>
        <Caption styleName="bold-font">{t('pointsDescriptionTitle')}</Caption>
      </View>
      {help.header ? <VrelHtml html={help.header} /> : null}
      {help.lines.map((line, index) => (
        <Line key={index} line={line} isLast={index === help.lines.length - 1} />
      ))}
      {help.footer ? <VrelHtml html={help.footer} /> : null}
    </View>
  )
}

const Line = ({ line, isLast }: { line: HelpLine; isLast: boolean }) => (
  <>
    <HelpRow line={line} style={{ marginHorizontal: 24 }} />
    {!isLast && <Divider styleName="line" style={{ marginVertical: 10 }} />}
  </>
)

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
