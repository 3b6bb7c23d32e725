/** Types the error in `promise.catch` as unknown, as in `catch (error)`. Use `readFailure` to read it. */
interface Promise<T> {
  catch<R = never>(onRejected?: ((error: unknown) => R | PromiseLike<R>) | null): Promise<T | R>
}
