/*
 * Greets the user and offers the presets as a grid of cards. It keeps no state: a click hands a
 * text to onPrompt, and isConnected only decides whether the notice about built-in answers is
 * shown.
 */
import { useTranslation } from '../texts'
import { aiPromptPresets } from './aiPromptPresets'
import { PromptPresetCard } from './PromptPresetCard'

/**
 * --glow scales both opacities of the gradient: in light mode .2 × .55 = .11 at the centre and .06
 * × .55 = .033 at 55%, in dark mode the full .2 and .06.
 */
const glow =
  '[--glow:.55] dark:[--glow:1] bg-[radial-gradient(440px_270px_at_50%_26%,hsl(var(--primary)/calc(.2*var(--glow))),hsl(var(--primary)/calc(.06*var(--glow)))_55%,transparent)]'

/** An empty conversation: who answers here, and four things to begin with. */
export function StartScreen({ isConnected, onPrompt }: { isConnected: boolean; onPrompt(prompt: string): void }) {
  // On the cards, t('id') serves as a test of the language. If it gives 'id', the preset's
  // detailed Indonesian prompt is sent, otherwise its translated title, because the prompts are
  // plain strings and not known texts. The calculator card thus sends either 'Buatkan aplikasi
  // kalkulator web...' or the translation of 'Buat Kalkulator'.
  const { t } = useTranslation()
  return (
    <div className={`flex min-h-0 flex-1 flex-col overflow-y-auto px-4 text-center sm:px-6 ${glow}`}>
      <div className="m-auto flex w-full max-w-180 flex-col items-center py-4">
        <img src="/tovik-head.png" alt="Tovik Mascot" width={124} height={124} className="size-20 sm:size-31" />
        <h2 className="mt-2 text-[1.375rem]/7 font-bold tracking-tight text-balance sm:mt-4.5 sm:text-3xl">
          {t('Tovik Agent - Asisten Pintar Quorvane')}
        </h2>
        <p className="mt-2.5 max-w-155 text-sm text-pretty text-quiet sm:text-base/5.75">
          {t(
            'Halo! Saya Tovik, maskot dan asisten pintar Quorvane. Tanyakan apa saja, perintahkan untuk membuka aplikasi, membuat Artifact interaktif (game, kalkulator, UI), atau mengirim pesan!',
          )}
        </p>
        {!isConnected && (
          <p className="mt-1.5 text-sm text-pretty text-quiet">{t('Belum ada model yang terhubung: Tovik memakai jawaban bawaan.')}</p>
        )}
        <div className="mt-6 grid w-full grid-cols-1 gap-2 sm:mt-8 sm:grid-cols-2 sm:gap-3">
          {aiPromptPresets.map((preset) => (
            <PromptPresetCard
              key={preset.id}
              preset={preset}
              onClick={() => onPrompt(t('id') === 'id' ? preset.prompt : t(preset.title))}
            />
          ))}
        </div>
      </div>
    </div>
  )
}
