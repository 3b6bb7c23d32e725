import { accounts } from './accounts'

/** All sample data of the café chain "Dorva": one file a subject, gathered here. `world.data` is a copy of it. */
export const client = {
  accounts,
}
