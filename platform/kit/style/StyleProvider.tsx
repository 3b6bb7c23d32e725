import { type ReactNode, useMemo } from 'react'
import { ScopeContext } from './bindStyle'
import { KeyboardSupport } from './KeyboardSupport'
import type { Style } from './merge'
import { createScope } from './scope'

/** Gives every bound component below it the finished app style; before there is one, the base theme applies to them. */
export function StyleProvider({ style, children }: { style: Style; children: ReactNode }) {
  const scope = useMemo(() => (Object.keys(style).length ? createScope(style) : undefined), [style])
  return (
    <ScopeContext.Provider value={scope}>
      <KeyboardSupport>{children}</KeyboardSupport>
    </ScopeContext.Provider>
  )
}
