import type { AppStore } from '@app/framework'
import type { State } from '@app/resources'
import { getVrelSettings } from '@app/shell/settings/selectors'
import { I18n } from '../I18n'

/** The client's word for points: every text may name it. */
function getPointNames(state: State) {
  const settings = getVrelSettings(state, 'loyalty')
  return {
    pointNameSingular: settings?.point_name_singular || I18n.t('tarvik.loyalty.defaultPointNameSingular'),
    pointNamePlural: settings?.point_name_plural ?? I18n.t('tarvik.loyalty.defaultPointNamePlural'),
  }
}

/**
 * Fixed for the run once its own settings are there. Until then those of the last run serve, which may have been in
 * another language.
 */
export function addPointNames({ getState, subscribe }: AppStore) {
  const former = getVrelSettings(getState(), 'loyalty')
  let pointNames = getPointNames(getState())
  const interpolate = I18n.interpolate
  I18n.interpolate = (i18n, text, values) => interpolate(i18n, text, { ...values, ...pointNames })

  const stop = subscribe(() => {
    if (getVrelSettings(getState(), 'loyalty') === former) return
    stop()
    pointNames = getPointNames(getState())
  })
}
