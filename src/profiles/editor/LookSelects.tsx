/*
 * Offers the avatar frame and the visual effect as two selects side by side. Each reports only its
 * own key through `onChange`, so the caller merges it into the other fields. The id is what gets
 * stored; the translated label is only for reading.
 */
import { FormSelect } from '@/ui/FormSelect'
import { PROFILE_EFFECTS, PROFILE_FRAMES } from '../card/profileLooks'
import type { Wardrobe } from './EditPicker'
import { useTranslation } from './texts'

/** What stands around the face, and what moves over the card. */
export function LookSelects({ fields, onChange }: Pick<Wardrobe, 'fields' | 'onChange'>) {
  const { t } = useTranslation()
  // `as const` keeps `size` the literal 'sm'; without it the type would widen to `string` when
  // spread into the select.
  const look = { size: 'sm', className: '[&_label]:font-normal [&_label]:text-quiet' } as const
  return (
    <div className="grid grid-cols-2 gap-2">
      <FormSelect
        {...look}
        label={t('Avatar Frame')}
        options={PROFILE_FRAMES.map(({ id, label }) => ({ value: id, label: t(label) }))}
        value={fields.profileFrame}
        onChange={(profileFrame) => onChange({ profileFrame })}
      />
      <FormSelect
        {...look}
        label={t('Visual Effect')}
        options={PROFILE_EFFECTS.map(({ id, label }) => ({ value: id, label: t(label) }))}
        value={fields.profileEffect}
        onChange={(profileEffect) => onChange({ profileEffect })}
      />
    </div>
  )
}
