import type { reducer } from './extension/app/entries/entries'

// An extension's slice has its line in extensions/state.ts. The template's own stands here, so that its code is checked, too.
declare module '@app/resources' {
  interface State {
    EXTENSION_ID: ReturnType<typeof reducer>
  }
}
