/*
 * Works out which Groq key and model the assistant uses, and the addresses it calls. Settings are
 * read once, when the module loads; the key and model are read from storage at each
 * getAiEngineConfig call. Saving stores the model as given, so replacing an empty or former choice
 * is left to the next read, which also writes the replacement back.
 */
import type { KnownText } from '@/core/KnownText'
import { settings } from '@/core/settings'
import { readItem, writeItem } from '@/core/storage'

export type AiEngineConfig = { apiKey: string; model: string; temperature: number }

export const defaultModel = 'openai/gpt-oss-120b'
/** Older pages offered it, and a device may still hold it as its choice; the default model stands in for it. */
const formerModel = 'llama-3.3-70b-versatile'

export const aiModelOptions: { id: string; name: string; desc: KnownText }[] = [
  { id: defaultModel, name: 'GPT-OSS 120B (Groq)', desc: 'Paling cerdas, akurat, dan mendukung pemanggilan fungsi kompleks' },
  { id: 'openai/gpt-oss-20b', name: 'GPT-OSS 20B (Groq)', desc: 'Kecepatan inferensi super cepat' },
  { id: 'qwen/qwen3.8-27b', name: 'Qwen 3.8 27B', desc: 'Model multilingual tangguh untuk instruksi percakapan' },
]

export const aiModelName = (id: string): string => aiModelOptions.find((option) => option.id === id)?.name ?? id

const { apiBase, keyPrefix, keysPage } = settings.assistant
/**
 * An empty setting falls back too, not just a missing one, because of the || here and on the
 * prefix and keys page below.
 */
const GROQ_API_BASE = apiBase || 'https://api.groq.com/openai/v1'

export const aiServiceEndpoints = {
  GROQ_API_BASE,
  GROQ_CHAT_COMPLETIONS: `${GROQ_API_BASE}/chat/completions`,
  GROQ_MODELS: `${GROQ_API_BASE}/models`,
}
export const aiKeyPrefix = keyPrefix || 'gsk_'
export const aiKeysPage = keysPage || 'https://console.groq.com/keys'

/**
 * Looks at the beginning alone. The prefix can't be empty, so an empty key fails.
 */
export const isUsableKey = (key: string): boolean => key.startsWith(aiKeyPrefix)

/**
 * An empty choice and the former one become 'openai/gpt-oss-120b'; other ids pass unchanged, even
 * ones that aiModelOptions doesn't list.
 */
export const servedModel = (model: string): string => (model && model !== formerModel ? model : defaultModel)

export function getAiEngineConfig(): AiEngineConfig {
  const apiKey = readItem('quorvane_groq_api_key')
  const stored = readItem('quorvane_groq_model')
  const model = servedModel(stored)
  // Writes just when the choice was replaced, so later reads find the new value and leave storage
  // alone.
  if (model !== stored) writeItem('quorvane_groq_model', model)
  return { apiKey, model, temperature: 0.2 }
}

export function saveAiEngineConfig(apiKey: string, model: string): void {
  writeItem('quorvane_groq_api_key', apiKey.trim())
  writeItem('quorvane_groq_model', model.trim())
}
