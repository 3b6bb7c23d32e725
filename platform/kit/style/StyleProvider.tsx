import { type ReactNode, useMemo } from 'react'
import { baseScope, ScopeContext } from './bindStyle'
import { KeyboardSupport } from './KeyboardSupport'
import type { Style } from './merge'
import { createScope } from './scope'

/** Gives every bound component below it the finished app style. */
export function StyleProvider({ style, children }: { style: Style; children: ReactNode }) {
  const scope = useMemo(() => (Object.keys(style).length ? createScope(style) : baseScope()), [style])
  return (
    <ScopeContext.Provider value={scope}>
      <KeyboardSupport>{children}</KeyboardSupport>
    </ScopeContext.Provider>
  )
}
