import type { AppStore } from '@app/framework'
import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { I18n } from '../I18n'

/** The client's word for points: every text may name it. */
function getPointNames(state: State) {
  const settings = getVrelSettings(state, 'loyalty')
  return {
    pointNameSingular: settings?.point_name_singular || I18n.t('tarvik.loyalty.defaultPointNameSingular'),
    pointNamePlural: settings?.point_name_plural || I18n.t('tarvik.loyalty.defaultPointNamePlural'),
  }
}

/** Those of the last run serve until the client's settings are there, and follow each change of these, as of the language. */
export function addPointNames({ getState, subscribe }: AppStore) {
  let settings = getVrelSettings(getState(), 'loyalty')
  let pointNames = getPointNames(getState())
  const interpolate = I18n.interpolate
  I18n.interpolate = (i18n, text, values) => interpolate(i18n, text, { ...values, ...pointNames })

  subscribe(() => {
    const latest = getVrelSettings(getState(), 'loyalty')
    if (latest === settings) return
    settings = latest
    pointNames = getPointNames(getState())
  })
}
