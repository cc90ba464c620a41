/*
 * Draws a small panel over the player in which a person picks speed and captions. With no page
 * open it lists both settings and their present values; a press opens the options of one. A choice
 * goes through `apply` first, and once that answers true it is remembered in `watch`, shown in the
 * list and told in a notice.
 */
import { ArrowLeft, Check, ChevronRight, X } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { IconButton } from '@/ui/IconButton'
import { translateIfKnown } from '@/ui/translation/translate'
import type { WatchTogether } from '../shared/createWatchTogether'
import { useTranslation } from '../texts'
import { captionOptions, playbackSpeedOptions } from './playerOptions'

type Page = 'speed' | 'captions'

/**
 * `told` is the notice after a choice, with the chosen label put in. A further setting needs a
 * name in `Page`, an entry here, a starting value in `watch.preferences` and a branch in `apply`,
 * which takes whatever is not speed for captions.
 */
const pages = {
  speed: { label: 'Kecepatan', title: 'Kecepatan Pemutaran', told: 'Kecepatan putar diatur ke {{label}}', options: playbackSpeedOptions },
  captions: { label: 'Teks', title: 'Teks (Subtitel)', told: 'Teks subtitel diatur ke {{label}}', options: captionOptions },
} as const

type Choice = string | number

/** Answers whether it is set. */
function apply(watch: WatchTogether, page: Page, value: Choice): boolean {
  // `Number` is there for the type, as a `Choice` may be a string. The answer of `setRate` is
  // passed on and decides whether `choose` goes ahead.
  if (page === 'speed') return watch.setRate(Number(value))
  watch.playback.order((player) => {
    // 'off' takes the whole captions module out. Any other value is a language code, and the
    // module is loaded first because the track is an option of that module.
    if (value === 'off') return player.unloadModule('captions')
    player.loadModule('captions')
    player.setOption('captions', 'track', { languageCode: value })
  })
  // Captions count as set once the order is given; nothing here waits for the player to carry it
  // out.
  return true
}

/** Captions are this person's own; the speed is everybody's. How sharp the picture is, the video site chooses. */
export function PlayerSettings({ watch, onClose }: { watch: WatchTogether; onClose(): void }) {
  const { t } = useTranslation()
  const [page, setPage] = useState<Page | null>(null)
  // Read from `watch` when the panel mounts. After that `choose` updates both, since a change to
  // the preferences alone would not draw the panel again.
  const [chosen, setChosen] = useState<Record<Page, Choice>>(watch.preferences)
  const labelOf = (name: Page) => {
    // Speed 1 is shown as a word. A value that matches none of the options appears as it is, so
    // the row is never left blank for want of a label.
    if (name === 'speed' && chosen.speed === 1) return t('Normal')
    const label = pages[name].options.find(({ value }) => value === chosen[name])?.label
    return label ? translateIfKnown(label, t) : String(chosen[name])
  }
  const choose = (name: Page, value: Choice, label: string) => {
    // A refused choice leaves the page open and the old value marked, and nothing is remembered or
    // announced from here.
    if (!apply(watch, name, value)) return
    watch.prefer(name, value)
    setChosen({ ...chosen, [name]: value })
    setPage(null)
    watch.world().tell(t(pages[name].told, { label }))
  }

  return (
    <div className="absolute inset-0 z-10 grid grid-cols-1 grid-rows-1 place-items-center p-2">
      <button type="button" aria-label={t('Tutup')} className="absolute inset-0 bg-black/60" onClick={onClose} />
      <section className="relative flex max-h-full w-72 max-w-full flex-col rounded-xl border border-border bg-popover p-1.5 text-popover-foreground shadow-float">
        <header className="flex h-9 shrink-0 items-center gap-1">
          {page && <IconButton icon={ArrowLeft} label={t('Kembali')} onClick={() => setPage(null)} />}
          <h3 className="min-w-0 flex-1 truncate px-2 text-sm/5 font-bold">{t(page ? pages[page].title : 'Pengaturan Pemutar')}</h3>
          <IconButton icon={X} label={t('Tutup')} onClick={onClose} />
        </header>
        <div className="min-h-0 overflow-y-auto">
          {page
            ? pages[page].options.map(({ label, value }) => (
                <Row key={label} label={translateIfKnown(label, t)} onClick={() => choose(page, value, translateIfKnown(label, t))}>
                  {value === chosen[page] && <Check aria-label={t('Dipilih')} className="size-4 text-link" />}
                </Row>
              ))
            : (Object.keys(pages) as Page[]).map((name) => (
                <Row key={name} label={t(pages[name].label)} onClick={() => setPage(name)}>
                  <span className="text-quiet">{labelOf(name)}</span>
                  <ChevronRight aria-hidden className="size-4 text-quiet" />
                </Row>
              ))}
        </div>
      </section>
    </div>
  )
}

/**
 * Serves both lists: `children` is the right end of the row, either the present value with an
 * arrow or the check mark of the chosen option.
 */
function Row({ label, onClick, children }: { label: string; onClick(): void; children: ReactNode }) {
  return (
    <button
      type="button"
      className="flex h-9 w-full cursor-pointer items-center gap-1.5 rounded-md px-2 text-left text-sm outline-offset-[-2px] hover:bg-hover pointer-coarse:h-11"
      onClick={onClick}
    >
      <span className="flex-1">{label}</span>
      {children}
    </button>
  )
}
