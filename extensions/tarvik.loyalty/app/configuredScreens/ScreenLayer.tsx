import { createContext, Fragment, type ReactNode, useContext, useEffect, useId, useState } from 'react'

type Show = (id: string, content: ReactNode) => void
const LayerContext = createContext<Show | undefined>(undefined)

/** Provides a layer above the scrolling content, for `InScreenLayer`. Nested screens share the outer screen's layer. */
export function ScreenLayer({ children }: { children: ReactNode }) {
  const outer = useContext(LayerContext)
  return outer ? children : <OwnLayer>{children}</OwnLayer>
}

function OwnLayer({ children }: { children: ReactNode }) {
  const [shown, setShown] = useState<Record<string, ReactNode>>({})
  const [show] = useState<Show>(() => (id: string, content: ReactNode) => setShown(others => ({ ...others, [id]: content })))
  return (
    <LayerContext.Provider value={show}>
      {children}
      {Object.entries(shown).map(([id, content]) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
    </LayerContext.Provider>
  )
}

/** Draws its children on top of the whole screen. Used for the customer's card, which would otherwise be cut off. */
export function InScreenLayer({ children }: { children: ReactNode }) {
  const show = useContext(LayerContext)
  const id = useId()
  useEffect(() => show?.(id, children), [show, id, children])
  useEffect(() => () => show?.(id, null), [show, id])
  return show ? null : children
}
