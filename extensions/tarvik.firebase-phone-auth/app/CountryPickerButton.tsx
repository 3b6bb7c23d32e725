import { CallingCodeButton, type CountryPickerButtonProps } from 'tarvik.auth/app/fields/CallingCodeButton'
import { t } from './texts'

/** Lets customers choose the country of their phone number. */
export const CountryPickerButton = (props: CountryPickerButtonProps) => (
  <CallingCodeButton searchPlaceholder={t('countryPickerButton.placeholder')} {...props} />
)
