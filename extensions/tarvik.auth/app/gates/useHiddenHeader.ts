import { useLayoutEffect } from 'react'

/** Screens that the customer must not leave have no header. */
export function useHiddenHeader(navigation: any) {
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation])
}
