/*
 * Offers shortcuts from the community settings to the sections where setting up continues. A step
 * appears only if its section can be opened and the person holds the extra right it may name.
 */
import type { KnownText } from '@/core/KnownText'
import { useOwnRights } from '@/core/ownRights'
import type { Right } from '@/core/rights'
import { toast } from '@/core/toast'
import { Button } from '@/ui/Button'
import type { SectionProps } from '../SectionProps'
import type { ColonySettingsSection } from '../settingsSections'
import { useTranslation } from '../texts'

/**
 * `right` comes on top of `hasSection`: 'access' needs both a visible page and 'administer',
 * because its notice asks for a change there. Steps without a right depend on the section alone.
 */
const steps: { section: ColonySettingsSection; right?: Right; label: KnownText; notice?: KnownText }[] = [
  { section: 'onboarding', label: 'Set up Onboarding' },
  {
    section: 'access',
    right: 'administer',
    label: 'Choose who can join',
    notice: 'Buka tab Access untuk mengaktifkan status Discoverable.',
  },
  { section: 'server-insights', label: 'Check Server Insights' },
]

/** Where a colony that is to grow goes on. */
export function CommunitySteps({ hasSection, onNavigateSection }: Pick<SectionProps, 'hasSection' | 'onNavigateSection'>) {
  const { t } = useTranslation()
  const may = useOwnRights()
  return (
    <div className="flex flex-wrap gap-2">
      {steps
        .filter(({ section, right }) => hasSection(section) && (!right || may(right)))
        .map(({ section, label, notice }) => (
          <Button
            key={section}
            type="button"
            variant="outline"
            size="sm"
            onClick={() => {
              // The notice speaks of the section just opened, so it follows the move.
              onNavigateSection(section)
              if (notice) toast.info(t(notice))
            }}
          >
            {t(label)}
          </Button>
        ))}
    </div>
  )
}
