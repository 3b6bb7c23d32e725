/** Replaces characters that the keychain doesn't accept in names. It only accepts letters, digits, ".", "-" and "_". */
export function keyChainKey(key: string): string {
  return key.replace(/[^A-Za-z0-9._-]/g, '.')
}
