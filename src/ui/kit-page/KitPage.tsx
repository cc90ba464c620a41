import { Badges } from './sections/Badges'
import { ButtonSizes, Buttons } from './sections/Buttons'
import { Cards } from './sections/Cards'
import { Choices } from './sections/Choices'
import { Colours } from './sections/Colours'
import { Dialogs } from './sections/Dialogs'
import { Fields } from './sections/Fields'
import { Menus } from './sections/Menus'
import { Selects } from './sections/Selects'
import { Skeletons } from './sections/Skeletons'
import { TabStrips } from './sections/TabStrips'
import { Type } from './sections/Type'

const column = 'flex min-w-0 flex-col gap-4'

/** Every control in every variant, in the theme and language of the page. */
export function KitPage() {
  return (
    <main className="grid gap-4 p-4 xl:grid-cols-[612px_412px_minmax(0,1fr)] xl:p-6">
      <div className={column}>
        <Buttons />
        <ButtonSizes />
        <Skeletons />
      </div>
      <div className={column}>
        <Fields />
        <Selects />
        <Choices />
        <Badges />
        <Cards />
        <Type />
      </div>
      <div className={column}>
        <Menus />
        <Dialogs />
        <TabStrips />
        <Colours />
      </div>
    </main>
  )
}
