/** Gives the error in `promise.catch` the type `unknown`. Use `readFailure` to read it. */
interface Promise<T> {
  catch<R = never>(onRejected?: ((error: unknown) => R | PromiseLike<R>) | null): Promise<T | R>
}
