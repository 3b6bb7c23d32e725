import { getExtension } from '@app/framework'
import { kindOf } from '@app/resources'

/** Functions of optional extensions for monitoring. Builds without such an extension report nothing. */
interface ErrorMonitoring {
  Sentry?: { captureException(error: unknown, details: object): void }
  createTransaction(name: string): Measurement
  createSpan(transaction: Measurement, first: unknown, name: string, second: unknown): Measurement
}
interface Measurement {
  finish(): void
}
interface EventLogger {
  sendLogEvent(name: string, parameters: object): unknown
  toggleFirebaseAnalytics?(): unknown
}

const getLogger = () => getExtension<EventLogger>('tarvik.firebase-analytics')
const getMonitoring = () => getExtension<ErrorMonitoring>('tarvik.sentry')

export async function logFirebaseAnalytics(eventName: string, parameters: object): Promise<void> {
  const logger = getLogger()
  if (!logger) return console.log('tarvik.firebase is not available')
  try {
    await logger.sendLogEvent(eventName, parameters)
  } catch (error) {
    console.log(`The event "${eventName}" could not be logged`, kindOf(error))
  }
}

export const dispatchRewardViewEvent = (id: string | number, name: string) =>
  void logFirebaseAnalytics('reward_view', { id, name })

export async function enableDataCollection(): Promise<void> {
  await getLogger()?.toggleFirebaseAnalytics?.()
}

/** Reports an error. Never throws. */
export function logSentryError(error: unknown, context: string | null = null, extension: string | null = null): void {
  try {
    const sentry = getMonitoring()?.Sentry
    if (!sentry) {
      console.warn('Sentry extension not available')
      return
    }
    const reported = error instanceof Error ? error : new Error(kindOf(error))
    if (context) reported.name = `${reported.name} | ${context}`
    sentry.captureException(reported, { tags: { extension } })
  } catch (failure) {
    console.log('Error while logging Sentry error', kindOf(failure))
  }
}

const transactions = new Map<string, Measurement>()
const spans = new Map<string, Map<string, Measurement>>()

export function startTransaction(name: string): Measurement | null {
  const monitoring = getMonitoring()
  if (!monitoring) return null
  const transaction = monitoring.createTransaction(name)
  transactions.set(name, transaction)
  return transaction
}

export const getTransaction = (name: string): Measurement | undefined => transactions.get(name)

export function finishTransaction(name: string): void {
  try {
    transactions.get(name)?.finish()
  } catch (error) {
    console.log(`The transaction "${name}" could not be finished`, kindOf(error))
  }
}

export function startSpan(transactionName: string, name: string, first?: unknown, second?: unknown): Measurement | null {
  const transaction = transactions.get(transactionName)
  const monitoring = getMonitoring()
  if (!transaction || !monitoring) return null
  const span = monitoring.createSpan(transaction, first, name, second)
  spans.set(transactionName, (spans.get(transactionName) ?? new Map()).set(name, span))
  return span
}

export const getSpan = (transactionName: string, name: string): Measurement | null | undefined =>
  spans.has(transactionName) ? spans.get(transactionName)?.get(name) : null

export const finishSpan = (transactionName: string, name: string): void => getSpan(transactionName, name)?.finish()
