/*
 * Shows one app that may use the account, with its description, its permissions and a button that
 * takes the access away. The card does not remove itself: it sends the request and tells the
 * parent through onRemoved once that has succeeded. The policies link appears only when its
 * address passes isWebAddress, since the value comes from the app's record and would otherwise go
 * straight into an href.
 */
import { Check } from 'lucide-react'
import { isWebAddress } from '@/core/isWebAddress'
import type { AuthorizedApp } from '@/core/records'
import { gamesAppsApi } from '@/core/services/gamesAppsApi'
import { Button } from '@/ui/Button'
import { FormProblem } from '@/ui/FormProblem'
import { useRequest } from '@/ui/forms/useRequest'
import { showDateOrWords } from '@/ui/translation/dates'
import { Expander } from '../dialog/Expander'
import { useTranslation } from './texts'

/** It leaves the page only when the service has taken its access away. */
export function AuthorizedAppCard({ app, onRemoved }: { app: AuthorizedApp; onRemoved(): void }) {
  const { t } = useTranslation()
  // Holds the state of the one request this card makes: isRunning drives the button's loading
  // look, and problem fills the line under the heading.
  const revoking = useRequest()
  const revoke = async () => {
    // Worked out before asking, because the request takes the failure text as an argument and the
    // text names the app.
    const failure = t('Akses untuk {{name}} belum dicabut', { name: app.name })
    // A falsy answer skips onRemoved, so the card stays in the list with its button and can be
    // tried again.
    if (await revoking.ask(() => gamesAppsApi.deauthorizeApp(app.id), failure)) onRemoved()
  }
  // The permission count in the hint is a field of its own, not the length of the list below it.
  // The permission texts serve as React keys, so they must differ within one app.
  return (
    <li className="rounded-xl border border-line px-4 py-3">
      <div className="flex items-center gap-3 pb-1">
        <span aria-hidden className="grid size-10 shrink-0 place-items-center overflow-hidden rounded-lg bg-muted text-xl">
          {app.icon}
        </span>
        <div className="min-w-0 flex-1">
          <p className="truncate text-sm font-semibold">{app.name}</p>
          <p className="text-xs/4.5 text-quiet">
            {t('Authorized on')} {showDateOrWords(app.authorizedDate, 'D MMMM YYYY', t)}
          </p>
        </div>
        <Button variant="secondary" size="sm" className="text-danger-text" loading={revoking.isRunning} onClick={revoke}>
          {t('Deauthorize')}
        </Button>
      </div>
      <FormProblem isPlain text={revoking.problem} className="pb-1" />
      <Expander label={t('About and Policies')}>
        <p className="max-w-prose pb-2 text-xs/4.5 text-pretty text-quiet">
          {app.aboutInfo}{' '}
          {isWebAddress(app.policiesUrl) && (
            <a href={app.policiesUrl} target="_blank" rel="noreferrer" className="text-link underline underline-offset-3">
              {t('Terms & Privacy Policy')}
            </a>
          )}
        </p>
      </Expander>
      <Expander label={t('Permissions')} hint={t('{{count}} Permissions enabled', { count: app.permissionsCount })}>
        <ul className="space-y-1 pb-2">
          {app.permissionsList.map((permission) => (
            <li key={permission} className="flex items-start gap-2 text-xs/4.5">
              <Check aria-hidden className="mt-0.5 size-3.5 shrink-0 text-ok-text" />
              {permission}
            </li>
          ))}
        </ul>
      </Expander>
    </li>
  )
}
