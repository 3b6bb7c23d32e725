export const isSuccessful = ({ status }: { status: number }): boolean => status >= 200 && status <= 299

export interface ResolvedResponse {
  response: Response
  responseJson: any
}

/** The answer with its JSON. Rejects with the response when it is no JSON, and on a refusal when `rejectOnError` is set. */
export async function resolveResponse(response: Response, rejectOnError = false): Promise<ResolvedResponse> {
  const isJson = response.headers.get('content-type')?.includes('application/json') ?? false
  if (!isJson) throw response
  const resolved = { response, responseJson: await response.json() }
  if (rejectOnError && !isSuccessful(response)) throw resolved
  return resolved
}
