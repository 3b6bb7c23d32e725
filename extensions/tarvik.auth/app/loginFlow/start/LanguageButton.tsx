import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { ext } from '../../names'
import { getVrelSettings } from '../../state/selectors'
import { Link, type LinkProps } from '../layout/Link'

/** Leads to the choice of a language, where the client offers it before the login. */
export function LanguageButton({ actionData = { screen: ext('SelectLanguageScreen') }, ...props }: Partial<LinkProps>) {
  const [isOffered] = useState(() => getVrelSettings(getStore().getState(), 'auth')?.choose_language_before_signup === true)
  return isOffered ? (
    <Link translationKey="loginScreen.chooseLocale" actionType="NAVIGATE_TO_BRIVOLA_MODAL" actionData={actionData} {...props} />
  ) : null
}
