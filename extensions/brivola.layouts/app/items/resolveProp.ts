/** Where an item has a value: a path such as "video.thumbnailurl", or a function of the item. */
export type Resolver<Item = any> = string | ((item: Item) => unknown)

/** The value that the resolver finds in the item; the default when there is no resolver or no value. */
export function resolveProp<Item>(item: Item, resolver: Resolver<Item> | undefined, defaultValue?: unknown): any {
  if (!resolver) return defaultValue
  const value =
    typeof resolver === 'function' ? resolver(item) : resolver.split('.').reduce((inner: any, name) => inner?.[name], item)
  return value ?? defaultValue
}
