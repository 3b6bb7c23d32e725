import type { ScreenComponent } from '@app/framework'
import { EmptyStateView, Screen } from '@app/kit'
import { t } from './texts'

/** Stands where a screen is still being built. Development builds say which one. */
export function createPendingScreen(screenId: string): ScreenComponent {
  return function PendingScreen() {
    const message = process.env.EXPO_PUBLIC_DEV
      ? `${screenId} is still being built.`
      : t('genericScreen.emptyStateDefaultMessage')
    return (
      <Screen testID={`pending.${screenId}`}>
        <EmptyStateView icon="about" message={message} />
      </Screen>
    )
  }
}
