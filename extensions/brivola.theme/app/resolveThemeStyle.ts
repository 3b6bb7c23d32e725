import { currentVariables, type Style, setVariables } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { sizeVariables } from './sizeVariables'

export type ThemeResolvers = Record<string, unknown>

/** Applies a theme's variables and computes the app's styles from them. If that fails, the previous variables are restored. */
export function resolveThemeStyle({ canonicalName, settings }: Theme, resolvers: ThemeResolvers): Style {
  const resolver = Object.hasOwn(resolvers, canonicalName) ? resolvers[canonicalName] : undefined
  if (!resolver) {
    throw new Error(
      `Resolving "${canonicalName}" but couldn't be found in application.This usually happen when theme extension is not installed.`,
    )
  }
  if (typeof resolver !== 'function') throw new Error(`Theme "${canonicalName}" is not exporting a function.`)
  const former = currentVariables()
  setVariables({ ...sizeVariables, ...settings?.variables })
  try {
    return resolver()
  } catch (error) {
    setVariables(former)
    throw error
  }
}
