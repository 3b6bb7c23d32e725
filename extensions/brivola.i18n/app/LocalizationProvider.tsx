import { after, LanguageContext, priorities, setPriority } from '@app/framework'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { selectors } from './state'

/** Renders all texts again when the language changes, or when the client's word for points arrives from the server. */
export function LocalizationProvider({ children }: { children: ReactNode }) {
  const locale = useSelector(selectors.getSelectedLocale)
  const { point_name_singular, point_name_plural } = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  return <LanguageContext value={[locale, point_name_singular, point_name_plural].join()}>{children}</LanguageContext>
}

export const renderProvider = (children: ReactNode) => <LocalizationProvider>{children}</LocalizationProvider>
setPriority(renderProvider, after(priorities.STORE))
