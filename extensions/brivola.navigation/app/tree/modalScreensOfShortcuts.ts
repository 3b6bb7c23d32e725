import type { Shortcut } from 'brivola.application/app/configuration/types'
import { collectShortcutScreens, type Screens, settingsOfScreen } from '../navigators/collectShortcutScreens'
import { titleOf } from '../navigators/screenOptions'
import type { ModalScreenEntry } from '../stacks/ModalScreens'

/** Every screen that a shortcut reaches can also open as a modal, with its shortcut. */
export const modalScreensOfShortcuts = (shortcuts: readonly Shortcut[], rootId: string | undefined, screens: Screens) =>
  shortcuts
    .filter(({ id, screen }) => id !== rootId && screen)
    .flatMap(shortcut =>
      collectShortcutScreens(shortcut, screens).map(
        ({ name }): ModalScreenEntry => ({
          name,
          initialParams: { shortcut, screenSettings: settingsOfScreen(shortcut, name) },
          options: titleOf(shortcut),
        }),
      ),
    )
