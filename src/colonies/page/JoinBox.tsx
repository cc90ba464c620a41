/*
 * Lets a person join a colony by typing an invite code or link. Submitting goes through
 * requireAuth to join, which takes the code out of the text, sends the request and reports the
 * outcome. A single request state drives the button's loading look, the field's invalid mark and
 * the problem below the form.
 */
import { Link2 } from 'lucide-react'
import { type FormEvent, useState } from 'react'
import type { Colony } from '@/core/records'
import type { RequireAuth } from '@/core/session/RequireAuth'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { Input } from '@/ui/Input'
import { inviteCodeIn, joinByCode } from '../dialogs/joinByCode'
import { useTranslation } from '../texts'

type JoinBoxProps = { requireAuth: RequireAuth; onJoined(colony: Colony): void }

export function JoinBox({ requireAuth, onJoined }: JoinBoxProps) {
  const { t } = useTranslation()
  const [typed, setTyped] = useState('')
  const joining = useRequest()

  // Reads the text as it was when the form was submitted, since the closure belongs to that
  // render.
  const join = async () => {
    const code = inviteCodeIn(typed)
    // Text in which no code is found ends here without a request or a message.
    if (!code) return
    const colony = await joining.ask(() => joinByCode(code), t('Kode undangan tidak valid atau colony tidak ditemukan'))
    // On failure the typed text stays, so it can be corrected and sent again.
    if (!colony) return
    // Clears the field if it still holds what was sent. Had "K7XQ2M" been sent and "K7" typed
    // meanwhile, "K7" stays.
    setTyped((latest) => (latest === typed ? '' : latest))
    toast.success(t('Berhasil bergabung dengan {{name}}! 🎉', { name: colony.name }))
    // The toast above appears in either case; the callback depends on this check.
    if (joining.isStillOpen()) onJoined(colony)
  }
  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault()
    requireAuth(join, t('Gabung via Kode'), t('Masuk ke Quorvane untuk bergabung dengan colony via kode undangan.'))
  }

  return (
    <section className="rounded-xl border border-line bg-card p-3 sm:p-4">
      <div className="flex flex-col gap-3 lg:flex-row lg:items-center lg:justify-between">
        <div className="flex min-w-0 items-center gap-3">
          <span className="grid size-10 shrink-0 place-items-center rounded-lg bg-tint text-link">
            <Link2 aria-hidden className="size-5" strokeWidth={1.75} />
          </span>
          <div className="min-w-0">
            <h2 className="text-sm font-semibold">{t('Punya Tautan atau Kode Undangan?')}</h2>
            <p className="text-xs/4.5 text-quiet">{t('Masukkan kode atau tautan colony untuk langsung bergabung ke colony kawan.')}</p>
          </div>
        </div>
        <form onSubmit={submit} className="flex shrink-0 gap-2 lg:w-90">
          <Input
            value={typed}
            autoComplete="off"
            placeholder={t('Contoh: K7XQ2M atau tautannya')}
            aria-label={t('Punya Tautan atau Kode Undangan?')}
            aria-invalid={joining.problem !== ''}
            onChange={({ target }) => {
              setTyped(target.value)
              // An edit makes the last failure outdated, so the message and the invalid mark go.
              joining.setProblem('')
            }}
          />
          <Button type="submit" disabled={!typed.trim()} loading={joining.isRunning} className="pointer-coarse:h-11">
            {t('Gabung')}
          </Button>
        </form>
      </div>
      <FormProblem text={joining.problem} />
    </section>
  )
}
