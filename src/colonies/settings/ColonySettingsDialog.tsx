/*
 * Decides whether a colony has settings to show and, if so, runs the dialog in which they are
 * edited. The outer component counts openings and turns away a missing colony, the home colony and
 * the app directory; the inner one holds what lasts for a single opening: the drafts, the shown
 * section and the member about to be banned. Rights and available pages shape the navigation,
 * which in turn decides whether a page may be rendered. The pages share one drafts store, so edits
 * outlive a move to another section, and exits that could lose them go through `leave`.
 */
import { LogOut, Trash2 } from 'lucide-react'
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react'
import { lastingId } from '@/core/givenIds'
import { homeColonyId } from '@/core/localCache'
import { useOwnRights } from '@/core/ownRights'
import type { Channel, Colony, CurrentUser, Person } from '@/core/records'
import { Button } from '@/ui/Button'
import { RowBones } from '@/ui/lists/RowBones'
import { Pane } from '@/ui/page/Pane'
import { HubIcon } from '@/ui/people/HubIcon'
import { SettingsDialogShell } from '@/ui/settings-shell/SettingsDialogShell'
import { createSettingsDrafts, unsavedSections, useUnsavedSections } from '@/ui/settings-shell/settingsDrafts'
import { useWayOut } from '@/ui/settings-shell/useWayOut'
import type { AdministrationPages } from './AdministrationPages'
import { BanMemberDialog } from './BanMemberDialog'
import { buildColonySettingsNav } from './colonySettingsNav'
import { CommunityOverviewSection } from './community/CommunityOverviewSection'
import { ColonyEngagementSection } from './engagement/ColonyEngagementSection'
import { ColonyInsightsSection } from './insights/ColonyInsightsSection'
import { ColonyOnboardingSection } from './onboarding/ColonyOnboardingSection'
import { ColonyProfileSection } from './profile/ColonyProfileSection'
import type { SectionProps } from './SectionProps'
import { type ColonySettingsSection, maySee, type OwnSection } from './settingsSections'
import { EnterpriseSsoSection } from './sso/EnterpriseSsoSection'
import { ColonyTagSection } from './tag/ColonyTagSection'
import { ColonyTemplateSection } from './template/ColonyTemplateSection'
import { DeleteColonySection } from './template/DeleteColonySection'
import { useTranslation } from './texts'

type ColonySettingsDialogProps = {
  isOpen: boolean
  onClose(): void
  activeColony: Colony | undefined
  currentUser: CurrentUser | null
  members: Person[]
  /** Of every colony loaded so far. */
  channels: Channel[]
  /**
   * May name a section that has no page or that this person may not see; the dialog then opens
   * without a page.
   */
  initialSection?: string
  onUpdateColony: SectionProps['onUpdateColony']
  onDeleteHub(colony: Colony): void
  onLeaveHub(colony: Colony): void
  onUpdateMembers(change: (members: Person[]) => Person[]): void
  onNavigateToApps(): void
  /** The pages of colony administration, which stands above this feature. */
  administration?: AdministrationPages
}

/**
 * The Record type makes a missing page for an OwnSection a type error. Both deletion names lead to
 * the same page.
 */
const ownPages: Record<OwnSection, ComponentType<SectionProps>> = {
  profile: ColonyProfileSection,
  'colony-tag': ColonyTagSection,
  engagement: ColonyEngagementSection,
  'enterprise-sso': EnterpriseSsoSection,
  'community-overview': CommunityOverviewSection,
  onboarding: ColonyOnboardingSection,
  'server-insights': ColonyInsightsSection,
  'server-template': ColonyTemplateSection,
  'delete-server': DeleteColonySection,
  delete: DeleteColonySection,
}

/** Every opening, and every other colony, begins with what is stored. */
export default function ColonySettingsDialog({ activeColony: colony, ...props }: ColonySettingsDialogProps) {
  const { isOpen, initialSection, onClose, onNavigateToApps } = props
  const [opening, setOpening] = useState({ isOpen: false, count: 0 })
  // Set during render, so the new count is already in the key below when the dialog first shows.
  // Only opening adds one: closed 0, opened 1, closed still 1, opened again 2. Closing therefore
  // keeps the key, and the mounted dialog just receives isOpen as false.
  if (opening.isOpen !== isOpen) setOpening({ isOpen, count: opening.count + Number(isOpen) })

  const hasSettings = colony !== undefined && colony.id !== homeColonyId
  const isElsewhere = initialSection === 'app-directory'
  // An effect event reads the latest callbacks without being a dependency; otherwise a parent
  // passing new functions on each render would make the effect close and navigate again.
  const leave = useEffectEvent(() => {
    onClose()
    if (isElsewhere) onNavigateToApps()
  })
  // With nothing to show, the parent still believes the dialog is open, so it is told to close.
  // This waits for the effect because the parent's callbacks must not run during render.
  useEffect(() => {
    if (isOpen && (isElsewhere || !hasSettings)) leave()
  }, [isOpen, isElsewhere, hasSettings])

  if (!hasSettings || isElsewhere) return null
  // A new key throws away the inner state, drafts included. A fresh colony object with the same
  // key, as after a save, leaves that state alone.
  return <ColonySettings key={`${lastingId(colony.id)} ${opening.count}`} {...props} activeColony={colony} />
}

function ColonySettings({ activeColony: colony, administration, ...props }: ColonySettingsDialogProps & { activeColony: Colony }) {
  const { isOpen, onClose, members, channels, initialSection = 'profile' } = props
  const { t } = useTranslation()
  // Passed as an initializer, so the store is kept for as long as this component is mounted.
  // Calling it in each render would hand the pages an empty store and drop their edits.
  const [drafts] = useState(createSettingsDrafts)
  const unsaved = useUnsavedSections(drafts)
  const { leave, question } = useWayOut(drafts, isOpen, onClose)
  const [shown, setShown] = useState({ asked: initialSection, section: initialSection })
  // Follows a changed initialSection without undoing the person's own choice. After asking for
  // 'profile' and clicking 'roles', the state is asked 'profile', section 'roles', and stays so;
  // only when the prop becomes 'bans' do both turn to 'bans'.
  if (shown.asked !== initialSection) setShown({ asked: initialSection, section: initialSection })
  const [banned, setBanned] = useState<Person | null>(null)

  const may = useOwnRights()
  const isOwner = may('own')
  // Administration comes last, so its page wins if both offer the same section.
  const pages: Partial<Record<string, ComponentType<SectionProps>>> = { ...ownPages, ...administration }
  // The app directory has no page here but still counts as a section, since choosing it leads out
  // of the dialog. The right to see a section is needed in either case.
  const hasSection = (section: ColonySettingsSection) => (section === 'app-directory' || section in pages) && maySee(may, section)
  // The mark for unsaved changes takes the place of an entry's own badge while it lasts.
  const groups = buildColonySettingsNav(colony.name, hasSection, t).map((group) => ({
    ...group,
    items: group.items.map((item) => (unsaved.includes(item.id) ? { ...item, badge: <UnsavedMark /> } : item)),
  }))
  const isListed = groups.some(({ items }) => items.some(({ id }) => id === shown.section))
  const isDeletion = shown.section === 'delete' || shown.section === 'delete-server'
  // The navigation lists no deletion section, so those two need a rule of their own: ownership.
  // Any other unlisted section gets no page, even if one is registered.
  const Page = isListed || (isDeletion && isOwner) ? pages[shown.section] : undefined

  const show = (section: string) => {
    if (section === 'app-directory') leave(props.onNavigateToApps)
    else setShown({ asked: initialSection, section })
  }
  // Reads the store itself: `unsaved` dates from the last render and could still name the section
  // that was settled just before this call.
  const closeWhenSaved = () => {
    const [next] = unsavedSections(drafts)
    if (next) show(next)
    else onClose()
  }

  // Channels without a colonyId count as the home colony's, and so never reach a page here. On
  // small screens 'profile', which is also the default, starts at the menu, while another initial
  // section starts at its detail.
  return (
    <SettingsDialogShell
      open={isOpen}
      onOpenChange={(isNowOpen) => isNowOpen || leave()}
      title={t('Pengaturan Colony')}
      groups={groups}
      activeSection={shown.section}
      onSectionChange={show}
      contentClassName="scroll-pb-20" // whatever takes the focus stays clear of the bar with the buttons
      initialMobileView={initialSection === 'profile' ? 'menu' : 'detail'}
      sidebarHeader={
        <div className="flex items-center gap-2.5 px-1.5">
          <span className="grid size-9 shrink-0 place-items-center overflow-hidden rounded-menu bg-sidebar-accent">
            <HubIcon hub={colony} className="rounded-menu text-xs" />
          </span>
          <div className="min-w-0">
            <p className="truncate font-semibold">{colony.name || 'Colony'}</p>
            <p className="text-xs text-quiet tabular-nums">{`${members.length} ${t(members.length === 1 ? 'Member' : 'Members')}`}</p>
          </div>
        </div>
      }
      footerAction={
        <Button
          type="button"
          variant="ghost"
          className="w-full justify-start text-danger-text hover:bg-danger-tint pointer-coarse:h-11"
          onClick={() => leave(() => (isOwner ? props.onDeleteHub : props.onLeaveHub)(colony))}
        >
          {isOwner ? <Trash2 aria-hidden /> : <LogOut aria-hidden />}
          {t(isOwner ? 'Hapus Colony' : 'Tinggalkan Colony')}
        </Button>
      }
    >
      {Page && (
        <Pane name={shown.section} loading={<RowBones />}>
          <Page
            activeColony={colony}
            channels={channels.filter(({ colonyId = homeColonyId }) => colonyId === colony.id)}
            members={members}
            drafts={drafts}
            onUpdateMembers={props.onUpdateMembers}
            onUpdateColony={props.onUpdateColony}
            hasSection={hasSection}
            onNavigateSection={show}
            onClose={closeWhenSaved}
            onDeleteHub={() => leave(() => props.onDeleteHub(colony))}
            onInitiateBan={setBanned}
          />
        </Pane>
      )}
      {question}
      {banned && (
        <BanMemberDialog
          colonyId={colony.id}
          member={banned}
          onClose={() => setBanned(null)}
          onBanned={({ id }) => {
            // Filters the list as it is when the ban has gone through, so members who came or went
            // meanwhile are not reverted.
            props.onUpdateMembers((latest) => latest.filter((member) => member.id !== id))
            // Closes the question only if it still concerns the banned person; one opened for
            // somebody else in the meantime stays.
            setBanned((latest) => (latest?.id === id ? null : latest))
          }}
        />
      )}
    </SettingsDialogShell>
  )
}

function UnsavedMark() {
  const { t } = useTranslation()
  // The dot has no text, so the image role and label give it a name for screen readers.
  return <span role="img" title={t('Belum disimpan')} aria-label={t('Belum disimpan')} className="size-1.5 shrink-0 rounded-full bg-link" />
}
