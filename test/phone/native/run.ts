type Native = (...values: any[]) => unknown

/** One run of the scripts. What the native side answers after its end reaches nobody. */
export class Run {
  isOver = false
  /** How much code the engine has run so far, in its readable form. */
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
