export const ERROR_TYPE = {
  API_POINTS_LIMIT_REACHED: 'apiPointsLimitReached',
  YOUTUBE_GENERIC_ERROR: 'youtubeGenericError',
} as const

interface YoutubeError {
  type: (typeof ERROR_TYPE)[keyof typeof ERROR_TYPE]
  message: string
}

/** What the video service says about a failed request; nothing when the failure is not its own. */
export function resolveYoutubeError(failure: unknown): YoutubeError | null {
  const error = (failure as any)?.payload?.response?.error
  const [first] = Array.isArray(error?.errors) ? error.errors : []
  if (!first) return null
  const isLimit = error.code === 403 && first.domain === 'youtube.quota' && first.reason === 'quotaExceeded'
  return isLimit
    ? { type: ERROR_TYPE.API_POINTS_LIMIT_REACHED, message: 'Daily Youtube API points limit reached' }
    : { type: ERROR_TYPE.YOUTUBE_GENERIC_ERROR, message: String(first.reason) }
}
