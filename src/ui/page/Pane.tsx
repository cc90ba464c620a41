import { CircleAlert, RotateCw } from 'lucide-react'
import { Component, type ReactNode, Suspense } from 'react'
import { useLiveValue } from '@/core/liveValue'
import { Button } from '../Button'
import { IconButton } from '../IconButton'
import { useTranslation } from '../texts'
import { renewal } from '../untilLoaded'
import { EmptyState } from './EmptyState'

type PaneProps = {
  /** What the pane shows: after a failure, something else gets a new chance. */
  name: string
  /** Stands there until the pane's code has been loaded. */
  loading?: ReactNode
  /** In place of the notice, for example nothing for a dialog. */
  renderFailure?(retry: () => void): ReactNode
  children: ReactNode
}

const showFailure = (retry: () => void) => <PaneFailure onRetry={retry} />

/** In place of the whole page, when what holds its parts together has failed. */
export const showPageFailure = (retry: () => void) => <PaneFailure isWhole onRetry={retry} />

/** For a pane too narrow for words: they stand in the button's hint. */
export const showSmallFailure = (retry: () => void) => <SmallFailure onRetry={retry} />

/** One part of the screen: when it fails, or is still on its way, the others go on. */
export function Pane({ name, loading = null, renderFailure = showFailure, children }: PaneProps) {
  const isGone = useLiveValue(renewal) === 'kept' // what isn't here by now comes with the new version
  return (
    <Boundary name={name} renderFailure={renderFailure}>
      <Suspense fallback={isGone ? renderFailure(() => window.location.reload()) : loading}>{children}</Suspense>
    </Boundary>
  )
}

function PaneFailure({ isWhole, onRetry }: { isWhole?: boolean; onRetry(): void }) {
  const { t } = useTranslation()
  return (
    <EmptyState
      role="alert"
      compact
      className="h-full flex-1"
      icon={<CircleAlert aria-hidden />}
      title={t(isWhole ? 'Halaman ini tidak dapat ditampilkan' : 'Bagian ini tidak dapat ditampilkan')}
      description={isWhole ? t('Pesanmu tetap tersimpan di perangkat ini.') : <OthersWork />}
      action={
        <Button variant="secondary" size="sm" onClick={onRetry}>
          {t('Coba lagi')}
        </Button>
      }
    />
  )
}

/** What to expect of a part that can't be shown. */
export function OthersWork() {
  const { t } = useTranslation()
  return t(useLiveValue(renewal) === 'none' ? 'Bagian lain tetap berfungsi.' : 'Versi baru sudah ada: muat ulang halaman untuk membukanya.')
}

function SmallFailure({ onRetry }: { onRetry(): void }) {
  const { t } = useTranslation()
  return (
    <div role="alert" className="flex justify-center">
      <IconButton icon={RotateCw} label={`${t('Bagian ini tidak dapat ditampilkan')}. ${t('Coba lagi')}`} onClick={onRetry} />
    </div>
  )
}

type BoundaryProps = { name: string; renderFailure(retry: () => void): ReactNode; children: ReactNode }
type BoundaryState = { name: string; hasFailed: boolean }

class Boundary extends Component<BoundaryProps, BoundaryState> {
  override state = { name: this.props.name, hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  static getDerivedStateFromProps({ name }: BoundaryProps, state: BoundaryState) {
    return name === state.name ? null : { name, hasFailed: false }
  }

  retry = () => this.setState({ hasFailed: false })

  override render() {
    return this.state.hasFailed ? this.props.renderFailure(this.retry) : this.props.children
  }
}
