import { BrowserRouter } from 'react-router'
import { SocketProvider } from '@/core/socket/SocketProvider'
import { ThemeProvider } from '@/ui/theme/ThemeProvider'
import { I18nProvider } from '@/ui/translation/I18nProvider'
import { AppRoutes } from './AppRoutes'

export function App() {
  return (
    <ThemeProvider>
      <I18nProvider>
        <SocketProvider>
          <BrowserRouter>
            <AppRoutes />
          </BrowserRouter>
        </SocketProvider>
      </I18nProvider>
    </ThemeProvider>
  )
}
