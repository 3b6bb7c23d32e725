/** The server's error code, or the status where it sent none; empty when there is neither. */
export const getStatusCode = (failure: any): string | number =>
  failure?.payload?.response?.data?.code || failure?.payload?.response?.code || failure?.payload?.status || failure?.status || ''
