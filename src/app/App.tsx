/*
 * Nests theme, translations and socket around the routes; the innermost, the socket, can thus use
 * the two outside it.
 */
import { SocketProvider } from '@/core/socket/SocketProvider'
import { ThemeProvider } from '@/ui/theme/ThemeProvider'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { AppRoutes } from './AppRoutes'

export function App() {
  return (
    <ThemeProvider>
      <I18nProvider>
        <SocketProvider>
          <AppRoutes />
        </SocketProvider>
      </I18nProvider>
    </ThemeProvider>
  )
}
