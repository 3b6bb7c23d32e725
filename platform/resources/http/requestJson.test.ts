import { dev } from '@app/device/dev'
import { isLost, mayHaveWorked } from '../requests/failure'
import { requestJson } from './requestJson'

const failed = new TypeError('Network request failed')
const timedOut = Object.assign(new Error('The request was aborted'), { name: 'AbortError' })

test.each<[string, { before: boolean; after: boolean; error?: Error }, boolean]>([
  ["can't have worked if there was no connection", { before: false, after: false }, false],
  ['may have worked if the connection broke in the meantime', { before: true, after: false }, true],
  ['may have worked if the phone has noticed too late that it is online', { before: false, after: true }, true],
  // Without a connection, requests fail at once.
  ['may have worked if it has timed out, whatever the phone reports', { before: false, after: false, error: timedOut }, true],
])('a request without a response %s', async (_, { before, after, error = failed }, mayHave) => {
  dev.network.set({ isConnected: before })
  const request = requestJson('https://api.example/', { method: 'POST' }, async () => {
    dev.network.set({ isConnected: after })
    throw error
  })
  const failure = await request.catch(error => error)
  expect([isLost(failure), mayHaveWorked(failure)]).toEqual([true, mayHave])
})
