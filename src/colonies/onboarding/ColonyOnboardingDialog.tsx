/*
 * Welcomes a newcomer to a colony in a dialog: its banner and name, a message from the managers,
 * questions about interests, the channels to start in and the rules. The outer component deals
 * with opening and closing; the inner one holds the answers and the agreement to the rules and
 * sends both to the colonies service at the end. Completing leaves a mark in the browser's storage
 * under the colony's id, which keeps the greeting from coming back, whereas closing leaves none.
 */
import { BadgeCheck } from 'lucide-react'
import { useState } from 'react'
import type { Channel, Colony } from '@/core/records'
import { coloniesApi } from '@/core/services/coloniesApi'
import { fullName } from '@/core/services/personFields'
import { readStoredUser } from '@/core/services/storedUser'
import { writeItem } from '@/core/storage'
import { toast } from '@/core/toast'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { Checkbox } from '@/ui/Checkbox'
import { Dialog, DialogBody, DialogContent, DialogDescription, DialogFooter, DialogTitle } from '@/ui/Dialog'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { bannerStyle } from '../colonyBanner'
import { useTranslation } from '../texts'
import { InterestQuestions } from './InterestQuestions'
import { shownOnboarding } from './onboardingFields'
import { StartingChannels } from './StartingChannels'

type ColonyOnboardingDialogProps = {
  isOpen: boolean
  onClose(): void
  activeColony: Colony
  /** The colony's own. */
  channels: Channel[]
  /** Shows managers what newcomers will see: nothing is sent or kept. */
  previewMode?: boolean
}

/** The first thing a new member sees of a colony. */
export function ColonyOnboardingDialog({ isOpen, ...props }: ColonyOnboardingDialogProps) {
  // onOpenChange reports both directions, and only a change to closed is passed on. Whether the
  // dialog is open remains the parent's to decide, through isOpen.
  return (
    <Dialog open={isOpen} onOpenChange={(isNowOpen) => isNowOpen || props.onClose()}>
      <DialogContent showCloseButton={false} className="max-h-[min(94svh,52rem)] p-0 sm:max-w-lg sm:p-0">
        <FirstSteps {...props} />
      </DialogContent>
    </Dialog>
  )
}

/** Lives as long as the dialog is open: the next time everything begins anew. */
function FirstSteps({ onClose, activeColony: colony, channels, previewMode = false }: Omit<ColonyOnboardingDialogProps, 'isOpen'>) {
  const { t } = useTranslation()
  // Worked out again on each render, while the states below read it just once, for their starting
  // values.
  const { welcomeMessage, defaultChannelIds, questions, rules, requireRulesAgreement } = shownOnboarding(colony, channels, t)
  // Maps a question's id to the id of the chosen option. The first option of the first question is
  // chosen beforehand: with q1 offering 'teh' this starts as { q1: 'teh' }. Later questions have
  // no key until they are answered, and without questions the record is empty.
  const [answers, setAnswers] = useState<Record<string, string>>(() => {
    const [first] = questions
    return first?.options[0] ? { [first.id]: first.options[0].id } : {}
  })
  // Starts as true where no agreement is required: the button that completes is disabled until
  // this is true, and there would be no checkbox to tick.
  const [agreedRules, setAgreedRules] = useState(!requireRulesAgreement)
  const completing = useRequest()
  const { name } = colony
  const newcomer = fullName(readStoredUser() ?? {}) || '@member'

  // The order matters: the mark is stored only once the request has succeeded. After a refusal the
  // dialog stays open with the problem above its buttons, and the greeting can still return at a
  // later visit.
  const complete = async () => {
    if (previewMode) {
      toast.success(t('Tes preview Onboarding berhasil! Layar ini siap untuk anggota baru. 🎉'))
      return onClose()
    }
    const request = () => coloniesApi.completeColonyOnboarding(colony.id, { answers, agreedRules })
    if (!(await completing.ask(request, t('Gagal menyelesaikan Onboarding. Silakan coba lagi.')))) return
    // Mark and toast don't depend on isStillOpen, because the service has accepted the answers by
    // now. The check guards onClose alone, as the reply may come after the dialog has been closed.
    writeItem('quorvane_onboarded', true, colony.id)
    toast.success(t('Selamat datang di {{name}}! Selamat mengobrol! 🚀', { name }))
    if (completing.isStillOpen()) onClose()
  }

  // The newcomer's name is given to replaceAll as a function, so that a name containing signs such
  // as $& is inserted as it stands and not read as a replacement pattern. The starting channels
  // are picked from the channels passed in: they keep that order, and a default id without a
  // channel, such as 'dihapus' in the tests, simply doesn't appear.
  return (
    <>
      <DialogBody>
        <div className="h-20 bg-tint" style={bannerStyle(colony.color)} />
        <header className="px-5 sm:px-6">
          <div className="-mt-8 flex items-end justify-between">
            <span className="rounded-full ring-4 ring-card">
              <UserAvatar name={name} imageUrl={colony.iconUrl} size={64} />
            </span>
            {previewMode && <Badge variant="warning">{t('Pratinjau')}</Badge>}
          </div>
          <div className="mt-2.5 flex flex-wrap items-center gap-2">
            <DialogTitle className="text-lg font-bold">{name}</DialogTitle>
            {colony.verified && (
              <Badge variant="info">
                <BadgeCheck aria-hidden />
                {t('Komunitas Resmi')}
              </Badge>
            )}
          </div>
          {colony.description && <DialogDescription className="line-clamp-1 text-sm">{colony.description}</DialogDescription>}
        </header>
        <div className="space-y-6 px-5 py-5 sm:px-6">
          {welcomeMessage.trim() && (
            <figure className="rounded-xl bg-press px-4 py-3">
              <figcaption className="text-xs font-semibold text-quiet">{t('Pesan Sambutan dari Pengelola')}</figcaption>
              <blockquote className="mt-1 text-base wrap-anywhere whitespace-pre-line text-soft">
                “{welcomeMessage.replaceAll('@member', () => newcomer)}”
              </blockquote>
            </figure>
          )}
          {questions.length > 0 && (
            <InterestQuestions
              questions={questions}
              answers={answers}
              onAnswer={(questionId, optionId) => setAnswers((latest) => ({ ...latest, [questionId]: optionId }))}
            />
          )}
          <StartingChannels channels={channels.filter(({ id }) => defaultChannelIds.includes(id))} />
          <section>
            <h3 className="font-semibold">{t('Peraturan Komunitas Colony')}</h3>
            <ol className="mt-2 space-y-2">
              {rules.map((rule, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: a rule is its place, and two may read the same
                <li key={index} className="flex gap-3 text-sm wrap-anywhere">
                  <span className="w-4 shrink-0 text-right font-semibold text-quiet tabular-nums">{index + 1}</span>
                  {rule}
                </li>
              ))}
            </ol>
            {requireRulesAgreement && (
              <label className="mt-3 flex cursor-pointer items-start gap-3 rounded-lg border border-line px-3.5 py-3 text-sm font-medium hover:bg-hover">
                <Checkbox checked={agreedRules} onCheckedChange={setAgreedRules} className="mt-px" />
                {t('Saya telah membaca dan menyetujui semua peraturan colony di atas.')}
              </label>
            )}
          </section>
        </div>
      </DialogBody>
      <div className="shrink-0 px-5 pb-4 sm:px-6">
        <FormProblem text={completing.problem} />
        <DialogFooter className="m-0 border-t-0">
          <Button type="button" variant="ghost" onClick={onClose}>
            {t('Tutup')}
          </Button>
          <Button type="button" disabled={!agreedRules} loading={completing.isRunning} onClick={complete}>
            {t(completing.isRunning ? 'Menyimpan...' : 'Mulai Menjelajah Saluran')}
          </Button>
        </DialogFooter>
      </div>
    </>
  )
}
