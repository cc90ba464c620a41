/*
 * Turns insights into a CSV or JSON file and hands it to the browser. insightsCsv and insightsJson
 * only describe a file by name, type and text; download takes a function that makes such a
 * description and saves the result through a temporary link.
 */
import type { ColonyInsights } from '@/core/records'

type File = { name: string; type: string; text: string }

/**
 * Lowercases and turns each run of white space into one hyphen: `Kopi  Pagi` becomes `kopi-pagi`.
 * Other characters stay as they are.
 */
const slug = (name: string): string => name.toLowerCase().replace(/\s+/g, '-')

/**
 * Exports the daily activity alone. The order of the values in a row must match the header line.
 * With no days, the header is all there is.
 */
export function insightsCsv(colonyName: string, { dailyActivity }: ColonyInsights): File {
  const days = dailyActivity.map((day) => [day.date, day.messages, day.activeMembers, day.voiceMinutes].join(','))
  const lines = ['Date,Messages,Active Members,Voice Minutes', ...days]
  return { name: `activity-${slug(colonyName)}.csv`, type: 'text/csv', text: lines.map((line) => `${line}\n`).join('') }
}

/**
 * `days` goes into the file name only; the insights are written whole, whatever range they cover.
 */
export const insightsJson = (colonyName: string, insights: ColonyInsights, days: number): File => ({
  name: `server-insights-${slug(colonyName)}-${days}d.json`,
  type: 'text/json',
  text: JSON.stringify(insights, null, 2),
})

/** Answers whether the browser has taken the file. */
export function download(makeFile: () => File): boolean {
  try {
    // Made inside the `try`, so that a failure in building the text also ends in false.
    const { name, type, text } = makeFile()
    const link = document.createElement('a')
    // Encoding is needed because a bare `#` or `%` in the text would cut off or garble the data
    // URL.
    link.href = `data:${type};charset=utf-8,${encodeURIComponent(text)}`
    link.download = name
    document.body.append(link)
    link.click()
    link.remove()
    return true
  } catch (failure) {
    console.warn('Failed to export server insights:', failure)
    return false
  }
}
