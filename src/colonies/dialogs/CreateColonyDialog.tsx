import { Hexagon } from 'lucide-react'
import { useRef } from 'react'
import { Dialog, DialogContent, DialogDescription, DialogHeader, DialogTitle } from '@/ui/Dialog'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/Tabs'
import { useTranslation } from '../texts'
import { JoinColonyForm, type JoinColonyFormProps } from './JoinColonyForm'
import { NewColonyForm, type NewColonyFormProps } from './NewColonyForm'

type CreateColonyDialogProps = Omit<NewColonyFormProps & JoinColonyFormProps, 'firstField' | 'onClose'> & {
  isCreateHubOpen: boolean
  setIsCreateHubOpen(isOpen: boolean): void
}

/** Founds a colony, or joins one by its code. After a refused invite it opens where the code can be put right. */
export function CreateColonyDialog({ isCreateHubOpen, setIsCreateHubOpen, ...fields }: CreateColonyDialogProps) {
  const { t } = useTranslation()
  const firstField = useRef<HTMLInputElement>(null)
  /** What was left there earlier is selected: what is typed takes its place. */
  const selectField = () => {
    firstField.current?.focus()
    firstField.current?.select()
  }
  const focusField = (event: Event) => {
    event.preventDefault()
    selectField()
  }
  const close = () => setIsCreateHubOpen(false)
  return (
    <Dialog open={isCreateHubOpen} onOpenChange={setIsCreateHubOpen}>
      <DialogContent onOpenAutoFocus={focusField}>
        <DialogHeader>
          <DialogTitle className="flex items-center gap-2">
            <Hexagon aria-hidden className="size-4.5 shrink-0 text-link" />
            {t('Colony Komunitas')}
          </DialogTitle>
          <DialogDescription>
            {t('Buat colony baru untuk proyek Anda atau gabung ke colony lain menggunakan kode/link undangan.')}
          </DialogDescription>
        </DialogHeader>
        <Tabs
          defaultValue={fields.joinProblem || fields.joinInviteCode ? 'join' : 'create'}
          onValueChange={() => requestAnimationFrame(selectField)} // as soon as the other form stands there
          className="mt-4 min-h-0 flex-auto"
        >
          {/* A pressed tab would keep the focus from the field that it leads to. */}
          <TabsList className="w-full *:flex-1 pointer-coarse:*:min-w-max" onMouseDown={(event) => event.preventDefault()}>
            <TabsTrigger value="create">{t('Buat Colony Baru')}</TabsTrigger>
            <TabsTrigger value="join">{t('Gabung via Link/Kode')}</TabsTrigger>
          </TabsList>
          <TabsContent value="create" className="mt-4 flex min-h-0 flex-col">
            <NewColonyForm {...fields} firstField={firstField} onClose={close} />
          </TabsContent>
          <TabsContent value="join" className="mt-4 flex min-h-0 flex-col">
            <JoinColonyForm {...fields} firstField={firstField} onClose={close} />
          </TabsContent>
        </Tabs>
      </DialogContent>
    </Dialog>
  )
}
