import { copyStatics, type ScreenComponent } from '@app/framework'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getHiddenShortcuts } from 'brivola.application/app/state/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, useMemo } from 'react'
import { NoContent, NoScreens } from '../empty/EmptyScreens'
import { getRouteParams } from '../routing/routeParams'
import { getFirstShortcut } from '../state/firstShortcut'

/** A folder that has nothing to show says so; hidden children are left out. Content folders list content instead of children. */
export function withChildrenRequired(Folder: ComponentType<any>): ScreenComponent {
  return copyStatics(Folder, function ShortcutChildrenRequired(props: { route: { params?: object }; shortcut?: Shortcut }) {
    const shortcut = getRouteParams(props).shortcut ?? props.shortcut
    const rootId = useSelector(getFirstShortcut)?.id
    const hiddenShortcuts = useSelector(getHiddenShortcuts)
    const visible = useMemo(
      () => ({ ...shortcut, children: shortcut?.children?.filter(({ id }) => !hiddenShortcuts.includes(id)) ?? [] }),
      [shortcut, hiddenShortcuts],
    )
    if (!shortcut?.children?.length && !shortcut?.settings?.parentCategory) {
      return shortcut && shortcut.id === rootId ? <NoScreens /> : <NoContent title={shortcut?.title} />
    }
    return <Folder {...props} shortcut={visible} />
  })
}
