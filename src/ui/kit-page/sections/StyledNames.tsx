/*
 * Draws a sample name in every pairing of colour and effect, and repeats the whole set on four
 * backgrounds: two made by classes and two by an inline colour.
 */
import { displayNameTextStyle } from '../../people/name-style/displayNameStyle'
import { LIMITED_NAME_STYLE_FONT, NAME_STYLE_COLORS, NAME_STYLE_EFFECTS, NAME_STYLE_FONTS } from '../../people/name-style/nameStyles'
import { Panel } from '../Panel'

/**
 * Classes added to the list, which also serve as its key and so must differ.
 */
const grounds = ['', 'rounded-lg bg-plate p-2']
/** The second is about what somebody's own colours make of their card. */
const cards = ['var(--card)', 'color-mix(in srgb, var(--card) 66%, light-dark(#ffb5ae, #8d0000))']

/** Every colour with every effect, each in another font. */
export function StyledNames() {
  const fonts = [...NAME_STYLE_FONTS, LIMITED_NAME_STYLE_FONT]
  // Counts through the pairings and wraps around the fonts. With, say, 8 colours and 12 fonts, row
  // 1 and colour 5 give 13 % 12, so font 1. Counting on across rows keeps a colour from meeting
  // the same font under each effect, unless the number of colours is a multiple of the number of
  // fonts.
  const styles = NAME_STYLE_EFFECTS.flatMap(({ id: effectId }, row) =>
    NAME_STYLE_COLORS.map((color, at) => ({
      effectId,
      color,
      fontId: fonts[(row * NAME_STYLE_COLORS.length + at) % fonts.length]?.id ?? '',
    })),
  )
  return (
    <Panel title="Styled names" className="space-y-4">
      {grounds.map((ground) => (
        <ul key={ground} className={`grid grid-cols-8 gap-x-3 text-base/5 font-semibold ${ground}`}>
          {styles.map((style) => (
            <li key={style.effectId + style.color} className="truncate">
              <span style={displayNameTextStyle(style, 'Nadia P.', true)}>Nadia P.</span>
            </li>
          ))}
        </ul>
      ))}
      {cards.map((backgroundColor) => (
        <ul key={backgroundColor} className="grid grid-cols-8 gap-x-3 gap-y-1 text-lg/7 font-bold" style={{ backgroundColor }}>
          {styles.map((style) => (
            <li key={style.effectId + style.color}>
              <span style={displayNameTextStyle(style, 'Nadia')}>Nadia</span>
            </li>
          ))}
        </ul>
      ))}
    </Panel>
  )
}
