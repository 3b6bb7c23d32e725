export { I18n } from './app/I18n'
export { LocalizationContext, LocalizationProvider } from './app/LocalizationProvider'
export { selectors } from './app/state'
