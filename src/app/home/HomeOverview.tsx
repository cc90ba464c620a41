/*
 * Greets the visitor and lists the ways on. Without a user it offers a login; a user with no
 * colonies or conversations gets buttons to explore, create or add a friend; otherwise the text
 * points to the shelves below. Those shelves render one card per joined colony and per
 * conversation, and a click on a card sets the active ids in the parent. Creating a colony and
 * adding a friend are announced as window events, so their dialogs need no props here.
 */
import type { ReactNode } from 'react'
import { homeColonyId } from '@/core/localCache'
import { announce } from '@/core/windowEvents'
import { Button } from '@/ui/Button'
import { AppLogo } from '@/ui/brand/AppLogo'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import { HubIcon } from '@/ui/people/HubIcon'
import { UserAvatar } from '@/ui/people/UserAvatar'
import type { MainContentProps } from '../layout/regions/MainContentProps'

/** The ways on from here: to one's colonies and conversations, or to a sign-in. */
export function HomeOverview(props: MainContentProps) {
  const { colonies, dmChannels, currentUser, setActiveColonyId, setActiveChannelId, onOpenSidebar, onOpenLoginDialog, goToHomeView, t } =
    props
  // The home colony holds the user's own pages, so it gets no card and does not count as joined.
  const joined = colonies.filter(({ id }) => id !== homeColonyId)
  // An empty first name falls through to the full name. If both are missing, the heading is the
  // general welcome, even for someone signed in.
  const firstName = currentUser?.firstName || currentUser?.name
  // Having just the home colony and no conversation gives 0 + 0, so the starting buttons appear; a
  // single direct message is enough to hide them.
  const hasNothing = joined.length + dmChannels.length === 0
  // Needs both ids, as a channel left over from another colony would not belong to the new one.
  // Conversation cards set the channel alone and leave the active colony as it is.
  const openColony = (id: string) => {
    setActiveColonyId(id)
    setActiveChannelId('') // its first channel
  }
  // The three texts are tested in order, so hasNothing matters only once there is a user. In the
  // cards a missing member count is shown as 1, while a count of 0 stays 0 because "??" replaces
  // just null and undefined. An empty colony description gives way to the member count, as "||"
  // also skips ''.
  return (
    <div className="flex min-w-0 flex-1 flex-col overflow-y-auto">
      <SidebarToggleButton onClick={onOpenSidebar} className="absolute top-2 left-2" />
      <div className="m-auto w-full max-w-180 px-4 py-14 sm:px-6">
        <header className="text-center">
          <AppLogo size={56} className="mx-auto" />
          <h1 className="mt-4.5 text-3xl font-bold text-balance break-words">
            {firstName ? t('Halo, {{name}}!', { name: firstName }) : t('Selamat datang di Quorvane')}
          </h1>
          <p className="mx-auto mt-2 max-w-120 text-base text-balance text-quiet">
            {!currentUser
              ? t('Masuk untuk mengobrol di colony, mengirim pesan, dan menemui teman-temanmu.')
              : hasNothing
                ? t('Temukan colony yang cocok, buat milikmu sendiri, atau tambahkan teman.')
                : t('Pilih colony atau percakapan untuk melanjutkan obrolan.')}
          </p>
          {!currentUser && (
            <Button size="lg" className="mt-6" onClick={onOpenLoginDialog}>
              {t('Login')}
            </Button>
          )}
          {currentUser && hasNothing && (
            <div className="mt-6 flex flex-wrap justify-center gap-2">
              <Button size="lg" onClick={() => goToHomeView('colonies')}>
                {t('Jelajahi Colony')}
              </Button>
              <Button size="lg" variant="outline" onClick={() => announce('quorvane_open_create_colony')}>
                {t('Buat Colony')}
              </Button>
              <Button size="lg" variant="outline" onClick={() => announce('quorvane_open_add_friend')}>
                {t('Tambah Teman')}
              </Button>
            </div>
          )}
        </header>
        <Shelf title={t('Colony')} isShown={joined.length > 0}>
          {joined.map((colony) => (
            <Card
              key={colony.id}
              name={colony.name}
              detail={colony.description || t('{{count}} anggota', { count: colony.membersCount ?? 1 })}
              onClick={() => openColony(colony.id)}
            >
              <span className="grid size-10 place-items-center overflow-hidden rounded-tile bg-sidebar-accent">
                <HubIcon hub={colony} />
              </span>
            </Card>
          ))}
        </Shelf>
        <Shelf title={t('Percakapan')} isShown={dmChannels.length > 0}>
          {dmChannels.map((channel) => (
            <Card
              key={channel.id}
              name={channel.name}
              detail={channel.isGroupDm ? t('{{count}} anggota', { count: channel.dmUserIds?.length ?? 1 }) : t('Pesan Langsung')}
              onClick={() => setActiveChannelId(channel.id)}
            >
              <UserAvatar name={channel.name} imageUrl={channel.avatar} size={40} />
            </Card>
          ))}
        </Shelf>
      </div>
    </div>
  )
}

/**
 * Hides the heading together with its grid, so an empty list leaves no title standing alone. The
 * children are built by the caller either way, which costs nothing for an empty list.
 */
function Shelf({ title, isShown, children }: { title: string; isShown: boolean; children: ReactNode }) {
  if (!isShown) return null
  return (
    <section className="mt-8">
      <h2 className="mb-2 text-xs font-semibold text-quiet">{title}</h2>
      <div className="grid gap-2 sm:grid-cols-2">{children}</div>
    </section>
  )
}

/**
 * The children are the picture in front of the text: a colony's icon tile or a conversation's
 * avatar.
 */
type CardProps = { name: string; detail: string; onClick(): void; children: ReactNode }

/**
 * The min-w-0 on the button and on the text column lets them shrink below the width of their
 * content; without it a long name would widen the card instead of being cut by truncate.
 */
function Card({ name, detail, onClick, children }: CardProps) {
  return (
    <button
      type="button"
      onClick={onClick}
      className="flex min-w-0 items-center gap-3 rounded-xl border border-line bg-card p-3 text-left shadow-rest transition-colors hover:border-primary"
    >
      {children}
      <span className="min-w-0 flex-1">
        <span className="block truncate text-sm font-semibold">{name}</span>
        <span className="block truncate text-xs text-quiet">{detail}</span>
      </span>
    </button>
  )
}
