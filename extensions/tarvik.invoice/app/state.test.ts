import { announceChange, shouldRefresh } from '@app/resources'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { appDidMount, fetchDigitalReceipts, getDigitalReceipts, reducer } from './state'

test('receipts are stored in a separate list for each filter', async () => {
  const store = startStore({ 'tarvik.invoice': { reducer } })
  appDidMount()
  const receipt = (id: number) => answerWith(200, { data: [{ id, type: 'receipt', attributes: { total: id } }] })
  const { mock } = serve({ favourite: receipt(2), 'receipt/digital': receipt(1) })
  const favourites = '{"receipt.favourite":true}'
  await store.dispatch(fetchDigitalReceipts({ limit: 15 }) as any)
  await store.dispatch(fetchDigitalReceipts({ filter: favourites }) as any)
  expect(mock.calls[0]![0]).toMatch(/\/receipt\/digital\/\?ordering=&filter=%7B%7D&type=tarvik.invoice.digitalReceipts$/)
  expect(getDigitalReceipts(store.getState()).map(({ id }) => id)).toEqual([1])
  expect(getDigitalReceipts(store.getState(), generateFilterKey(favourites)).map(({ id }) => id)).toEqual([2])
})

test('after the points have changed, the list of receipts is reloaded, because it may lack a new purchase', async () => {
  const store = startStore({ 'tarvik.invoice': { reducer } })
  appDidMount()
  serve({ 'receipt/digital': answerWith(200, { data: [] }) })
  await store.dispatch(fetchDigitalReceipts() as any)
  expect(shouldRefresh(getDigitalReceipts(store.getState()))).toBe(false)
  store.dispatch(announceChange('points') as any)
  expect(shouldRefresh(getDigitalReceipts(store.getState()))).toBe(true)
})
