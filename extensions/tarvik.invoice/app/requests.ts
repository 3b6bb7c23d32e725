import { appendFile, type Id, kindOf, path, UPLOAD_LIMIT_MS } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiAnswer, apiOutcome, apiRemoval, apiRepeated, apiRequest } from 'brivola.application/app/customer/apiRequest'
import { retryIfLost } from 'tarvik.loyalty/app/points/retryIfLost'
import type { EventAnswer } from 'tarvik.loyalty/app/records'
import type { DigitalReceipt, ReceiptFile } from './receipts'
import { t } from './texts'

/**
 * Redeems the scanned text of a fiscal receipt, with a photo if the server needs one. Resolves even if the server refuses the
 * receipt: the result says why. Rejects if the outcome is unknown.
 */
export const redeemFiscalReceipt = (body: { receipt: string; image?: string }): Promise<EventAnswer> =>
  retryIfLost<EventAnswer>(
    () =>
      apiOutcome(
        apiRequest(path`/clients/${getClientId()}/rksv-redeem/`, {
          method: 'POST',
          body,
          ...(body.image && { timeout: UPLOAD_LIMIT_MS }),
        }),
      ),
    loyalty_points => ({ success: true, loyalty_points }),
    { hasOtherPoints: true },
  )

export const archiveReceipt = ({ base64, exif }: ReceiptFile) =>
  apiRequest('/receipt/archive/', { method: 'POST', body: { image: base64, exif }, timeout: UPLOAD_LIMIT_MS })

const typesByEnding: [RegExp, string][] = [
  [/\.png$/, 'image/png'],
  [/\.jpe?g$/, 'image/jpeg'],
  [/heic$/, 'image/heic'],
]

/**
 * Returns the form field, name and media type for uploading a file. A missing name is taken from the file's address, and a
 * missing type from the name.
 */
export function describeFile({ uri, type, fileName }: ReceiptFile) {
  const name = fileName || uri.slice(uri.lastIndexOf('/') + 1)
  const mediaType = type || (typesByEnding.find(([ending]) => ending.test(name))?.[1] ?? '')
  return { field: mediaType === 'application/pdf' ? 'pdf_file' : 'image', file: { uri, name, type: mediaType } }
}

/** Uploads a receipt to be checked. If the response's status is 201, the server has accepted it. */
export async function uploadReceipt(receipt: ReceiptFile, fields: Record<string, unknown> = {}) {
  if (!receipt.uri) throw new Error('uri can not be empty')
  const body = new FormData()
  for (const [name, value] of Object.entries(fields)) {
    if (value === undefined || value === null) continue
    body.append(name, typeof value === 'object' ? JSON.stringify(value) : String(value))
  }
  const { field, file } = describeFile(receipt)
  await appendFile(body, field, file)
  return apiAnswer<Pick<EventAnswer, 'actions' | 'code' | 'wait'>>('/receipt/upload/', { method: 'POST', body })
}

export const loadReceipt = (id: Id) => apiRequest<DigitalReceipt>(path`/receipt/digital/${id}/`)

interface Marked {
  success: boolean
  errorTitle?: string
  errorMessage?: string
}

async function changeMark(verb: 'mark' | 'unmark', request: Promise<unknown>): Promise<Marked> {
  try {
    await request
    return { success: true }
  } catch (error) {
    console.warn('A receipt could not be marked or unmarked as favourite', kindOf(error))
    const [errorTitle, errorMessage] = [t(`favouriteReceipt.${verb}ErrorTitle`), t(`favouriteReceipt.${verb}ErrorMessage`)]
    return { success: false, errorTitle, errorMessage }
  }
}

const sendMark = (method: 'POST' | 'DELETE', id: Id) => apiRequest(path`/receipt/favourite/${id}/`, { method })

/** Marks a receipt as favourite. Never rejects. */
export const markAsFavourite = (id: Id) =>
  changeMark(
    'mark',
    apiRepeated(() => sendMark('POST', id)),
  )
export const unmarkAsFavourite = (id: Id) =>
  changeMark(
    'unmark',
    apiRemoval(() => sendMark('DELETE', id)),
  )

export const deleteArchivedReceipt = (id: Id) => apiRemoval(() => apiRequest(path`/receipt/archive/${id}/`, { method: 'DELETE' }))
