import { Navigate, Route, Routes, useParams } from 'react-router'
import { Pane, showPageFailure } from '@/ui/page/Pane'
import { aliasPaths, mainPaths } from './homeViews'
import { MainScreen } from './MainScreen'

const screenPaths = [...mainPaths, '/messages', '/redirect', '/channels/@me/:channelId?', '/channels/:colonyId?/:channelId?']

/** An invite link carries its code in the path; the main screen reads it from the query. */
function InviteRedirect() {
  const { code = '' } = useParams()
  return <Navigate replace to={`/messages?invite=${encodeURIComponent(code)}`} />
}

/** Addresses only say what to show; `useUrlStateSync` reads and writes them. */
export function AppRoutes() {
  return (
    <div className="flex h-dvh max-h-dvh flex-col overflow-hidden bg-background text-foreground select-none">
      <Routes>
        <Route
          element={
            <Pane name="page" renderFailure={showPageFailure}>
              <MainScreen />
            </Pane>
          }
        >
          {screenPaths.map((path) => (
            <Route key={path} path={path} element={null} />
          ))}
        </Route>
        {aliasPaths.map(({ path, target }) => (
          <Route key={path} path={path} element={<Navigate replace to={target} />} />
        ))}
        <Route path="/invite/:code" element={<InviteRedirect />} />
        <Route path="*" element={<Navigate replace to="/ai" />} />
      </Routes>
    </div>
  )
}
