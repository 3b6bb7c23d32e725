type Native = (...values: any[]) => unknown

/** One run of the app's scripts, from their start until they restart. Late callbacks and promises of an ended run are ignored. */
export class Run {
  isOver = false
  /** The amount of code that has run so far: number of modules, and bytes of readable code. */
  modules = 0
  bytes = 0

  count(module: Native) {
    this.modules++
    this.bytes += module.toString().length
  }

  bind(native: Native): Native {
    const hear =
      (listener: Native) =>
      (...values: unknown[]) =>
        this.isOver ? undefined : listener(...values)
    return function (this: unknown, ...values) {
      const result = native.apply(
        this,
        values.map(value => (typeof value === 'function' ? hear(value as Native) : value)),
      )
      return result instanceof Promise ? new Promise((resolve, reject) => result.then(hear(resolve), hear(reject))) : result
    }
  }
}
