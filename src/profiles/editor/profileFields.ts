/*
 * Turns a stored profile into the complete set of values that the editor works on, and prepares
 * the widgets for storing. Both sides of a comparison go through the same defaults, so a missing
 * value and its default don't count as a change.
 */
import { defaultProfile, type UserProfile } from '@/core/services/profileApi'
import { type ProfileWidgets, readWidgets } from '../widgets/profileWidgets'

/** What the editor changes, and saves with its button. The face isn't among it: choosing one stores it. */
export type ProfileFields = {
  bannerColor: string
  bannerUrl: string | null
  avatarDecoration: string
  statusThought: string
  bio: string
  pronouns: string
  nameplate: string
  profileFrame: string
  profileEffect: string
  theme: string
  displayNameStyle: string
  widgets: ProfileWidgets
}

/**
 * Looks use `||`, so an empty string falls back to the default as well; texts use `??`, so one
 * that was emptied on purpose stays empty. A profile with `theme` '' and `bio` null gives the
 * default theme and the bio ''.
 */
export const fieldsOf = (profile: Omit<UserProfile, 'customStatus'>): ProfileFields => ({
  bannerColor: profile.bannerColor || defaultProfile.bannerColor,
  bannerUrl: profile.bannerUrl ?? null,
  avatarDecoration: profile.avatarDecoration || defaultProfile.avatarDecoration,
  statusThought: profile.statusThought ?? '',
  bio: profile.bio ?? '',
  pronouns: profile.pronouns ?? '',
  nameplate: profile.nameplate || defaultProfile.nameplate,
  profileFrame: profile.profileFrame || defaultProfile.profileFrame,
  profileEffect: profile.profileEffect || defaultProfile.profileEffect,
  theme: profile.theme || defaultProfile.theme,
  displayNameStyle: profile.displayNameStyle || defaultProfile.displayNameStyle,
  widgets: readWidgets(profile.widgets),
})

/** The stored widgets repeat what the profile wears. */
export const widgetsToStore = ({ widgets, ...fields }: ProfileFields): ProfileWidgets => ({
  ...widgets,
  nameplate: fields.nameplate,
  profileFrame: fields.profileFrame,
  profileEffect: fields.profileEffect,
  profileTheme: fields.theme,
  avatarDecoration: fields.avatarDecoration,
  displayNameStyle: fields.displayNameStyle,
})
