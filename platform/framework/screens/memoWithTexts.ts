import { type ComponentProps, createContext, type FunctionComponent, memo, useContext } from 'react'

/**
 * The value of this context changes when the customer chooses another language, or when the app's texts change. Components that
 * show texts read the context, so that they render again with the new texts.
 */
export const LanguageContext = createContext<string | undefined>(undefined)

/** Like React's `memo`, but the component also renders again when the app's texts or language have changed. */
export function memoWithTexts<Component extends FunctionComponent<any>>(
  draw: Component,
  isSame?: (before: Readonly<ComponentProps<Component>>, after: Readonly<ComponentProps<Component>>) => boolean,
): Component {
  const Steady = (props: ComponentProps<Component>) => {
    useContext(LanguageContext)
    return draw(props)
  }
  return memo(Steady, isSame) as unknown as Component
}
