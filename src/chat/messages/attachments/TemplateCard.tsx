import { Workflow } from 'lucide-react'
import type { Attachment } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { Card } from '@/ui/Card'
import { useTranslation } from '../../texts'

type TemplateCardProps = { template: NonNullable<Attachment['templateData']> }

export function TemplateCard({ template: { name, price, description, pieceCount } }: TemplateCardProps) {
  const { t } = useTranslation()
  return (
    <Card className="w-full max-w-md bg-card p-3">
      <div className="flex items-center gap-2">
        <Workflow aria-hidden className="size-4 shrink-0 text-link" strokeWidth={1.75} />
        <h3 className="min-w-0 flex-1 truncate text-sm font-semibold">{name}</h3>
        <Badge variant="outline">{price || t('Free')}</Badge>
      </div>
      <p className="mt-1 line-clamp-2 text-sm text-quiet">{description}</p>
      <p className="mt-2.5 text-xs text-quiet">{t('{{count}} Langkah Alur', { count: pieceCount })}</p>
    </Card>
  )
}
