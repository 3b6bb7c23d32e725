import { lazyPart } from '@app/kit'
import type { ComponentType } from 'react'

/** What every dialog is given beside its own properties. */
export interface GlobalModalProps {
  closeModal: () => void
  /** Changes the frame around the dialog, such as its title. */
  updateModalProps: (props: Record<string, any>) => void
}

const components = new Map<string, ComponentType<any>>([
  ['GlobalModalView', lazyPart(async () => (await import('./GlobalModalView')).GlobalModalView)],
])

/** Makes dialogs known under the names by which anybody may ask for them. */
export function registerGlobalModalComponents(added: Record<string, ComponentType<any>>): void {
  if (typeof added !== 'object' || added === null) {
    console.warn('Trying to attach components with invalid structure: ', added)
    return
  }
  for (const [name, component] of Object.entries(added)) components.set(name, component)
}

export const getGlobalModalComponent = (name: string): ComponentType<any> | undefined => components.get(name)
