import type { reducer } from './extension/app/entries/entries'
import type { entries } from './styles'

// An extension's slice has its line in extensions/state.ts, its style entries stand in the style sheet. The template's own are
// named here, so that its code is checked, too.
declare module '@app/resources' {
  interface State {
    EXTENSION_ID: ReturnType<typeof reducer>
  }
}

type TemplateEntries = typeof entries

declare module '@app/kit' {
  interface Sheet extends TemplateEntries {}
}
