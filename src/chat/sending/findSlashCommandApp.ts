import { appDirectoryCatalog, type DirectoryApp } from '@/core/appDirectoryCatalog'
import type { InstalledApp } from '@/core/records'

export type CommandApp = Pick<InstalledApp, 'id' | 'name' | 'icon'> & Partial<Pick<InstalledApp, 'enabled' | 'allowedChannels'>>

const fromDirectory = ({ id, name, iconText }: DirectoryApp): CommandApp => ({ id, name, icon: iconText })

/** Who answers a command. A shortened word finds the first app with a command that begins so; installed apps come first. */
export function findSlashCommandApp(text: string, installed: InstalledApp[] = []): CommandApp | undefined {
  const word = (text.split(' ')[0] ?? '').toLowerCase()
  const knows = (commands: string[] = []) => commands.some((command) => command.toLowerCase().startsWith(word))
  const app = installed.find(({ slashCommands }) => knows(slashCommands))
  if (app) return app
  const listed = appDirectoryCatalog.find(({ commands }) => knows(commands))
  return listed && fromDirectory(listed)
}
