/*
 * Loads the points that will expire and gives a screen one state value: 'loading', 'failed' or the
 * loaded data. The effect and the returned reload share one function, so a retry passes through
 * the same states as the first load.
 */
import { getClientId } from '@app/client'
import { path } from '@app/resources'
import { useCallback, useEffect, useState } from 'react'
import { apiRequest } from 'tarvik.auth/app/session/apiRequest'
import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { errorMessages, errorTitles } from '../errorTexts'

export interface ExpiringPoints {
  sum: number
  activities: { uuid: string; remaining_points: number; expiration_date: string }[]
}

async function load(): Promise<ExpiringPoints> {
  const answer = await apiRequest<Partial<ExpiringPoints>>(path`/customer-relationships/${getClientId()}/points-expiring/`)
  // Fills gaps in the answer, so readers of the state can rely on a number and an array.
  return { sum: answer.sum || 0, activities: answer.activities ?? [] }
}

/** Asks once for each opening of the screen, and again when the customer wants to. */
export function useExpiringPoints() {
  const [state, setState] = useState<'loading' | 'failed' | ExpiringPoints>('loading')
  const reload = useCallback(async () => {
    setState('loading')
    try {
      setState(await load())
    } catch (failure) {
      setState('failed')
      alertError(failure, { errorTitles, errorMessages })
    }
  }, [])
  // The empty dependency list keeps reload the same between renders, so this runs once per mount.
  // void drops the promise, because an effect may return only a cleanup function.
  useEffect(() => void reload(), [reload])
  return { state, reload }
}
