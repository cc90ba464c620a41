/*
 * Draws a row of buttons that each hand a translated notice to onTell; the buttons come back
 * without a wrapper, so the parent decides their layout.
 */
import type { KnownText } from '@/core/KnownText'
import { useTranslation } from '../texts'

/**
 * Labels double as React keys and must stay distinct.
 */
const links: { label: KnownText; notice: KnownText }[] = [
  { label: 'Ketentuan Layanan', notice: 'Ketentuan Layanan Quorvane Community Standard' },
  { label: 'Kebijakan Privasi', notice: 'Kebijakan Privasi & Keamanan Data' },
  { label: 'Pusat Bantuan', notice: 'Pusat Bantuan & Komunitas' },
]

export function ServiceLinks({ onTell }: { onTell(text: string): void }) {
  const { t } = useTranslation()
  return links.map(({ label, notice }) => (
    <button key={label} type="button" className="relative touch-target text-sm text-link hover:underline" onClick={() => onTell(t(notice))}>
      {t(label)}
    </button>
  ))
}
