import { Caption, Divider, SectionHeader, View } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { type HelpLine, HelpRow, useHelp } from '../points/help'
import { t } from '../texts'
import type { SectionProps } from './homeSettings'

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
