/*
 * Presents a template with its price, description and number of steps, and lets the reader use it.
 * The card opens nothing itself: a click announces a window event that carries the code found in
 * the link.
 */
import { ArrowRight, Workflow } from 'lucide-react'
import { inviteCodeIn } from '@/colonies/dialogs/joinByCode'
import type { Attachment } from '@/core/records'
import { announce } from '@/core/windowEvents'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { Card } from '@/ui/Card'
import { useTranslation } from '../../texts'

type TemplateCardProps = {
  template: NonNullable<Attachment['templateData']>
  /** Of the template. */
  link: string
}

/**
 * An empty or missing price is shown as 'Free'.
 */
export function TemplateCard({ template: { name, price, description, pieceCount }, link }: TemplateCardProps) {
  const { t } = useTranslation()
  // Only a code that starts with 'tpl-' is passed on: 'tpl-abc' goes out as it is, while 'abc' is
  // replaced by an empty code. The event is announced in both cases.
  const code = inviteCodeIn(link)
  return (
    <Card className="w-full max-w-md bg-card p-3">
      <div className="flex items-center gap-2">
        <Workflow aria-hidden className="size-4 shrink-0 text-link" strokeWidth={1.75} />
        <h3 className="min-w-0 flex-1 truncate text-sm font-semibold">{name}</h3>
        <Badge variant="outline">{price || t('Free')}</Badge>
      </div>
      <p className="mt-1 line-clamp-2 text-sm text-quiet">{description}</p>
      <div className="mt-2.5 flex items-center justify-between gap-2">
        <p className="text-xs text-quiet">{t('{{count}} Langkah Alur', { count: pieceCount })}</p>
        <Button
          size="sm"
          variant="outline"
          onClick={() => announce('quorvane_open_create_colony', { code: code.startsWith('tpl-') ? code : '' })}
        >
          {t('Gunakan Template')}
          <ArrowRight aria-hidden />
        </Button>
      </div>
    </Card>
  )
}
