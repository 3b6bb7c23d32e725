import { CallingCodeButton, type CountryPickerButtonProps } from 'tarvik.auth/app/fields/CallingCodeButton'
import { t } from './texts'

/** The country in front of a phone number. */
export const CountryPickerButton = (props: CountryPickerButtonProps) => (
  <CallingCodeButton searchPlaceholder={t('countryPickerButton.placeholder')} {...props} />
)
