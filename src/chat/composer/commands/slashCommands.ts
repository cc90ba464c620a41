import { anyContains } from '@/core/anyContains'
import { appDirectoryCatalog } from '@/core/appDirectoryCatalog'
import type { Colony } from '@/core/records'

export type SlashCommandEntry = {
  botId: string
  botName: string
  botIcon: string
  command: string
  description: string
}

type App = Omit<SlashCommandEntry, 'command'> & { commands: readonly string[] }

const entriesOf = ({ commands, ...app }: App): SlashCommandEntry[] => commands.map((command) => ({ ...app, command }))

/** An installed app takes the place of the sample with its id, also when it is switched off. */
function buildSlashCommandEntries(colony?: Pick<Colony, 'installedApps'>): SlashCommandEntry[] {
  const installed = colony?.installedApps ?? []
  const own = installed
    .filter(({ enabled }) => enabled !== false)
    .map(({ id, name, icon, description, slashCommands }) => ({
      botId: id,
      botName: name,
      botIcon: icon || '🤖',
      description: description || 'Perintah bot koloni terpasang',
      commands: slashCommands ?? [],
    }))
  const samples = appDirectoryCatalog
    .filter((app) => !installed.some(({ id }) => id === app.id))
    .map(({ id, name, iconText, description, commands }) => ({
      botId: id,
      botName: name,
      botIcon: iconText,
      description,
      commands,
    }))
  return [...own, ...samples].flatMap(entriesOf)
}

/** The commands that what stands behind the "/" may mean; none while no command is being written. */
export function findSlashCommands(text: string, colony?: Pick<Colony, 'installedApps'>): SlashCommandEntry[] {
  if (!text.startsWith('/')) return []
  const wanted = text.slice(1).trim()
  return buildSlashCommandEntries(colony).filter(({ command, botName, description }) =>
    anyContains([command.replace(/^\//, ''), botName, description], wanted),
  )
}
