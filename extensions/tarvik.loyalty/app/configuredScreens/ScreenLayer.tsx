import { createContext, Fragment, type ReactNode, useContext, useEffect, useId, useState } from 'react'

type Show = (id: string, content: ReactNode) => void
const LayerContext = createContext<Show | undefined>(undefined)

/** Offers what it holds a layer above everything that scrolls. Inside another one, such as a tab, the outer one serves. */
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

/** Draws its children in the screen's layer: a sheet would be cut off where its component ends. */
export function InScreenLayer({ children }: { children: ReactNode }) {
  const show = useContext(LayerContext)
  const id = useId()
  useEffect(() => show?.(id, children), [show, id, children])
  useEffect(() => () => show?.(id, null), [show, id])
  return show ? null : children
}
