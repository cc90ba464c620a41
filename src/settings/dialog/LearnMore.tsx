import { type ReactNode, useState } from 'react'
import { Button } from '@/ui/Button'
import { useTranslation } from './texts'

type LearnMoreProps = {
  label?: string
  /** Ends the sentence in which the label stands. */
  end?: string
  children: ReactNode
}

/** A word more, for those who ask. */
export function LearnMore({ label, end, children }: LearnMoreProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Button variant="link" size="xs" aria-expanded={isOpen} className="h-auto px-0 align-baseline" onClick={() => setIsOpen(!isOpen)}>
        {label ?? t('Learn more')}
      </Button>
      {end}
      {isOpen && <span className="block">{children}</span>}
    </>
  )
}
