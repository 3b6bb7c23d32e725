import type { Shortcut } from 'brivola.application/app/configuration/types'

export interface Group {
  id: string | number
  title: string
  children: Shortcut[]
}

/** The folder's groups with their children; a child without a group is in none. */
export const groupChildren = ({ settings, children = [] }: Shortcut): Group[] =>
  (settings?.groups ?? []).map(group => ({
    title: '',
    ...group,
    children: children.filter(child => child.settings?.groupId !== undefined && child.settings.groupId === group.id),
  }))
