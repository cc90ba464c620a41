/*
 * Lays out the kit's sample sections, in three columns on wide screens and in one below the xl
 * breakpoint. It holds no state and passes nothing down: each section brings its own samples, and
 * colours and language come from what surrounds the page.
 */
import { AppIcons } from './sections/AppIcons'
import { Badges } from './sections/Badges'
import { ButtonSizes, Buttons } from './sections/Buttons'
import { Cards } from './sections/Cards'
import { Choices } from './sections/Choices'
import { ColonyIcons } from './sections/ColonyIcons'
import { Colours } from './sections/Colours'
import { Dialogs } from './sections/Dialogs'
import { EmptyStates } from './sections/EmptyStates'
import { Fields } from './sections/Fields'
import { Menus } from './sections/Menus'
import { PageFurniture } from './sections/PageFurniture'
import { People } from './sections/People'
import { Selects } from './sections/Selects'
import { Settings } from './sections/Settings'
import { SettingsParts } from './sections/SettingsParts'
import { Skeletons } from './sections/Skeletons'
import { StyledNames } from './sections/StyledNames'
import { TabStrips } from './sections/TabStrips'
import { Type } from './sections/Type'

/**
 * Without `min-w-0` a column would grow to the width of its widest content, and a wide table would
 * stretch the grid instead of scrolling in its panel.
 */
const column = 'flex min-w-0 flex-col gap-4'

/** Every control in every variant, in the theme and language of the page. */
export function KitPage() {
  // The first column is wide enough for the button table: 612px less 42px for the panel's padding
  // and border, and 8px for the inner padding, leaves 562px, and the table needs 500px.
  return (
    <main className="grid gap-4 p-4 xl:grid-cols-[612px_412px_minmax(0,1fr)] xl:p-6">
      <div className={column}>
        <Buttons />
        <ButtonSizes />
        <People />
        <StyledNames />
        <ColonyIcons />
        <AppIcons />
        <Skeletons />
      </div>
      <div className={column}>
        <Fields />
        <Selects />
        <Choices />
        <Badges />
        <Cards />
        <PageFurniture />
        <Type />
      </div>
      <div className={column}>
        <Menus />
        <Dialogs />
        <Settings />
        <SettingsParts />
        <TabStrips />
        <EmptyStates />
        <Colours />
      </div>
    </main>
  )
}
