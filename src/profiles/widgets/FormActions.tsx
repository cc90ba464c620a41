/*
 * The closing row of a form. It must stand inside the form, since the second button submits it and
 * has no handler, while cancelling only calls onCancel.
 */
import { Button } from '@/ui/Button'
import { useTranslation } from '../editor/texts'

export function FormActions({ submitLabel, onCancel }: { submitLabel: string; onCancel(): void }) {
  const { t } = useTranslation()
  return (
    <div className="flex justify-end gap-2">
      <Button type="button" variant="secondary" size="sm" onClick={onCancel}>
        {t('Batal')}
      </Button>
      <Button type="submit" size="sm">
        {submitLabel}
      </Button>
    </div>
  )
}
