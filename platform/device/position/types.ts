export type Position = {
  /** Whether the device's own switch for positions is on. */
  servicesOn(): Promise<boolean>
  /** Rejects without the permission, and after `timeout` (15 s). `maxAge`: how old a known position may be, in milliseconds. */
  read(options?: ReadOptions): Promise<{ coords: { latitude: number; longitude: number } }>
}

export type ReadOptions = { accuracy?: 'low' | 'high'; timeout?: number; maxAge?: number }
