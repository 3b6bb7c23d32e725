/** Takes parts out of a slice: `pick('appsettings', 'auth.user')`. A part that is not there is left out. */
export function pick(...paths: string[]): (slice: any) => object {
  return slice => {
    const picked = {}
    for (const path of paths) copyPath(slice, picked, path.split('.'))
    return picked
  }
}

function copyPath(from: any, to: any, [name, ...rest]: string[]) {
  const value = from?.[name!]
  if (value === undefined) return
  if (!rest.length) {
    to[name!] = value
    return
  }
  to[name!] ??= {}
  copyPath(value, to[name!], rest)
}
