import { MessagesSquare } from 'lucide-react'
import type { ReactNode } from 'react'
import type { Channel, CurrentUser, Message } from '@/core/records'
import { Button } from '@/ui/Button'
import { EmptyState } from '@/ui/page/EmptyState'
import { SidebarToggleButton } from '@/ui/page/SidebarToggleButton'
import type { Translate } from '@/ui/translation/translate'
import { Conversation } from './Conversation'

export type MainContentProps = {
  activeChannel: Channel | undefined
  filteredMessages: Message[]
  currentUser: CurrentUser | null
  showMemberList: boolean
  setShowMemberList(isShown: boolean): void
  setIsMobileMembersOpen(isOpen: boolean): void
  handleSendMessage(text: string): void
  onOpenSidebar(): void
  onOpenLoginDialog(): void
  t: Translate
}

export function MainContent({ renderMembersSidebarContent, ...props }: MainContentProps & { renderMembersSidebarContent(): ReactNode }) {
  const { activeChannel, showMemberList } = props
  return (
    <main className="relative z-1 flex min-w-0 flex-1 overflow-hidden border-t border-line bg-background lg:mr-2 lg:mb-2 lg:rounded-xl lg:border lg:shadow-rest">
      {activeChannel ? <Conversation {...props} activeChannel={activeChannel} /> : <NothingOpen {...props} />}
      {showMemberList && activeChannel && (
        <div className="hidden w-60 shrink-0 border-l border-line lg:block">{renderMembersSidebarContent()}</div>
      )}
    </main>
  )
}

function NothingOpen({ currentUser, onOpenSidebar, onOpenLoginDialog, t }: MainContentProps) {
  return (
    <div className="flex min-w-0 flex-1 flex-col">
      <header className="flex h-12 shrink-0 items-center px-2 lg:hidden">
        <SidebarToggleButton onClick={onOpenSidebar} />
      </header>
      <EmptyState
        className="flex-1"
        icon={<MessagesSquare aria-hidden />}
        title={t('Tidak ada obrolan yang dipilih')}
        description={t('Pilih saluran atau teman dari panel sebelah kiri untuk mulai mengobrol.')}
        action={!currentUser && <Button onClick={onOpenLoginDialog}>{t('Login')}</Button>}
      />
    </div>
  )
}
