import type { ById } from 'brivola.navigation/app/routing/routeParams'
import type { reducer } from './extension/app/entries/entries'
import type { screens } from './extension/app/screens'
import type { themeStyles } from './extension/app/theme'

// Real extensions declare these types in `extensions/state.ts` and similar files. The template declares them here, so that its
// code is type-checked, too.
declare module '@app/resources' {
  interface State {
    EXTENSION_ID: ReturnType<typeof reducer>
  }
}

type TemplateEntries = typeof themeStyles

declare module '@app/kit' {
  interface Sheet extends TemplateEntries {}
}

type TemplateScreens = ById<'EXTENSION_ID', typeof screens>

declare module 'brivola.navigation/app/routing/routeParams' {
  interface Screens extends TemplateScreens {}
}
