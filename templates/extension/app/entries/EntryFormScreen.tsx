import { showAlert } from '@app/device/alert'
import { randomId } from '@app/device/crypto'
import { notice } from '@app/device/toast'
import { useBusy } from '@app/framework'
import { KeyboardAwareScrollView, Screen } from '@app/kit'
import { invalidate, mayHaveWorked, useOnVisit } from '@app/resources'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import type { Field } from 'tarvik.auth/app/fields/Field'
import { FieldInput } from 'tarvik.auth/app/fields/FieldInput'
import { useFaults } from 'tarvik.auth/app/fields/useFaults'
import { useSending } from 'tarvik.auth/app/fields/useSending'
import { useTyped } from 'tarvik.auth/app/fields/useTyped'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { withHint, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ext } from '../names'
import { t } from '../texts'
import { ENTRIES, type Entry, hasArrived, saveEntry } from './entries'

const form = ext('EntryFormScreen')

export default function EntryFormScreen({ navigation }: ScreenProps) {
  const dispatch = useDispatch()
  // Keeps what the customer has typed until the app restarts, even if they leave the screen. After an attempt to save, it has an id.
  const { typed, type, forget } = useTyped<Entry>(form)
  const { faults, mark, unmark } = useFaults()
  const { isBusy, send } = useSending({
    form,
    navigation,
    reload: () => dispatch(invalidate(ENTRIES)),
    onSentLater: () => notice(t('entrySaved')),
  })

  // The last entry may have arrived although the response was lost. Then the form starts a new one.
  const { isBusy: isChecking, run: check } = useBusy()
  useOnVisit(() => {
    const { id, title = '' } = typed
    if (!id) return
    check(async () => {
      if (!(await hasArrived({ ...typed, id, title }))) return
      forget(typed)
      notice(t('entrySaved'))
    })
  })

  function submit() {
    mark({})
    if (!typed.title?.trim()) return mark({ title: t('titleMissing') })
    const entry = { title: '', ...typed, id: typed.id ?? randomId() }
    type(entry)
    send(
      async () => {
        await saveEntry(entry)
        forget(entry)
      },
      error => {
        const [title, message] = wordsFor(error, t('notSavedTitle'), t('tryAgain'))
        showAlert(title, withHint(message, mayHaveWorked(error) && t('maybeSaved')))
      },
    )
  }

  const field = (name: 'title' | 'text', more: Omit<Field, 'label'>) => (
    <FieldInput
      field={{ label: t(name), testID: `entry.${name}`, keepsLabel: true, ...more }}
      value={typed[name]}
      error={faults[name]}
      onChange={value => {
        // Another text needs another id. Otherwise, it could replace one that has arrived although the response was lost.
        type({ [name]: value, id: undefined })
        unmark(name)
      }}
    />
  )
  return (
    <Screen testID="screen.entryForm">
      <KeyboardAwareScrollView>
        {field('title', { type: 'text' })}
        {field('text', { type: 'longText' })}
        <VrelButton testID="entry.save" viewStyle={{ marginVertical: 15 }} loading={isBusy || isChecking} onPress={submit}>
          {t('save')}
        </VrelButton>
      </KeyboardAwareScrollView>
    </Screen>
  )
}
