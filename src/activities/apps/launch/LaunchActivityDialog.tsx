/*
 * Asks where an app should be opened and turns the answer into one launch request. The state holds
 * only what was clicked or typed; the selection in force is worked out on each render from that
 * and the current lists, with defaults where nothing was picked. The two target panes show that
 * selection and report clicks back. The request is built from the selection of the open tab alone,
 * and it is what the confirm button sends.
 */
import { X } from 'lucide-react'
import { useState } from 'react'
import { homeColonyId } from '@/core/localCache'
import type { Channel, Colony, Person } from '@/core/records'
import { useWhereabouts } from '@/core/whereabouts'
import { Button } from '@/ui/Button'
import { Dialog, DialogClose, DialogContent, DialogFooter, DialogTitle } from '@/ui/Dialog'
import { IconButton } from '@/ui/IconButton'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { SceneBanner } from '../../banner/SceneBanner'
import type { ActivityApp } from '../../catalogue/ActivityApp'
import { AppTile } from '../../catalogue/AppTile'
import { useTranslation } from '../texts'
import type { ActivityLaunchRequest } from './ActivityLaunchRequest'
import { ColonyTargets } from './ColonyTargets'
import { PersonTargets } from './PersonTargets'
import { peopleToInvite } from './peopleToInvite'
import { useColonyChannels } from './useColonyChannels'

type LaunchActivityDialogProps = {
  open: boolean
  onClose(): void
  app: ActivityApp
  onLaunchStandalone(app: ActivityApp): void
  /**
   * Called only with a complete request.
   */
  onConfirmLaunch(request: ActivityLaunchRequest): void
}

type TargetType = ActivityLaunchRequest['targetType']

/**
 * Builds a filter for channels of the given kinds. A channel without a type counts as text, so it
 * passes isKind('text') and fails isKind('voice').
 */
const isKind =
  (...kinds: Channel['type'][]) =>
  ({ type = 'text' }: Channel) =>
    kinds.includes(type)

/** Asks with whom an app should be opened: in a channel, or with one person. */
export function LaunchActivityDialog({ open, onClose, app, onLaunchStandalone, onConfirmLaunch }: LaunchActivityDialogProps) {
  const { t } = useTranslation()
  const { currentUser, colonies, channels, people, contacts } = useWhereabouts()
  const [targetType, setTargetType] = useState<TargetType>('server')
  // Choices last as long as the component is mounted, not just while the dialog is open.
  const [chosenColony, setChosenColony] = useState<Colony>()
  const [chosenChannel, setChosenChannel] = useState<Channel>()
  // Kept as a whole record and not looked up again, so a picked person stays picked while a search
  // hides their row. The person suggested by default has to be in the visible list.
  const [chosenPerson, setChosenPerson] = useState<Person>()
  const [search, setSearch] = useState('')

  // The home colony is never offered as a target.
  const joined = colonies.filter(({ id }) => id !== homeColonyId)
  // Looked up by id in the current list, which yields the latest record and falls back to the
  // first colony if the chosen one is gone. It is undefined only when no colony is left.
  const colony = joined.find(({ id }) => id === chosenColony?.id) ?? joined[0]
  const colonyChannels = useColonyChannels(channels, colony?.id ?? '')
  const texts = colonyChannels.filter(isKind('text'))
  // Voice channels come first, then text channels; any other kind is left out.
  const listed = [...colonyChannels.filter(isKind('voice')), ...texts]
  // A pick counts only while it is in the list, so switching colonies needs no reset. By default
  // the first text channel is taken even though voice channels stand above it: with Lounge (voice)
  // and general (text), general is preselected. A colony with voice channels only starts on the
  // first of them.
  const channel = listed.find(({ id }) => id === chosenChannel?.id) ?? texts[0] ?? listed[0]

  // Gathers the other person's id from each one-to-one conversation. Groups and conversations
  // without such an id turn into an empty array, which flatMap drops. The first id also names the
  // person suggested by default.
  const peers = channels.flatMap(({ isDirectMessage, isGroupDm, dmUserId }) => (isDirectMessage && !isGroupDm && dmUserId) || [])
  // The set merges conversation partners and contacts, so somebody who is both is passed on once.
  const listedPeople = peopleToInvite(people, new Set([...peers, ...contacts.map(({ id }) => id)]), currentUser?.id, search)
  // Nobody is invited who was neither picked nor stands there as picked.
  const person = chosenPerson ?? listedPeople.find(({ id }) => id === peers[0])

  // Stays undefined until the open tab has a full target, which keeps the confirm button disabled.
  // A person with id p7 gives the channel id dm-p7; channel general in colony Studio gives the
  // name "Studio - #general". Only the colony form carries a colonyId, only the direct one a
  // member.
  const request: ActivityLaunchRequest | undefined =
    targetType === 'dm'
      ? person && { targetType, appId: app.id, channelId: `dm-${person.id}`, targetName: person.name, member: person }
      : channel &&
        colony && {
          targetType,
          appId: app.id,
          channelId: channel.id,
          targetName: `${colony.name} - #${channel.name}`,
          colonyId: colony.id,
        }

  // Makes a click handler that asks for the dialog to close before acting, so whatever the action
  // opens comes after the closing. The action still uses the app and request of the render in
  // which it was clicked.
  const closeAnd = (act: () => void) => () => {
    onClose()
    act()
  }
  return (
    <Dialog open={open} onOpenChange={onClose}>
      <DialogContent showCloseButton={false} className="h-160 gap-0 p-0 sm:p-0" aria-describedby={undefined}>
        <SceneBanner picture={app.bannerImage} accentColor={app.accentColor} className="h-24 shrink-0 items-center gap-3 rounded-none px-5">
          <AppTile app={app} className="size-12 rounded-lg" />
          <div className="min-w-0">
            <p className="truncate text-2xs font-bold tracking-wide text-white/80 uppercase">{app.developer}</p>
            <DialogTitle className="truncate text-lg text-white">{app.title}</DialogTitle>
          </div>
          <DialogClose asChild>
            <IconButton icon={X} label={t('Tutup')} className="ml-auto bg-black/45 text-white hover:bg-black/65 hover:text-white" />
          </DialogClose>
        </SceneBanner>
        <Tabs
          value={targetType}
          onValueChange={(value) => setTargetType(value === 'dm' ? 'dm' : 'server')}
          className="min-h-0 flex-1 px-5 pt-4"
        >
          <p id="launch-place" className="mb-2 text-xs font-semibold">
            {t('Pilih Tempat Peluncuran')}
          </p>
          <TabsList aria-labelledby="launch-place" className="mb-4 w-full shrink-0 *:flex-1 pointer-coarse:*:min-w-max">
            <TabsTrigger value="server">{t('Ke Colony')}</TabsTrigger>
            <TabsTrigger value="dm">{t('Pesan Langsung')}</TabsTrigger>
          </TabsList>
          <TabsContent value={targetType} className="mt-0 flex min-h-0 flex-1 flex-col">
            {targetType === 'server' ? (
              <ColonyTargets
                colonies={joined}
                colony={colony}
                channels={listed}
                channel={channel}
                onChooseColony={setChosenColony}
                onChooseChannel={setChosenChannel}
              />
            ) : (
              <PersonTargets people={listedPeople} person={person} search={search} onSearch={setSearch} onChoose={setChosenPerson} />
            )}
          </TabsContent>
        </Tabs>
        <DialogFooter className="m-0 max-sm:grid max-sm:grid-cols-2 max-sm:[&>:last-child]:order-first max-sm:[&>:last-child]:col-span-2">
          <Button
            type="button"
            variant="ghost"
            size="sm"
            className="sm:mr-auto"
            title={t('Buka mandiri tanpa masuk ke saluran')}
            onClick={closeAnd(() => onLaunchStandalone(app))}
          >
            {t('Buka Standalone')}
          </Button>
          <Button type="button" variant="secondary" size="sm" onClick={onClose}>
            {t('Batal')}
          </Button>
          <Button type="button" size="sm" disabled={!request} onClick={closeAnd(() => request && onConfirmLaunch(request))}>
            {t('Luncurkan ke Saluran')}
          </Button>
        </DialogFooter>
      </DialogContent>
    </Dialog>
  )
}
