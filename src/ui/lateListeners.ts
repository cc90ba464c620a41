/** What the page listens for from its first quiet moment on, and what it looks for then. */
import './keepFocus'
import './stopSecondClicks'
import './stopStrayLetters'
import { ensureColouredEmoji } from './styles/ensureColouredEmoji'

ensureColouredEmoji()
