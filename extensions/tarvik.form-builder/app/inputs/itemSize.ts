const BYTES_PER_MB = 1024 * 1024

/** `limit` is in MB. -1 means no limit. A file is allowed if its size is unknown. */
export const isAllowedFileSize = (bytes: number | undefined, limit: number): boolean =>
  limit === -1 || !bytes || bytes <= 0 || bytes / BYTES_PER_MB <= limit
