import { listedAppIds } from '../knownAppId'
import { appCatalogue } from './appCatalogue'

/** Goes on with an app that neither the page nor a colony knows, when the service has it. */
export async function searchCatalogue(asked: string, goOn: (appId: string | undefined) => void): Promise<void> {
  await appCatalogue.loadOnce()
  goOn(listedAppIds.read().find((id) => id === asked))
}
