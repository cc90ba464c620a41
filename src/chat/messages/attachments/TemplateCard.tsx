import { ArrowRight, Workflow } from 'lucide-react'
import { Link } from 'react-router'
import type { Attachment } from '@/core/records'
import { Badge } from '@/ui/Badge'
import { Button } from '@/ui/Button'
import { Card } from '@/ui/Card'
import type { Translate } from '@/ui/translation/translate'

type TemplateCardProps = { template: NonNullable<Attachment['templateData']>; t: Translate }

export function TemplateCard({ template: { name, price, description, pieceCount }, t }: TemplateCardProps) {
  return (
    <Card className="w-full max-w-md bg-card p-3">
      <div className="flex items-center gap-2">
        <Workflow aria-hidden className="size-4 shrink-0 text-link" strokeWidth={1.75} />
        <h4 className="min-w-0 flex-1 truncate text-sm font-semibold">{name}</h4>
        <Badge variant="outline">{price || 'Free'}</Badge>
      </div>
      <p className="mt-1 line-clamp-2 text-sm text-quiet">{description}</p>
      <footer className="mt-2.5 flex items-center justify-between gap-2 text-xs text-quiet">
        <span>{pieceCount} Langkah Alur</span>
        <Button asChild size="sm" variant="secondary">
          <Link to="/templates">
            {t('Gunakan Template')}
            <ArrowRight aria-hidden />
          </Link>
        </Button>
      </footer>
    </Card>
  )
}
