import { useQueryClient } from '@tanstack/react-query'
import type { ComponentType } from 'react'

/** Hands a component the cache of server lists. */
export const withQueryClient = (Component: ComponentType<any>): ComponentType<any> =>
  function WithQueryClient(props: object) {
    return <Component {...props} queryClient={useQueryClient()} />
  }
