import { after, priorities, setPriority } from '@app/framework'
import { useSelector } from 'brivola.redux/app/state'
import { createContext, type ReactNode } from 'react'
import { selectors } from './state'

/** The selected locale: who reads it draws its texts anew when the language changes. */
export const LocalizationContext = createContext<string | undefined>(undefined)

export function LocalizationProvider({ children }: { children: ReactNode }) {
  return <LocalizationContext value={useSelector(selectors.getSelectedLocale)}>{children}</LocalizationContext>
}

export const renderProvider = (children: ReactNode) => <LocalizationProvider>{children}</LocalizationProvider>
setPriority(renderProvider, after(priorities.STORE))
