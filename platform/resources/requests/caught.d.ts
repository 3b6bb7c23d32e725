/**
 * Makes the error in `promise.catch` unknown, as in `catch (error)`, so that code can't rely on its members. Use `readFailure`.
 */
interface Promise<T> {
  catch<R = never>(onRejected?: ((error: unknown) => R | PromiseLike<R>) | null): Promise<T | R>
}
