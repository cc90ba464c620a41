/*
 * Opens the settings dialog shell from a button and fills it with a sample navigation, a header, a
 * footer and empty sections. The shell reports the chosen page through `onSectionChange`,
 * `section` keeps its id, and that id looks up in `pages` what to draw. Both states live outside
 * the shell, so closing and reopening it returns to the same page.
 */
import { Bell, LogOut, Palette, Trash2, User } from 'lucide-react'
import { useState } from 'react'
import { Badge } from '../../Badge'
import { Button } from '../../Button'
import { UserAvatar } from '../../people/UserAvatar'
import { SettingsDialogShell } from '../../settings-shell/SettingsDialogShell'
import type { SettingsNavGroup } from '../../settings-shell/settingsNav'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

/**
 * Each id is used twice: as a sub-item in the navigation and as the DOM id of the section drawn
 * for it. The two must stay equal for one to point at the other.
 */
const sections = [
  { id: 'account-info', label: 'Account Info' },
  { id: 'account-security', label: 'Password & Security' },
  { id: 'account-status', label: 'Account Status' },
  { id: 'account-family', label: 'Family Center' },
]

/**
 * Keyed by the id of a navigation item. The slice takes the first three of the four sections, so
 * `account-family` is a sub-item with no section drawn. Items with no entry here, such as
 * `notifications`, get an empty page through the `?? []` further down.
 */
const pages: Record<string, typeof sections> = {
  account: sections.slice(0, 3),
  appearance: [
    { id: 'appearance-theme', label: 'Theme' },
    { id: 'appearance-icon', label: 'App Icon' },
  ],
}

export function Settings() {
  const say = useSay()
  const [isOpen, setIsOpen] = useState(false)
  // Has to be an item id from `groups`, not one of the sub-item ids, since `pages` is keyed by
  // items.
  const [section, setSection] = useState('account')
  const groups: SettingsNavGroup[] = [
    {
      key: 'USER_SETTINGS',
      title: 'User Settings',
      items: [
        { id: 'account', label: 'Account', icon: <User aria-hidden />, subItems: sections },
        { id: 'notifications', label: 'Notifications', icon: <Bell aria-hidden />, badge: <Badge variant="info">3</Badge> },
      ],
    },
    {
      title: 'App Settings',
      items: [
        { id: 'appearance', label: 'Appearance', icon: <Palette aria-hidden />, subItems: pages.appearance },
        {
          id: 'delete',
          label: say('Hapus Akun', 'Delete account'),
          icon: <Trash2 aria-hidden />,
          isDanger: true,
          // This item acts instead of leading to a page: it closes the dialog and deletes nothing.
          onClick: () => setIsOpen(false),
        },
      ],
    },
  ]

  return (
    <Panel title="Settings">
      <Button type="button" variant="secondary" size="sm" onClick={() => setIsOpen(true)}>
        SettingsDialogShell
      </Button>
      <SettingsDialogShell
        open={isOpen}
        onOpenChange={setIsOpen}
        title={say('Pengaturan', 'Settings')}
        groups={groups}
        activeSection={section}
        onSectionChange={setSection}
        sidebarHeader={
          <div className="flex items-center gap-2.5 px-1.5">
            <UserAvatar name="Nadia Prameswari" imageUrl="/art/nadia.svg" status="online" showStatus />
            <div className="min-w-0">
              <p className="truncate font-semibold">Nadia Prameswari</p>
              <p className="truncate text-xs text-quiet">@nadia.p</p>
            </div>
          </div>
        }
        footerAction={
          <Button type="button" variant="ghost" size="sm" className="w-full justify-start text-danger-text">
            <LogOut aria-hidden />
            {say('Keluar', 'Log out')}
          </Button>
        }
      >
        {(pages[section] ?? []).map(({ id, label }) => (
          <section key={id} id={id} className="mb-6 h-80 max-w-2xl rounded-xl border border-line bg-card p-4">
            <h3 className="font-semibold">{label}</h3>
          </section>
        ))}
      </SettingsDialogShell>
    </Panel>
  )
}
