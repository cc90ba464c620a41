import { colorThemePresets } from '../theme/colorThemePresets'

const locales = ['id', 'en']
const baseThemes = ['dark', 'midnight', 'light']
const addresses = [
  ...locales.flatMap((locale) => baseThemes.map((theme) => `theme=${theme}&locale=${locale}`)),
  ...colorThemePresets.map(({ id }) => `preset=${id}`),
]

/** The kit in every theme and language, side by side; each sheet is a page of its own, so that its menus and dialogs match. */
export function KitSheets() {
  return (
    <main className="flex h-full snap-x scroll-px-4 gap-4 overflow-x-auto p-4">
      {addresses.map((address) => (
        <section key={address} className="flex w-[600px] shrink-0 snap-start flex-col gap-2">
          <a href={`?${address}`} className="text-xs font-semibold text-quiet hover:text-foreground">
            {address.replace('&', ' · ')}
          </a>
          <iframe src={`?${address}`} title={address} loading="lazy" className="min-h-0 flex-1 rounded-xl border border-line" />
        </section>
      ))}
    </main>
  )
}
