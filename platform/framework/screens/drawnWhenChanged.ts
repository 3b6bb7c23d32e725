import { type ComponentProps, createContext, type FunctionComponent, memo, useContext } from 'react'

/** Differs with the words of the app. Texts are read while drawing: whoever shows some reads this, too, and is drawn anew in others. */
export const LanguageContext = createContext<string | undefined>(undefined)

/** React's `memo`, for whatever shows texts: drawn again when it is given something new, or when these have changed. */
export function drawnWhenChanged<Component extends FunctionComponent<any>>(
  draw: Component,
  isSame?: (before: Readonly<ComponentProps<Component>>, after: Readonly<ComponentProps<Component>>) => boolean,
): Component {
  const Steady = (props: ComponentProps<Component>) => {
    useContext(LanguageContext)
    return draw(props)
  }
  return memo(Steady, isSame) as unknown as Component
}
