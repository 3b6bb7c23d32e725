import type { ScreenComponent } from '@app/framework'
import { EmptyStateView, Screen } from '@app/kit'
import { ext } from '../names'
import { t } from '../texts'

/** Stands where a screen is still being built. Development builds say which one. */
export function createPendingScreen(name: string): ScreenComponent {
  return function PendingScreen() {
    const message = process.env.EXPO_PUBLIC_DEV
      ? `${ext(name)} is still being built.`
      : t('genericScreen.emptyStateDefaultMessage')
    return (
      <Screen testID={`pending.${name}`}>
        <EmptyStateView icon="about" message={message} />
      </Screen>
    )
  }
}
