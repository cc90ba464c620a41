/*
 * Starts the kit from its address: it settles theme, preset and language, loads the texts, colours
 * the document, and only then renders. Without a theme or preset it shows the sheets, whose frames
 * open the same page with one of them set.
 */
import { createRoot } from 'react-dom/client'
import '../styles/fonts'
import '../styles/index.css'
import { TooltipProvider } from '../Tooltip'
import { baseThemePalettes } from '../theme/baseThemePalettes'
import { colorThemePresets } from '../theme/colorThemePresets'
import { applyBaseTheme } from '../theme/colorThemes'
import { writeColors } from '../theme/writeColors'
import { loadTexts } from '../translation/defineTexts'
import { translatorFor } from '../translation/translate'
import { I18nContext } from '../translation/useTranslation'
import { drawPinnedStates } from './drawPinnedStates'
import { KitPage } from './KitPage'
import { KitSheets } from './KitSheets'

// The address says how to draw: ?theme=light&locale=en, or ?preset=mint_breeze. What this browser has stored stays as it is.
const wish = new URLSearchParams(location.search)
const themeName = wish.get('theme')
/**
 * A missing or unknown name falls back to dark.
 */
const theme = themeName === 'midnight' || themeName === 'light' ? themeName : 'dark'
const preset = colorThemePresets.find(({ id }) => id === wish.get('preset'))
const locale = wish.get('locale') === 'en' ? 'en' : 'id'
await loadTexts(locale)

applyBaseTheme(theme)
// The preset comes last so that its colours win; where there is none, spreading undefined adds
// nothing.
writeColors(document.documentElement, { ...baseThemePalettes[theme], ...preset?.cssVars })
document.documentElement.lang = locale
// Copies the rules present at this moment, so the style sheets must be in the document by now.
drawPinnedStates()

const root = document.getElementById('root')
if (root) {
  // The choice rests on `themeName` and not on `theme`, which is never empty: `?locale=en` alone
  // still shows the sheets. `setLocale` does nothing because the address settles the language.
  createRoot(root).render(
    <I18nContext value={{ locale, setLocale: () => {}, t: translatorFor(locale) }}>
      <TooltipProvider>{themeName || preset ? <KitPage /> : <KitSheets />}</TooltipProvider>
    </I18nContext>,
  )
}
