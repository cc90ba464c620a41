/** What the page listens for from its first quiet moment on. */
import './keepFocus'
import './stopSecondClicks'
