/** The keychain only accepts letters, digits, ".", "-" and "_" in keys. */
export function keyChainKey(key: string): string {
  return key.replace(/[^A-Za-z0-9._-]/g, '.')
}
