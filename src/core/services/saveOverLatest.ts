import { inTurn } from '../outbox/inTurn'

/**
 * For whoever loads a record, lays a change over it and saves it whole: what another tab is just saving would else be undone.
 * Within such a save there is no second one, which would wait for it for good.
 */
export const saveOverLatest = <T>(save: () => Promise<T>): Promise<T> => inTurn('latest', save)
