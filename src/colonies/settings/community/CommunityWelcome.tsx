/*
 * Greets a colony that has become a community and suggests where to go next. It keeps no state of
 * its own: the buttons hand a section to the caller, and the cross merely reports that the panel
 * is to be closed.
 */
import { PartyPopper, X } from 'lucide-react'
import type { KnownText } from '@/core/KnownText'
import { useOwnRights } from '@/core/ownRights'
import type { Right } from '@/core/rights'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import { IconButton } from '@/ui/IconButton'
import type { SectionProps } from '../SectionProps'
import type { ColonySettingsSection } from '../settingsSections'
import { useTranslation } from '../texts'

/**
 * `onClose` is declared here and not picked from SectionProps, where the same name closes the
 * whole settings dialog. Here it concerns this panel alone, and the caller has to stop rendering
 * it.
 */
type CommunityWelcomeProps = Pick<SectionProps, 'hasSection' | 'onNavigateSection'> & { onClose(): void }

/**
 * The sections, rights and notice match those in CommunitySteps, but 'access' has a different
 * label. A changed section id or right has to be carried over to both lists.
 */
const steps: { section: ColonySettingsSection; right?: Right; label: KnownText; notice?: KnownText }[] = [
  { section: 'onboarding', label: 'Set up Onboarding' },
  {
    section: 'access',
    right: 'administer',
    label: 'Apply for Discovery',
    notice: 'Buka tab Access untuk mengaktifkan status Discoverable.',
  },
  { section: 'server-insights', label: 'Check Server Insights' },
]

/**
 * If no step passes the filter, the greeting and the cross still stand, without buttons.
 */
export function CommunityWelcome({ hasSection, onNavigateSection, onClose }: CommunityWelcomeProps) {
  const { t } = useTranslation()
  const may = useOwnRights()
  return (
    <section className="relative flex gap-3.5 rounded-xl bg-tint py-4 pr-11 pl-4">
      <PartyPopper aria-hidden className="mt-0.5 size-6 shrink-0 text-link" strokeWidth={1.75} />
      <div className="min-w-0">
        <h4 className="font-semibold">{t('Colony Anda kini menjadi Colony Komunitas!')}</h4>
        <p className="mt-0.5 text-sm text-pretty text-soft">
          {t('Kini tersedia alat tambahan untuk menjaga, mengelola, dan mengembangkan colony Anda. Mulailah dari beberapa di antaranya!')}
        </p>
        <div className="mt-3 flex flex-wrap gap-2">
          {steps
            .filter(({ section, right }) => hasSection(section) && (!right || may(right)))
            .map(({ section, label, notice }) => (
              <Button
                key={section}
                type="button"
                variant="outline"
                size="sm"
                onClick={() => {
                  // Moving on does not call `onClose`, so the panel is not dismissed by following
                  // a step.
                  onNavigateSection(section)
                  if (notice) toast.info(t(notice))
                }}
              >
                {t(label)}
              </Button>
            ))}
        </div>
      </div>
      <IconButton icon={X} label={t('Tutup')} className="absolute top-2 right-2" onClick={onClose} />
    </section>
  )
}
