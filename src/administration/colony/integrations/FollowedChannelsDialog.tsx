import { Button } from '@/ui/Button'
import { DialogShell } from '@/ui/DialogShell'
import { useTranslation } from '../texts'

export function FollowedChannelsDialog({ isOpen, onClose }: { isOpen: boolean; onClose(): void }) {
  const { t } = useTranslation()
  return (
    <DialogShell
      open={isOpen}
      onOpenChange={onClose}
      title={t('Channels Followed')}
      bodyClassName="space-y-3 text-sm text-soft"
      footer={
        <Button type="button" onClick={onClose}>
          {t('Mengerti')}
        </Button>
      }
    >
      <p>
        {t(
          'Following an Announcement channel from another server lets you automatically receive updates and news directly in your own channels.',
        )}
      </p>
      <p>{t('To follow a channel, navigate to any Announcement channel across Quorvane servers and click the "Follow" button.')}</p>
    </DialogShell>
  )
}
