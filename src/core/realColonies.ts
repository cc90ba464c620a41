import { homeColonyId } from './localCache'
import type { Colony } from './records'

const homeIds = [homeColonyId, '@me', 'direct-messages']
const homeNames = ['pesan langsung', 'direct messages']

/** Without the home, which older lists hold as if it were a colony. */
export const realColonies = (colonies: Colony[]): Colony[] =>
  colonies.filter(({ id, name }) => !homeIds.includes(id) && !homeNames.includes(name.trim().toLowerCase()))
