import { EmptyStateView, ShimmerPlaceholder, Spinner, Toast, View } from '@app/kit'
import { useText } from '../texts'

const doNothing = () => {}

export function States() {
  const text = useText()
  return (
    <View style={{ gap: 15 }}>
      <View style={{ height: 260 }}>
        <EmptyStateView
          icon="error"
          message={text('Die Prämien konnten nicht geladen werden.', 'The rewards could not be loaded.')}
          retryButtonTitle={text('Nochmal versuchen', 'Try again')}
          onRetry={doNothing}
        />
      </View>
      <Spinner />
      <ShimmerPlaceholder style={{ height: 15, width: 220 }} />
      <Toast
        kind="success"
        title={text('Gespeichert', 'Saved')}
        message={text('Dein Profil ist aktuell.', 'Your profile is up to date.')}
      />
      <Toast kind="error" title={text('Keine Verbindung', 'No connection')} />
      <Toast
        kind="action"
        title={text('Neue Version', 'New version')}
        confirmButtonText={text('Neu starten', 'Restart')}
        onConfirm={doNothing}
      />
    </View>
  )
}
