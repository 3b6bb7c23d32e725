/** `catch (error)` gives something unknown, and so does this: `readFailure` looks into it. */
interface Promise<T> {
  catch<R = never>(onRejected?: ((error: unknown) => R | PromiseLike<R>) | null): Promise<T | R>
}
