/*
 * Wraps the raw quest steps for the interface. Accepting and claiming pass through a sign-in check
 * first, and a claim or a finished count is then told to the user. Each step hands its answer
 * back, so the caller can still show a refusal.
 */
import type { Quest } from '@/core/records'
import { isRefused } from '@/core/services/answers'
import { useWhereabouts } from '@/core/whereabouts'
import { celebrate } from '@/ui/celebrate'
import { showNumber } from '@/ui/translation/dates'
import type { QuestActions } from './list/questActions'
import { useTranslation } from './texts'
import type { Quests } from './useQuests'

/** The steps of a quest for whoever presses: asks for the sign-in that they need, and tells what they have brought. */
export function useQuestSteps(
  { accept, advance, claim }: Pick<Quests, 'accept' | 'advance' | 'claim'>,
  tell: (text: string) => void,
): Pick<QuestActions, 'accept' | 'count' | 'claim'> {
  const { t } = useTranslation()
  const { currentUser, requireAuth } = useWhereabouts()

  /** Whoever isn't signed in is asked to, and presses again. */
  const signedIn = async (title: string, description: string, step: () => ReturnType<QuestActions['accept']>) => {
    if (currentUser) return step()
    // The callback is empty, so signing in doesn't run the step. The empty object returned
    // afterwards is no refusal and shows no error.
    requireAuth(() => {}, title, description)
    return {}
  }
  const celebrateClaim = async (quest: Quest) => {
    const answer = await claim(quest)
    // A settled claim was paid earlier, so it gets neither confetti nor a message.
    if (isRefused(answer) || 'isSettled' in answer) return answer
    void celebrate({ particleCount: 80, spread: 70, height: 0.7 })
    // A reward of 0 or none in the answer falls through to the quest's own, then to 0.
    tell(t('Berhasil mengklaim +{{reward}} Dew! 💧🎉', { reward: showNumber(answer.rewardDew || quest.rewardDew || 0, t) }))
    return answer
  }

  return {
    accept: (quest) =>
      signedIn(t('Ambil Misi'), t('Masuk ke Quorvane untuk mengambil misi dan mendapatkan hadiah Dew.'), () => accept(quest)),
    claim: (quest) =>
      signedIn(t('Klaim Hadiah Misi'), t('Masuk ke Quorvane untuk mengklaim hadiah Dew Anda.'), () => celebrateClaim(quest)),
    async count(quest) {
      const answer = await advance(quest)
      // Only a completed quest in the answer itself brings the message. A settled answer carries
      // no quest and stays quiet.
      const isDone = !isRefused(answer) && 'quest' in answer && answer.quest?.status === 'completed'
      if (isDone) tell(t('Misi selesai! Klik tombol Klaim Dew untuk mengambil hadiah Anda. 🎉'))
      return answer
    },
  }
}
