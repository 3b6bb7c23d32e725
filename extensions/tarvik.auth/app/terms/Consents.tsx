import { type Style, View, variable } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { type ConsentRow, listedConsents } from './documents'

/** By the key of the row. */
export type Ticks = Record<string, boolean>

interface Look {
  checkBox?: object
  /** By tag. */
  texts?: Style
}

interface ConsentsProps {
  rows: ConsentRow[]
  ticks: Ticks
  onChange: (ticks: Ticks) => void
  onLinkPress?: (address: string) => void
  disabled?: boolean
  style?: Look
}

const text = { flex: 1, marginLeft: 12, paddingVertical: 6 }
/** In line with the fields of a form. */
const plainBox = () => ({
  checkBoxColor: variable('text.color'),
  checkBoxStyle: { paddingHorizontal: 0, paddingVertical: variable('smallGutter') },
})

/** What has to be agreed to, each with its box. */
export const Consents = ({ rows, ticks, onChange, onLinkPress, disabled, style }: ConsentsProps) =>
  rows.map(({ key, testID, html }) => (
    <View key={key} styleName="horizontal v-center">
      <VrelCheckBox
        testID={testID ?? `tosModal.checkbox.${key}`}
        accessibilityLabel={html.replace(/<[^>]*>/g, '')}
        checked={ticks[key] ?? false}
        description=""
        disabled={disabled}
        style={style?.checkBox ?? plainBox()}
        onChange={isTicked => onChange({ ...ticks, [key]: isTicked })}
      />
      <View style={text}>
        <VrelHtml html={html} styleName="" customTagStyles={style?.texts} customHandleLinkPress={onLinkPress} />
      </View>
    </View>
  ))

/** The client's own list, as it was when the customer began to read: another one must not take away his ticks. */
export const useListedConsents = (): ConsentRow[] =>
  useState(() => listedConsents(getVrelSettings(getStore().getState(), 'auth')?.tos_checkboxes) ?? [])[0]

interface ConsentFieldProps extends Omit<ConsentsProps, 'ticks' | 'onChange'> {
  isAccepted: boolean
  onChange: (isAccepted: boolean) => void
}

/** All of it as one field of a form, which is yes once every box is ticked. */
export function ConsentField({ rows, isAccepted, onChange, ...props }: ConsentFieldProps) {
  const [ticks, setTicks] = useState<Ticks>(() => Object.fromEntries(rows.map(({ key }) => [key, isAccepted])))
  function tick(changed: Ticks) {
    setTicks(changed)
    onChange(rows.every(({ key }) => changed[key]))
  }
  return <Consents {...props} rows={rows} ticks={ticks} onChange={tick} />
}
