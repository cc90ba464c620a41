/*
 * Lets somebody choose one colour by square, hue slider, typed code, screen pipette or swatch. The
 * parent owns the colour as text; every way of choosing ends in choose, which remembers the choice
 * here and hands the text to onChange. The remembered hue, saturation and value are used only
 * while the parent's colour is still the one chosen here; otherwise they are worked out from the
 * text.
 */
import { Pipette, X } from 'lucide-react'
import { type FormEvent, type PointerEvent, useState } from 'react'
import { IconButton } from '@/ui/IconButton'
import { Input } from '@/ui/Input'
import { mergeClassNames } from '@/ui/mergeClassNames'
import { useTranslation } from '../editor/texts'
import { type Hsv, hexToHsv, hsvToHex, THEME_SWATCHES } from './colors'
import { canPickScreenColor, pickScreenColor } from './pickScreenColor'

type ThemeColorPickerProps = { color: string; onChange(color: string): void; onClose(): void; title: string }

/**
 * Seven stops, 60 degrees apart, which is about 17 % of the way each. Red stands at both ends
 * because 0 and 360 are the same hue, so the bar matches the slider's range.
 */
const hues = 'linear-gradient(to right, #f00 0%, #ff0 17%, #0f0 33%, #0ff 50%, #00f 67%, #f0f 83%, #f00 100%)'
const between = (low: number, value: number, high: number) => Math.min(high, Math.max(low, value))

/** Any colour there is. Every change counts at once. */
export function ThemeColorPicker({ color, onChange, onClose, title }: ThemeColorPickerProps) {
  const { t } = useTranslation()
  // The colour's text forgets its hue at black, white and grey: for what was chosen here the choice itself is kept.
  const [chosen, setChosen] = useState({ color, hsv: hexToHsv(color) })
  // Null while nobody is typing: the field then shows the current colour. A string, even an
  // incomplete one, is shown as it was typed.
  const [typed, setTyped] = useState<string | null>(null)
  // At value 0 every hue gives #000000, and reading that text back gives hue 0 and saturation 0.
  // The kept choice stops both handles from jumping there.
  const [hue, saturation, value] = chosen.color === color ? chosen.hsv : hexToHsv(color)

  // The kept text and the text given to onChange must be the same string, or the comparison above
  // fails and the hue is lost. Clearing the typed text lets the field follow the new colour.
  const choose = (next: string, hsv = hexToHsv(next)) => {
    setChosen({ color: next, hsv })
    setTyped(null)
    onChange(next)
  }
  const chooseHsv = (hsv: Hsv) => choose(hsvToHex(hsv), hsv)

  /** The square keeps the pointer until it is let go, wherever it goes. */
  const drag = ({ currentTarget: square, clientX, clientY, pointerId, type }: PointerEvent<HTMLDivElement>) => {
    // Without the capture a drag would stop at the square's edge. The browser gives it up by
    // itself when the pointer is released.
    if (type === 'pointerdown') square.setPointerCapture(pointerId)
    // Moves without a capture are mere hovering and must not change the colour.
    if (!square.hasPointerCapture(pointerId)) return
    const { left, top, width, height } = square.getBoundingClientRect()
    // The top is full value, hence the 1 minus. In a square 256 wide and 128 high, a point 64 from
    // the left and 32 from the top gives saturation 0.25 and value 0.75; points outside are held
    // at the edge.
    chooseHsv([hue, between(0, (clientX - left) / width, 1), 1 - between(0, (clientY - top) / height, 1)])
  }
  // Runs on submit with an event and on blur without one. If nothing was typed the text becomes a
  // lone #, which fails the test, so leaving the field changes nothing.
  const takeTyped = (event?: FormEvent) => {
    event?.preventDefault()
    // React events rise through the component tree, so a form around the picker would otherwise
    // take this submit for its own.
    event?.stopPropagation()
    // Adds the # only where it is missing: ' 3b37af ' and '#3b37af' both become '#3b37af'.
    const next = (typed ?? '').trim().replace(/^#?/, '#')
    // Six digits are required here. Anything else stays in the field to be finished, and the
    // colour remains as it was.
    if (/^#[0-9a-f]{6}$/i.test(next)) choose(next)
  }
  const takeFromScreen = async () => {
    const picked = await pickScreenColor()
    // Null means that nothing was picked, so the present colour stays.
    if (picked) choose(picked)
  }
  const move = (key: string) => {
    const steps: Record<string, [number, number]> = { ArrowLeft: [-1, 0], ArrowRight: [1, 0], ArrowUp: [0, 1], ArrowDown: [0, -1] }
    const step = steps[key]
    // One press moves a fiftieth of the way, so from 0.8 the value reaches 0 after forty presses,
    // and further ones are held there.
    if (step) chooseHsv([hue, between(0, saturation + step[0] / 50, 1), between(0, value + step[1] / 50, 1)])
    // Tells the key handler whether the key was used, so that Tab and others keep their usual
    // effect.
    return step !== undefined
  }

  return (
    <div className="w-64 space-y-3">
      <header className="flex items-center justify-between">
        <h2 className="text-sm font-semibold">{title}</h2>
        <IconButton size="icon-xs" icon={X} label={t('Tutup')} onClick={onClose} />
      </header>
      <div
        role="slider"
        tabIndex={0}
        aria-label={t('Kepekatan dan kecerahan')}
        aria-valuenow={Math.round(saturation * 100)}
        aria-valuetext={`${Math.round(saturation * 100)} %, ${Math.round(value * 100)} %`}
        onPointerDown={drag}
        onPointerMove={drag}
        onKeyDown={(event) => move(event.key) && event.preventDefault()}
        className="relative h-32 cursor-crosshair touch-none rounded-lg"
        style={{
          backgroundImage: 'linear-gradient(to top, #000, transparent), linear-gradient(to right, #fff, transparent)',
          backgroundColor: hsvToHex([hue, 1, 1]),
        }}
      >
        <span
          className="pointer-events-none absolute size-3.5 -translate-1/2 rounded-full border-2 border-white shadow-near"
          style={{ left: `${saturation * 100}%`, top: `${(1 - value) * 100}%`, backgroundColor: color }}
        />
      </div>
      <input
        type="range"
        min={0}
        max={360}
        step={1}
        aria-label={t('Rona')}
        value={hue}
        onChange={({ target }) => chooseHsv([Number(target.value), saturation, value])}
        className="block h-3 w-full cursor-pointer appearance-none rounded-full [&::-moz-range-thumb]:size-4 [&::-moz-range-thumb]:rounded-full [&::-moz-range-thumb]:border-2 [&::-moz-range-thumb]:border-white [&::-moz-range-thumb]:bg-transparent [&::-webkit-slider-thumb]:size-4 [&::-webkit-slider-thumb]:appearance-none [&::-webkit-slider-thumb]:rounded-full [&::-webkit-slider-thumb]:border-2 [&::-webkit-slider-thumb]:border-white [&::-webkit-slider-thumb]:shadow-near"
        style={{ background: hues }}
      />
      <form onSubmit={takeTyped} className="flex gap-2">
        <Input
          thin
          aria-label={t('Kode warna')}
          maxLength={7}
          value={typed ?? color}
          onChange={({ target }) => setTyped(target.value)}
          onBlur={() => takeTyped()}
          className="font-mono uppercase"
        />
        {canPickScreenColor() && <IconButton variant="secondary" icon={Pipette} label={t('Ambil Warna Layar')} onClick={takeFromScreen} />}
      </form>
      <div className="flex justify-between border-t border-line pt-3">
        {THEME_SWATCHES.map((swatch) => (
          <button
            key={swatch}
            type="button"
            aria-label={swatch}
            aria-pressed={swatch === color.toLowerCase()}
            onClick={() => choose(swatch)}
            className={mergeClassNames(
              'relative size-7 touch-target rounded-md inset-ring inset-ring-line',
              swatch === color.toLowerCase() && 'ring-2 ring-link ring-offset-2 ring-offset-card',
            )}
            style={{ backgroundColor: swatch }}
          />
        ))}
      </div>
    </div>
  )
}
