import type { Quest } from '@/core/records'
import type { Reply } from '@/core/services/answers'

/** What can be done with a quest, wherever it is shown. */
export type QuestActions = {
  accept(quest: Quest): Promise<Reply>
  claim(quest: Quest): Promise<Reply>
  /** One step further, and nothing else. */
  count(quest: Quest): Promise<Reply>
  /** To where the quest is done. */
  act(quest: Quest): Promise<Reply>
  /** Missing for everybody but administrators. */
  edit?(quest: Quest): void
  remove?(quest: Quest): void
}
