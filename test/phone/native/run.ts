type Native = (...values: any[]) => unknown

/** One run of the app's scripts, from their start until they restart. Late callbacks and promises of an ended run are ignored. */
export class Run {
  isOver = false
  /** How much code has run so far: the number of modules, and the size of their source code. */
  modules = 0
  bytes = 0

  count(module: Native) {
    this.modules++
    this.bytes += module.toString().length
  }

  bind(native: Native): Native {
    const unlessOver =
      (listener: Native) =>
      (...values: unknown[]) =>
        this.isOver ? undefined : listener(...values)
    return function (this: unknown, ...values) {
      const result = native.apply(
        this,
        values.map(value => (typeof value === 'function' ? unlessOver(value as Native) : value)),
      )
      return result instanceof Promise
        ? new Promise((resolve, reject) => result.then(unlessOver(resolve), unlessOver(reject)))
        : result
    }
  }
}
