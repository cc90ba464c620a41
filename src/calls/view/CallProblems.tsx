/*
 * Gathers what hinders a running call into one polite live region: a lost connection, sound held
 * back by the browser, being deafened, and a failed microphone, camera or screen. The states come
 * from live values, so each notice goes when its state does. Only device problems can be closed by
 * hand, which makes the session forget them.
 */
import { X } from 'lucide-react'
import type { ReactNode } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { useSocketState } from '@/core/socket/SocketProvider'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import type { CallSession } from '../session/createCallSession'
import { isDeafened, setDeafened, voicesHeldBack } from '../session/ownSound'
import { useTranslation } from '../texts'

const notice = 'rounded-lg bg-warn-tint px-3 py-2 text-sm text-warn-text'
/**
 * Also the order in which the problems are listed, and the keys into problems, denied and retries.
 */
const sources = ['microphone', 'camera', 'screen'] as const

/**
 * Without onRetry the text stands alone with its close button.
 */
type CallProblemProps = { text: string; onRetry?: (() => void) | undefined; onClose(): void }

export function CallProblem({ text, onRetry, onClose }: CallProblemProps) {
  const { t } = useTranslation()
  return (
    <p className="flex max-w-full items-center gap-2 rounded-lg bg-danger-tint py-1 pr-1 pl-3 text-sm text-danger-text">
      <span className="min-w-0">{text}</span>
      {onRetry && (
        <Button type="button" size="sm" variant="ghost" className="text-danger-text" onClick={onRetry}>
          {t('Coba lagi')}
        </Button>
      )}
      <IconButton icon={X} label={t('Tutup')} className="text-danger-text" onClick={onClose} />
    </p>
  )
}

type CallProblemsProps = { session: CallSession; className?: string; children?: ReactNode }

/** What doesn't work right now, and the way to try it again. The call goes on with the rest. */
export function CallProblems({ session, className, children }: CallProblemsProps) {
  const { t } = useTranslation()
  const { problems, denied } = useLiveValue(session.media)
  const { isConnected } = useSocketState()
  // The value is a number, not a flag: the notice stays until it is back at zero.
  const isSilent = useLiveValue(voicesHeldBack) > 0
  // Where the call has no microphone, as around an activity in a text channel, being deafened is
  // not mentioned.
  const hearsNobody = useLiveValue(isDeafened) && session.hasMicrophone
  // A failed camera is tried again by the same toggle that switches it on. A screen has no retry
  // here, so its problem can only be closed.
  const retries = { microphone: () => void session.retryMicrophone(), camera: session.toggleCamera, screen: undefined }
  return (
    <div aria-live="polite" className={mergeClassNames('flex shrink-0 flex-col items-center gap-1.5 px-3 empty:hidden', className)}>
      {!isConnected && <p className={notice}>{t('Koneksi terputus. Panggilan disambungkan lagi...')}</p>}
      {isSilent && <p className={notice}>{t('Peramban menahan suara halaman ini. Klik di mana saja untuk mendengar.')}</p>}
      {hearsNobody && (
        <p className={mergeClassNames(notice, 'flex items-center gap-2 py-1 pr-1')}>
          {t('Kamu tidak mendengar siapa pun.')}
          <Button type="button" size="sm" variant="ghost" className="text-warn-text" onClick={() => setDeafened(false)}>
            {t('Batal Tulikan')}
          </Button>
        </p>
      )}
      {sources.map((source) => {
        const problem = problems[source]
        // Where a reason for the denial is known, asking for the device again would not help, so
        // the button is left out.
        const onRetry = denied[source] ? undefined : retries[source]
        return problem && <CallProblem key={source} text={t(problem)} onRetry={onRetry} onClose={() => session.forgetProblem(source)} />
      })}
      {children}
    </div>
  )
}
