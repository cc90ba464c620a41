/*
 * Shows cards in two ways: a whole button dressed with the shared card and typography tokens, held
 * in its hover look, and below it the `Card` component in its default, interactive and selected
 * forms. Nothing here reacts to a press.
 */
import { ArrowRight, Palette } from 'lucide-react'
import { Card } from '../../Card'
import { CARD_STYLES, TYPOGRAPHY } from '../../tokens'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

export function Cards() {
  const say = useSay()
  // Inside the button there are only spans and icons, since HTML allows no block elements such as
  // `div` there; `block` puts the title on a line of its own. `min-w-0` lets the text wrap instead
  // of pushing the arrow out.
  return (
    <Panel title="Cards" className="space-y-3">
      <button type="button" className={`${CARD_STYLES.CARD_INTERACTIVE} is-hover w-full flex-row items-start gap-3 p-4 text-left`}>
        <span className="grid size-10 shrink-0 place-items-center rounded-lg bg-tint text-link">
          <Palette aria-hidden className="size-5" />
        </span>
        <span className="min-w-0 flex-1">
          <span className={`block ${TYPOGRAPHY.CARD_TITLE}`}>{say('Buka Papan Tulis', 'Open the whiteboard')}</span>
          <span className={TYPOGRAPHY.CARD_DESC}>
            {say('Kanvas bersama untuk diagram dan sketsa.', 'A shared canvas for diagrams and sketches.')}
          </span>
        </span>
        <ArrowRight aria-hidden className="size-4 shrink-0 text-link" />
      </button>
      <div className="grid grid-cols-3 gap-3 text-xs">
        <Card className="p-3">default</Card>
        <Card variant="interactive" className="p-3">
          interactive
        </Card>
        <Card isSelected className="p-3">
          isSelected
        </Card>
      </div>
    </Panel>
  )
}
