import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { forgetDrafts } from '../drafts'
import { request, storedToken } from '../http'
import type { CurrentUser } from '../records'
import { writeItem } from '../storage'
import { toast } from '../toast'
import { useLoad } from '../useLoad'
import { useReturns } from '../useReturns'
import { announce, listen } from '../windowEvents'
import { clearBrowser } from './clearBrowser'
import { devMockUsers, isDevHost } from './devAccounts'
import { leaveFor } from './leaveFor'
import { restoreSession } from './restoreSession'
import type { SessionPage } from './SessionPage'
import { makeUser, pickPicture, readSessionUser } from './sessionUser'
import { startSession } from './startSession'
import { dropSession, lastUserId } from './storedSession'

export type AuthFeatureInfo = { title?: string; desc?: string }
type Options = Pick<SessionPage, 't' | 'loadSignIn'> & { onResetAppState(): void }

const reloadDelay = 150 // lets the listeners of the sign-out finish

export function useAuthSession({ t, loadSignIn, onResetAppState }: Options) {
  const [currentUser, setCurrentUser] = useState<CurrentUser | null>(readSessionUser)
  const [isAuthRequiredOpen, setIsAuthRequiredOpen] = useState(false)
  const [authFeatureInfo, setAuthFeatureInfo] = useState<AuthFeatureInfo>({})
  const shownUserId = useRef(currentUser?.id || lastUserId())

  const openPrompt = (title?: string, desc?: string) => {
    setAuthFeatureInfo({ title, desc })
    setIsAuthRequiredOpen(true)
  }

  /** Nothing of one person may be left on screen for the next. */
  const forgetPerson = () => {
    forgetDrafts()
    onResetAppState()
    announce('quorvane_logout')
  }

  const showUser = (user: CurrentUser | null) => {
    if (user && shownUserId.current && user.id !== shownUserId.current) forgetPerson()
    if (user) shownUserId.current = user.id
    if (user) setIsAuthRequiredOpen(false)
    setCurrentUser(user)
  }

  /** Lays what the service has answered to a change of the own record over the user as they are by then. */
  const updateUser = (answer: object) => {
    const latest = readSessionUser()
    if (!latest) return
    const user = makeUser(latest, { ...answer }, pickPicture(['avatar' in answer ? answer.avatar : latest.avatar]))
    setCurrentUser(user)
    writeItem('quorvane_current_user', user)
  }

  const page: SessionPage = { t, showUser, openPrompt, loadSignIn }

  const followSignOut = () => {
    if (!shownUserId.current) return
    shownUserId.current = ''
    setIsAuthRequiredOpen(false) // the service may have refused the session here before: nothing waits for its writer any more
    forgetPerson()
  }

  const onStart = useEffectEvent(() => {
    if (!storedToken() && !lastUserId()) followSignOut() // another tab has signed out while this page was made
    startSession(page)
  })

  // The service doesn't announce what somebody has changed about themselves on another device.
  const returns = useReturns()
  useLoad(returns > 0 ? `${returns}` : '', () => restoreSession(page))

  const onPromptAsked = useEffectEvent((info?: AuthFeatureInfo) =>
    openPrompt(
      info?.title || t('Login ke Quorvane'),
      info?.desc || t('Masuk dengan Google OAuth atau Single Sign-On (SSO) perusahaan untuk mengakses seluruh fitur.'),
    ),
  )

  const onRefused = useEffectEvent(() => {
    dropSession()
    showUser(null)
    openPrompt(t('Sesi berakhir'), t('Masuk lagi untuk melanjutkan. Pesan yang belum terkirim tetap tersimpan.'))
  })

  /** Requests take the session that is stored: when another tab signs out or in, this one must show it too. */
  const onOtherTab = useEffectEvent((event: StorageEvent) => {
    if (event.storageArea !== localStorage || (event.key && event.key !== 'quorvane_current_user')) return
    const user = readSessionUser()
    const isSignedOut = event.key === null // after a session that has merely ended, what is typed waits for its writer
    if (!user && isSignedOut) followSignOut()
    showUser(user)
  })

  useEffect(() => {
    const stops = [listen('quorvane_open_auth_dialog', onPromptAsked), listen('quorvane_session_refused', onRefused)]
    window.addEventListener('storage', onOtherTab)
    onStart()
    return () => {
      for (const stop of stops) stop()
      window.removeEventListener('storage', onOtherTab)
    }
  }, [])

  const requireAuth = (action: () => void, title?: string, desc?: string) => {
    if (currentUser) action()
    else openPrompt(title, desc)
  }

  const handleLogout = () => {
    void request('DELETE', '/v1/users/me/sessions/current', undefined, { keepalive: true }) // while the session is still stored
    clearBrowser()
    // An answer that comes before the page has gone may write once more.
    window.addEventListener('pagehide', () => storedToken() || clearBrowser(), { once: true })
    setCurrentUser(null)
    forgetPerson()
    window.dispatchEvent(new Event('storage'))
    toast.success(t('Berhasil keluar dari akun.'))
    setTimeout(() => leaveFor(`${window.location.origin}/ai`), reloadDelay)
  }

  return {
    currentUser,
    setCurrentUser,
    updateUser,
    isAuthRequiredOpen,
    setIsAuthRequiredOpen,
    authFeatureInfo,
    setAuthFeatureInfo,
    requireAuth,
    handleLogout,
    handleGoogleSignIn: async () => (await loadSignIn()).startFederatedSignIn('google', page),
    handleMicrosoftSignIn: async () => (await loadSignIn()).startFederatedSignIn('microsoft', page),
    handleOktaSignIn: async () => (await loadSignIn()).startFederatedSignIn('okta', page),
    handleSsoLogin: async (email: string, name?: string, provider?: string) =>
      (await loadSignIn()).signInByMail(page, email, name, provider),
    handleDevMockLogin: async (index?: number) => (await loadSignIn()).signInAsDeveloper(page, index),
    handleGuestLogin: () =>
      openPrompt(t('Login Diperlukan'), t('Masuk dengan akun Google, Microsoft, atau Okta untuk mengakses fitur Quorvane.')),
    isDevLoginEnabled: isDevHost,
    mockDevUsers: devMockUsers,
  }
}

export type AuthSession = ReturnType<typeof useAuthSession>
