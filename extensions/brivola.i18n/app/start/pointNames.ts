import type { AppStore } from '@app/framework'
import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { I18n } from '../I18n'

function getPointNames(state: State) {
  const settings = getVrelSettings(state, 'loyalty')
  return {
    pointNameSingular: settings?.point_name_singular || I18n.t('tarvik.loyalty.defaultPointNameSingular'),
    pointNamePlural: settings?.point_name_plural || I18n.t('tarvik.loyalty.defaultPointNamePlural'),
  }
}

/**
 * Makes the client's name for points available to every text. It is looked up each time, because settings and language can
 * change.
 */
export function addPointNames({ getState }: AppStore) {
  const interpolate = I18n.interpolate
  I18n.interpolate = (i18n, text, values) =>
    interpolate(i18n, text, text.includes('{{pointName') ? { ...values, ...getPointNames(getState()) } : values)
}
