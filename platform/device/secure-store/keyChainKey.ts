/** The key chain refuses a key with anything but letters, digits, ".", "-" and "_". */
export function keyChainKey(key: string): string {
  return key.replace(/[^A-Za-z0-9._-]/g, '.')
}
