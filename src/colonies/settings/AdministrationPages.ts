/*
 * Assigns administration sections the components that render them; a section may have none.
 */
import type { ComponentType } from 'react'
import type { SectionProps } from './SectionProps'
import type { AdministrationSection } from './settingsSections'

export type AdministrationPages = Partial<Record<AdministrationSection, ComponentType<SectionProps>>>
