import { type RefObject, useEffect } from 'react'
import { useTranslation } from './texts'

/** The editor names neither the button of its menu nor the choice of a colour. */
export function useNamedParts(board: RefObject<HTMLElement | null>): void {
  const { t } = useTranslation()
  const menu = t('Menu papan tulis')
  const colours = t('Pilih warna')
  useEffect(() => {
    if (!board.current) return
    const { current } = board
    const nameParts = () => {
      current.querySelector('.main-menu-trigger')?.setAttribute('aria-label', menu)
      current.querySelector('.color-picker-container[role=dialog]')?.setAttribute('aria-label', colours)
    }
    const observer = new MutationObserver(nameParts) // it draws them anew where the board becomes narrow
    nameParts()
    observer.observe(current, { childList: true, subtree: true })
    return () => observer.disconnect()
  }, [board, menu, colours])
}
