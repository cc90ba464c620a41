/*
 * Lets a person put together a font, an effect and a colour for their name and see the result at
 * once. The stored string is parsed into local state, each control changes that state, and the
 * preview is drawn from it. Only applying turns it back into a string and hands it over; closing
 * in another way drops it. The dialog has no `open` prop, so its caller shows and hides it by
 * mounting it.
 */
import { Contrast, Pipette, Sparkles } from 'lucide-react'
import { type ReactNode, useState } from 'react'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { type DisplayNameStyle, parseDisplayNameStyle, serializeDisplayNameStyle } from '@/ui/people/name-style/displayNameStyle'
import { LIMITED_NAME_STYLE_FONT, NAME_STYLE_COLORS, NAME_STYLE_EFFECTS, NAME_STYLE_FONTS } from '@/ui/people/name-style/nameStyles'
import { ChoiceTile } from '../editor/ChoiceTile'
import { PreviewDialogShell } from '../editor/PreviewDialogShell'
import { useTranslation } from '../editor/texts'
import { canPickScreenColor, pickScreenColor } from '../theme/pickScreenColor'
import { NameStylePreview } from './NameStylePreview'

/**
 * What isn't destructured by name goes on to `NameStylePreview`, so a prop added here reaches the
 * preview too unless it is taken out first.
 */
type DisplayNameStyleDialogProps = {
  currentUserName: string
  username: string
  avatarUrl?: string | null
  bannerColor?: string
  bannerUrl?: string | null
  /**
   * The serialized form, the same that `onApply` gives back.
   */
  initialStyle: string
  onApply(style: string): void
  onClose(): void
}

/**
 * `Math.random()` stays below 1, so the index never reaches the length: with 5 entries, 0.79 gives
 * 3.95 and thus index 3. An empty list has nothing at index 0, and `otherwise` is returned.
 */
function oneOf<T>(list: readonly [T, ...T[]] | readonly T[], otherwise: T): T {
  return list[Math.floor(Math.random() * list.length)] ?? otherwise
}

/** Drawn anew at every opening, so that it begins with the style in use. */
export function DisplayNameStyleDialog({ initialStyle, onApply, onClose, ...person }: DisplayNameStyleDialogProps) {
  const { t } = useTranslation()
  // Parsed on mounting only. A later change of `initialStyle` doesn't reach a dialog that is
  // already open.
  const [style, setStyle] = useState(() => parseDisplayNameStyle(initialStyle))
  // Concerns the preview alone and isn't part of the style, so it is neither applied nor
  // remembered.
  const [isLight, setIsLight] = useState(false)
  // Builds on the latest state, so changes that follow each other closely don't overwrite one
  // another.
  const change = (part: Partial<DisplayNameStyle>) => setStyle((latest) => ({ ...latest, ...part }))

  // Replaces all three parts at once. The limited font is kept apart from the list because it has
  // its own wide tile, so it has to be added here to take part in the draw, with the same chance
  // as every other font.
  const surprise = () =>
    setStyle({
      fontId: oneOf([...NAME_STYLE_FONTS, LIMITED_NAME_STYLE_FONT], LIMITED_NAME_STYLE_FONT).id,
      effectId: oneOf(NAME_STYLE_EFFECTS, NAME_STYLE_EFFECTS[0]).id,
      color: oneOf(NAME_STYLE_COLORS, NAME_STYLE_COLORS[0]),
    })
  // The style may change while the picker is open. Only the colour is merged in afterwards, so a
  // font chosen meanwhile stays. Without a colour nothing changes.
  const takeFromScreen = async () => {
    const color = await pickScreenColor()
    if (color) change({ color })
  }
  // Hands the style over before closing, since closing may unmount the dialog and its state with
  // it.
  const apply = () => {
    onApply(serializeDisplayNameStyle(style))
    onClose()
  }

  // The shell's own buttons are replaced through `footerActions`, so `onApply` and the button
  // labels aren't passed to it.
  return (
    <PreviewDialogShell
      open
      onClose={onClose}
      title={t('Change Display Name Style')}
      size="3xl"
      previewWidth="wide"
      footerActions={
        // One row, also on a phone: the preview needs the room.
        <div className="flex w-full gap-2 pointer-coarse:[&>button]:h-11">
          <Button type="button" variant="secondary" size="sm" className="mr-auto max-[24rem]:[&>span]:sr-only" onClick={surprise}>
            <Sparkles aria-hidden />
            {t('Surprise Me')}
          </Button>
          <Button type="button" variant="secondary" size="sm" onClick={onClose}>
            {t('Cancel')}
          </Button>
          <Button type="button" size="sm" onClick={apply}>
            {t('Apply')}
          </Button>
        </div>
      }
      preview={
        <>
          <NameStylePreview {...person} style={style} isLight={isLight} />
          <div className="mt-3 flex items-start gap-2">
            <p className="flex-1 text-2xs/4 text-quiet">
              {t(
                'Catatan: di atas pesan dan dalam daftar, efek nama lebih tenang. Gaya juga bisa tampak berbeda di mode terang dan gelap.',
              )}
            </p>
            <IconButton variant="secondary" icon={Contrast} label={t('Toggle Light/Dark Preview')} onClick={() => setIsLight(!isLight)} />
          </div>
        </>
      }
    >
      <Group title={t('Choose Font')}>
        <div className="grid grid-cols-4 gap-2">
          {NAME_STYLE_FONTS.map(({ id, name, fontFamily, sample }) => (
            <ChoiceTile key={id} isChosen={style.fontId === id} title={name} onClick={() => change({ fontId: id })} className="h-10">
              <span className="text-xl font-normal" style={{ fontFamily }}>
                {sample}
              </span>
            </ChoiceTile>
          ))}
        </div>
        <ChoiceTile
          isChosen={style.fontId === LIMITED_NAME_STYLE_FONT.id}
          title={LIMITED_NAME_STYLE_FONT.name}
          onClick={() => change({ fontId: LIMITED_NAME_STYLE_FONT.id })}
          className="h-10 w-full justify-start gap-3 px-3"
        >
          <span
            className="min-w-0 truncate text-lg tracking-widest uppercase italic [text-shadow:0_0_10px_#ec4899]"
            style={{ fontFamily: LIMITED_NAME_STYLE_FONT.fontFamily }}
          >
            {person.currentUserName || LIMITED_NAME_STYLE_FONT.sample}
          </span>
        </ChoiceTile>
      </Group>
      <Group title={t('Choose Effect')}>
        <div className="grid grid-cols-4 gap-2">
          {NAME_STYLE_EFFECTS.map(({ id, label }) => (
            <ChoiceTile key={id} isChosen={style.effectId === id} onClick={() => change({ effectId: id })} className="h-9">
              {label}
            </ChoiceTile>
          ))}
        </div>
      </Group>
      <Group title={t('Choose Color')}>
        <div className="flex flex-wrap gap-3">
          {canPickScreenColor() && (
            <IconButton variant="secondary" icon={Pipette} label={t('Ambil Warna Layar')} onClick={takeFromScreen} className="size-7" />
          )}
          {NAME_STYLE_COLORS.map((color) => {
            // Upper and lower case mean the same in a hex colour: '#EC4899' and '#ec4899' have to
            // mark the same swatch. A colour taken from the screen that isn't in the list marks
            // none.
            const isChosen = color.toLowerCase() === style.color.toLowerCase()
            return (
              <button
                key={color}
                type="button"
                aria-label={color}
                aria-pressed={isChosen}
                onClick={() => change({ color })}
                className={mergeClassNames(
                  'relative size-7 touch-target rounded-md inset-ring inset-ring-line',
                  isChosen && 'scale-110 ring-2 ring-link ring-offset-2 ring-offset-card',
                )}
                style={{ backgroundColor: color }}
              />
            )
          })}
        </div>
      </Group>
    </PreviewDialogShell>
  )
}

/**
 * Spaces a heading from its choices; the distance between groups comes from the shell.
 */
const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="space-y-2.5">
    <h3 className="text-sm font-semibold">{title}</h3>
    {children}
  </section>
)
