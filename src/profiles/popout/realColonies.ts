import type { Colony } from '@/core/records'

/** Without the home, which older lists hold as if it were a colony. */
export const realColonies = (colonies: Colony[]): Colony[] =>
  colonies.filter(
    ({ id, name }) => !['quorvane', '@me'].includes(id) && !['pesan langsung', 'direct messages'].includes(name.trim().toLowerCase()),
  )
