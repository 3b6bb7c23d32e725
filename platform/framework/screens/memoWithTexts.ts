import { type ComponentProps, createContext, type FunctionComponent, memo, useContext } from 'react'

/**
 * Changes with the language and the texts of the app. Texts are read while rendering, so components that show texts use this
 * context to render again when it changes.
 */
export const LanguageContext = createContext<string | undefined>(undefined)

/** Like React's `memo`, for components that show texts: also renders again when the texts have changed. */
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
