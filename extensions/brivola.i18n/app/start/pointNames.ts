import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { I18n } from '../I18n'

/** The client's word for points, fixed for the run: every text may name it. */
export function getPointNames(state: unknown) {
  const settings = getVrelSettings(state, 'loyalty')
  return {
    pointNameSingular: settings?.point_name_singular || I18n.t('tarvik.loyalty.defaultPointNameSingular'),
    pointNamePlural: settings?.point_name_plural ?? I18n.t('tarvik.loyalty.defaultPointNamePlural'),
  }
}

export function addPointNames(state: unknown) {
  const pointNames = getPointNames(state)
  const interpolate = I18n.interpolate
  I18n.interpolate = (i18n, text, values) => interpolate(i18n, text, { ...values, ...pointNames })
}
