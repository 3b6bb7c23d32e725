const BYTES_PER_MB = 1024 * 1024

/** `limit` is in MB; -1 means no limit. An unknown size is allowed. */
export const isAllowedFileSize = (bytes: number | undefined, limit: number): boolean =>
  limit === -1 || !bytes || bytes <= 0 || bytes / BYTES_PER_MB <= limit
