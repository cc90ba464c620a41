import { createContext, useContext } from 'react'

export type ThemeContextValue = {
  /** `dark`, `midnight`, `light`, or `system` for the device's own setting. */
  theme: string
  setTheme(name: string): void
  toggleTheme(): void
}

export const ThemeContext = createContext<ThemeContextValue | null>(null)

export function useTheme(): ThemeContextValue {
  const value = useContext(ThemeContext)
  if (!value) throw new Error('useTheme must be used within a ThemeProvider')
  return value
}
