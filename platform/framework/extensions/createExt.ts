/** Makes the `ext` of an extension: it gives the extension's id, or a local name behind the id and a dot. */
export function createExt(id: string): (name?: string) => string {
  return name => (name ? `${id}.${name}` : id)
}
