/*
 * Shows the badge in its variants, some with an icon. It is a plain list without state; `say` gets
 * the Indonesian and the English wording, and what reads the same in both, such as "Info" and
 * "v2", stands there as it is.
 */
import { Ban, Check, Clock3, Info } from 'lucide-react'
import { Badge } from '../../Badge'
import { Panel } from '../Panel'
import { useSay } from '../useSay'

export function Badges() {
  const say = useSay()
  // The icons are hidden from screen readers because the text beside them already carries the
  // meaning. The link sample holds a real anchor.
  return (
    <Panel title="Badges" className="flex flex-wrap items-center gap-2.5">
      <Badge>{say('Baru', 'New')}</Badge>
      <Badge variant="secondary">{say('Draf', 'Draft')}</Badge>
      <Badge variant="destructive">
        <Ban aria-hidden />
        {say('Diblokir', 'Blocked')}
      </Badge>
      <Badge variant="success">
        <Check aria-hidden />
        {say('Aktif', 'Active')}
      </Badge>
      <Badge variant="warning">
        <Clock3 aria-hidden />
        {say('Tertunda', 'Pending')}
      </Badge>
      <Badge variant="info">
        <Info aria-hidden />
        Info
      </Badge>
      <Badge variant="accent">{say('Tersimpan', 'Saved')}</Badge>
      <Badge variant="outline">{say('Gratis', 'Free')}</Badge>
      <Badge variant="ghost">v2</Badge>
      <Badge variant="link" asChild>
        <a href="#badges">{say('Detail', 'Details')}</a>
      </Badge>
      <Badge variant="inverted">{say('Dipilih', 'Chosen')}</Badge>
    </Panel>
  )
}
