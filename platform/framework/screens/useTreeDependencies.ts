import { useEffect, useEffectEvent } from 'react'
import type { TreeComponentProps, TreeDependency } from './parseGenericTree'

/** Tells the configured screen what a component of it needs: as it appears, and when it needs something else. */
export function useTreeDependencies(
  componentMounted: TreeComponentProps['componentMounted'],
  ...dependencies: (TreeDependency | false)[]
) {
  const needed = dependencies.filter(dependency => dependency !== false)
  const names = needed.map(({ name }) => name).join()
  const announce = useEffectEvent(() => componentMounted?.(true, needed))
  useEffect(() => {
    if (names) announce()
  }, [names])
}
