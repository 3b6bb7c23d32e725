import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { hasLoaded, useOnReturn } from '@app/resources'
import { MissingPart } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ext } from '../names'
import { t } from '../texts'
import { EntryRow } from './EntryListScreen'
import { ENTRIES, fetchEntries, getEntries } from './entries'

/** The part of a configured screen, such as the home screen, that shows the first entry, or a button for adding one. */
export function EntryTile({ componentMounted }: TreeComponentProps) {
  const dispatch = useDispatch()
  const entries = useSelector(getEntries)
  const load = () => dispatch(fetchEntries())
  useTreeDependencies(componentMounted, { name: ENTRIES, func: load })
  useOnReturn(load)

  if (!hasLoaded(entries)) return <MissingPart data={entries} tryAgain={load} />
  if (entries[0]) return <EntryRow {...entries[0]} />
  return (
    <VrelButton testID="entryTile.add" onPress={() => navigateTo(ext('EntryFormScreen'))}>
      {t('addEntry')}
    </VrelButton>
  )
}
