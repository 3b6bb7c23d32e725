import { after, LanguageContext, priorities, setPriority } from '@app/framework'
import { useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { selectors } from './state'

export function LocalizationProvider({ children }: { children: ReactNode }) {
  return <LanguageContext value={useSelector(selectors.getSelectedLocale)}>{children}</LanguageContext>
}

export const renderProvider = (children: ReactNode) => <LocalizationProvider>{children}</LocalizationProvider>
setPriority(renderProvider, after(priorities.STORE))
