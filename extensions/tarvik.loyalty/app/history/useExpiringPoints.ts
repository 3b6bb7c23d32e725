import { API_ENDPOINT, getClientId } from '@app/client'
import { showAlert } from '@app/device/alert'
import { path, request } from '@app/resources'
import { useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useState } from 'react'
import { getAccessToken } from 'tarvik.auth/app/state/selectors'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { resolveResponse } from 'tarvik.vrelmont/app/responses/resolveResponse'
import { errorMessages, errorTitles } from '../errorTexts'

export interface ExpiringPoints {
  sum: number
  activities: { uuid: string; remaining_points: number; expiration_date: string }[]
}

async function load(accessToken: string | null): Promise<ExpiringPoints> {
  const address = `${API_ENDPOINT}${path`/customer-relationships/${getClientId()}/points-expiring/`}`
  const headers = {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    Authorization: `Token ${accessToken}`,
  }
  const { responseJson } = await resolveResponse(await request(address, { headers }), true)
  return { sum: responseJson.sum || 0, activities: responseJson.activities ?? [] }
}

/** A refusal comes with its answer, a lost connection as an error. */
function alertFailure(failure: any) {
  const error = failure?.responseJson ?? (failure instanceof Error ? failure : 'UNEXPECTED_ERROR')
  showAlert(getErrorTitle(error, errorTitles), getErrorMessage(error, errorMessages))
}

/** Asks once for each opening of the screen, and again when the customer wants to. */
export function useExpiringPoints() {
  const accessToken = useSelector(getAccessToken)
  const [state, setState] = useState<'loading' | 'failed' | ExpiringPoints>('loading')
  const reload = useCallback(async () => {
    setState('loading')
    try {
      setState(await load(accessToken))
    } catch (failure) {
      setState('failed')
      alertFailure(failure)
    }
  }, [accessToken])
  useEffect(() => void reload(), [reload])
  return { state, reload }
}
