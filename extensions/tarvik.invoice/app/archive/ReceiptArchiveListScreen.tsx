import { showAlert } from '@app/device/alert'
import { oneAtATime } from '@app/framework'
import { Divider, ListView, Screen, SectionHeader, Text, View } from '@app/kit'
import { type Id, kindOf, useResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useCallback, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { RefreshControl } from 'tarvik.core-ui/app/lists/RefreshControl'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { ext } from '../names'
import type { ArchivedReceipt } from '../receipts'
import { deleteArchivedReceipt } from '../requests'
import { fetchArchivedReceipts, getArchivedReceipts } from '../state'
import { t } from '../texts'
import { ArchivedReceiptRow } from './ArchivedReceiptRow'

const showDeleteConfirmAlert = (onPress: () => void) =>
  showAlert(t('receiptArchiveListScreen.deleteAlertTitle'), t('receiptArchiveListScreen.deleteAlertMessage'), [
    { text: t('receiptArchiveListScreen.deleteAlertButtonCancel'), style: 'cancel' },
    { text: t('receiptArchiveListScreen.deleteAlertButtonConfirm'), style: 'destructive', onPress },
  ])

/** Lists photos of receipts that the customer keeps, for example for a warranty. */
export default function ReceiptArchiveListScreen() {
  const list = useResourceList<ArchivedReceipt>(getArchivedReceipts, { load: fetchArchivedReceipts })
  const { refresh } = list
  const [deleting, setDeleting] = useState(0)

  const remove = useCallback(
    async (id: Id) => {
      setDeleting(count => count + 1)
      try {
        await oneAtATime(`archived receipt ${id}`, () => deleteArchivedReceipt(id))
      } catch (error) {
        console.warn('The archived receipt could not be deleted', kindOf(error))
        showAlert(
          ...wordsFor(error, t('receiptArchiveListScreen.deleteErrorTitle'), t('receiptArchiveListScreen.deleteErrorMessage')),
        )
      }
      await refresh()
      setDeleting(count => count - 1)
    },
    [refresh],
  )
  const renderRow = useCallback(
    (receipt: ArchivedReceipt) => (
      <ArchivedReceiptRow receipt={receipt} onDelete={() => showDeleteConfirmAlert(() => void remove(receipt.id))} />
    ),
    [remove],
  )
  return (
    <Screen testID="screen.receiptArchive">
      <ListView
        list={list}
        loading={list.status.isBusy || deleting > 0}
        RefreshControl={RefreshControl}
        removeClippedSubviews
        renderHeader={() => <Header hasFailed={list.status.isError} refresh={refresh} />}
        renderRow={renderRow}
      />
    </Screen>
  )
}

const Header = ({ hasFailed, refresh }: { hasFailed: boolean; refresh: () => void }) => (
  <>
    <SectionHeader styleName="md-gutter-top">{t('receiptArchiveListScreen.receiptListCaption')}</SectionHeader>
    <View styleName="md-gutter">
      <Text styleName="md-gutter-bottom">{t('receiptArchiveListScreen.receiptListDescription')}</Text>
      <VrelButton testID="receiptArchive.add" onPress={() => navigateTo(ext('ScanInvoiceScreen'), { isReceiptArchive: true })}>
        {t('receiptArchiveListScreen.uploadButtonText')}
      </VrelButton>
    </View>
    {hasFailed && <LoadFailure isPart message={t('receiptArchiveListScreen.receiptArchiveErrorMessage')} onRetry={refresh} />}
    <Divider styleName="line" />
  </>
)
