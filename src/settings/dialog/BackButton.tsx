import { ArrowLeft } from 'lucide-react'
import { Button } from '@/ui/Button'
import { useTranslation } from './texts'

type BackButtonProps = { /** What is open now. */ place: string; onBack(): void }

/** From a view of its own back to the account. */
export function BackButton({ place, onBack }: BackButtonProps) {
  const { t } = useTranslation()
  return (
    <Button variant="ghost" size="sm" className="-ml-2.5" onClick={onBack}>
      <ArrowLeft aria-hidden />
      <span className="text-quiet">{t('Account')} /</span> {place}
    </Button>
  )
}
