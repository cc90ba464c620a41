/*
 * Shows the user settings: navigation with a search on one side, the chosen page on the other, and
 * sign-out below. What is on show sits in a single state, `shown`, which changes through `show`,
 * whether the caller opens the dialog anew, the person picks a page or a page leads on to another.
 * Signing out asks first if something unsent or a draft would be lost.
 */
import { LogOut } from 'lucide-react'
import { useEffect, useState } from 'react'
import { holdsUnsent } from '@/core/outbox/unsentRecords'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { ConfirmDialog } from '@/ui/ConfirmDialog'
import { EmptyState } from '@/ui/page/EmptyState'
import { Pane } from '@/ui/page/Pane'
import { SearchInput } from '@/ui/SearchInput'
import { SettingsDialogShell } from '@/ui/settings-shell/SettingsDialogShell'
import { smoothScroll } from '@/ui/smoothScroll'
import { OwnCard } from './OwnCard'
import { SettingsPageBones } from './SettingsPageBones'
import { settingsPages } from './settingsPages'
import { buildSettingsNav, findPage, narrowNav } from './settingsPagesNav'
import { useTranslation } from './texts'

type UserSettingsDialogProps = {
  isOpen: boolean
  /** Each opening has a count of its own: the same section may be asked for twice. */
  opening: { section: string; count: number }
  onClose(): void
}

export function UserSettingsDialog({ isOpen, opening, onClose }: UserSettingsDialogProps) {
  const { t } = useTranslation()
  const { signOut, holdsDrafts } = useWhereabouts()
  const [search, setSearch] = useState('')
  const [isAsking, setAsking] = useState(false)
  // `opening` remembers which opening was last heeded, and `visit` is the key of the page.
  const [shown, setShown] = useState({ opening: opening.count, section: opening.section, target: '', visit: 0 })
  // Each call raises `visit`, so the page starts afresh even when it is the same one.
  const show = (section: string, target = '') => setShown({ opening: opening.count, section, target, visit: shown.visit + 1 })
  // Runs during render, so the old section isn't painted first. `show` stores the new count, which
  // makes the test fail on the next pass; without that it would render without end.
  if (shown.opening !== opening.count) show(opening.section)

  const page = findPage(settingsPages, shown.section)
  const groups = buildSettingsNav(settingsPages, t)
  // An id among a page's sections opens that page and scrolls to the section. Any other id is
  // taken for a page.
  const goTo = (id: string) => {
    const wanted = findPage(settingsPages, id)
    if (wanted?.sections && id in wanted.sections) show(wanted.id, id)
    else show(id)
  }
  // Also called straight from the button when nothing would be lost.
  const leave = () => {
    setAsking(false)
    onClose()
    signOut()
  }

  return (
    <SettingsDialogShell
      open={isOpen}
      onOpenChange={(isNowOpen) => isNowOpen || onClose()}
      title={t('User Settings')}
      initialMobileView={opening.section === 'account' ? 'menu' : 'detail'}
      groups={groups}
      listedGroups={narrowNav(groups, search)}
      activeSection={shown.section}
      onSectionChange={(section) => show(section)}
      sidebarHeader={
        <div className="space-y-3">
          <OwnCard />
          <SearchInput value={search} onChange={setSearch} placeholder={t('Search')} />
        </div>
      }
      footerAction={
        <Button
          variant="ghost"
          className="w-full justify-start text-danger-text"
          onClick={() => (holdsUnsent() || holdsDrafts() ? setAsking(true) : leave())}
        >
          <LogOut aria-hidden />
          {t('Keluar')}
        </Button>
      }
    >
      {page && !page.Page && <EmptyState compact title={t('Bagian ini belum tersedia.')} />}
      {page?.Page && (
        <Pane name={page.id} loading={<SettingsPageBones />}>
          <page.Page key={shown.visit} onNavigateSection={goTo} />
          {shown.target && <ScrollTo key={shown.target} id={shown.target} />}
        </Pane>
      )}
      <ConfirmDialog
        open={isAsking}
        onClose={() => setAsking(false)}
        title={t('Keluar sekarang?')}
        description={t('Yang belum terkirim dari peramban ini akan hilang.')}
        confirmLabel={t('Keluar')}
        onConfirm={leave}
      />
    </SettingsDialogShell>
  )
}

/** Stands behind a page: when this is drawn, the page is there. */
function ScrollTo({ id }: { id: string }) {
  useEffect(() => {
    // Waits for the next frame before looking up the element; an id that isn't there is passed
    // over.
    const frame = requestAnimationFrame(() => document.getElementById(id)?.scrollIntoView({ behavior: smoothScroll() }))
    // Drops a scroll that is still pending when the page is left.
    return () => cancelAnimationFrame(frame)
  }, [id])
  return null
}
