/**
 * Builds the records of the two lists below, so that each has the same three fields. The ids are
 * what the pickers hand on and what a profile's fields hold, and they are looked up by exact
 * match, so changing one cuts it off from profiles that hold it. Ids must be unique within their
 * list, as the pickers use them as React keys and to mark the chosen tile.
 */
const entry = (id: string, name: string, description: string) => ({ id, name, description })

/** Everybody may wear every one. */
export const AVATAR_DECORATIONS = [
  entry('cyber_headset', 'Cyber Headset', 'High-tech cybernetic neural headset with audio feedback.'),
  entry('cyber_hud', 'Cyberpunk HUD _23', 'Neon magenta tactical HUD visor with digital telemetry.'),
  entry('toxic_skull', 'Toxic Skull', 'Radioactive green bio-aura with swirling phantom mist.'),
  entry('sakura', 'Sakura Blossom', 'Spring cherry petals fluttering in a calming pink breeze.'),
  entry('flame_aura', 'Inferno Flames', 'Raging hellfire flames burning with relentless energy.'),
  entry('gold_bee', 'Golden Hive Halo', 'Honeycomb crown forged in pure digital siltra.'),
  entry('angel_wings', 'Celestial Wings', 'Luminous divine wings radiating celestial light.'),
  entry('ghost_smoke', 'Ghostly Smoke', 'Spiritual mist whispering ancient ethereal echoes.'),
  entry('electric_ring', 'Plasma Electric Ring', 'Hypercharged lightning coils circling your presence.'),
  entry('galaxy_vortex', 'Galaxy Vortex', 'Deep cosmic singularity swirling with stardust.'),
  entry('rage_veins', 'Crimson Anger', 'Anime fury marks burning with unbridled intensity.'),
  entry('mystic_fire', 'Mystical Cyan Fire', 'Spiritual flame burning cool cyan with ancient sorcery.'),
  entry('silver_blade', 'Silver Blade Ring', 'Titanium-forged metallic spiked halo with razor precision.'),
]

/**
 * 'none' is not listed: the picker draws its own tile for it, and the lookup in ProfileTags then
 * finds nothing and shows no tag.
 */
export const NAMEPLATES = [
  entry('manga_eyes', 'Manga Gaze', 'Black & white manga eyes with screentone ink aesthetics.'),
  entry('cosmic_blue', 'Cosmic Blue Nebula', 'Deep cosmic nebula with glowing cyan and electric star mist.'),
  entry('purple_singularity', 'Void Singularity', 'Deep violet space portal swirling into infinite gravity.'),
  entry('shadow_hands', 'Phantom Shadows', 'Eerie monochromatic shadow silhouettes reaching from darkness.'),
  entry('cyber_grid', 'Cyber Matrix Grid', 'Neon teal perspective grid with high-speed digital circuitry.'),
  entry('golden_hive', 'Golden Honeycomb', 'Regal golden hexagon cells shimmering with digital honey.'),
  entry('crimson_neon', 'Crimson Voltage', 'High-voltage crimson plasma pulsing through dark circuits.'),
]

/**
 * 'cyber_grid' gives 'Cyber Matrix Grid'. An id that isn't listed comes back as it is, so 'none'
 * gives 'none', and a caller that doesn't want to show that must check first.
 */
export const nameOfNameplate = (id: string): string => NAMEPLATES.find((nameplate) => nameplate.id === id)?.name ?? id
