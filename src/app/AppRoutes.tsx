import { Redirect, Route, Switch } from 'wouter'
import { Pane, showPageFailure } from '@/ui/page/Pane'
import { aliasPaths, mainPaths } from './homeViews'
import { MainScreen } from './MainScreen'

/** One pattern for all places, so that the main screen stays as people go from one to the next. */
const mainScreenPath = new RegExp(`^(?:${mainPaths.join('|')}|/messages|/redirect|/channels/[^/]+(?:/[^/]+)?)/?$`, 'i')

/** Addresses only say what to show; `useUrlStateSync` reads and writes them. */
export function AppRoutes() {
  return (
    <div className="flex h-dvh max-h-dvh flex-col overflow-hidden bg-background text-foreground select-none">
      <Switch>
        <Route path={mainScreenPath}>
          <Pane name="page" renderFailure={showPageFailure}>
            <MainScreen />
          </Pane>
        </Route>
        {aliasPaths.map(({ path, target }) => (
          <Route key={path} path={path}>
            <Redirect replace to={target} />
          </Route>
        ))}
        {/* The links of invites and templates carry their code in the path; the main screen reads it from the query. */}
        {(['/invite/:code', '/template/:code'] as const).map((path) => (
          <Route key={path} path={path}>
            {({ code }) => <Redirect replace to={`/messages?invite=${encodeURIComponent(code)}`} />}
          </Route>
        ))}
        {/* Whoever follows the link of a profile writes to that person. The sign-in brings them back here. */}
        <Route path="/users/:id">
          {({ id }) => <Redirect replace to={id === 'me' ? '/ai' : `/channels/@me/dm-${encodeURIComponent(id)}`} />}
        </Route>
        <Route>
          <Redirect replace to="/ai" />
        </Route>
      </Switch>
    </div>
  )
}
