import { path } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'

export async function fetchPointPoolById(key?: string): Promise<object> {
  if (!key) throw new Error('Stamp pass key is not provided')
  return apiRequest(path`/clients/${getClientId()}/point_pool/${key}/`)
}
