/** The client's own icons: addresses of pictures by icon name, which its server sends at the start. */
export const IconRegistry = {
  icons: new Map<string, string>(),
  setIcons(icons: Record<string, string> = {}): void {
    IconRegistry.icons = new Map(Object.entries(icons ?? {}))
  },
  getIcon: (name = ''): string | undefined => IconRegistry.icons.get(name),
}
