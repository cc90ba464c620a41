/*
 * Chooses how to draw an attachment by its type. Activities and templates that carry their data
 * become cards and return early. The rest are looked up in the drawings table, with DocumentChip
 * for a type that has no entry, and go behind FoldedMedia when the reader's appearance settings
 * don't want them shown.
 */
import type { ReactNode } from 'react'
import { useFileAddress } from '@/core/outbox/unsentFiles'
import type { Attachment } from '@/core/records'
import { useUserSettings } from '@/core/services/useUserSettings'
import { settings } from '@/core/settings'
import { ActivityInvitationCard, type ActivityPlace } from './ActivityInvitationCard'
import { DocumentChip } from './DocumentChip'
import { FoldedMedia } from './FoldedMedia'
import { FramedImage } from './FramedImage'
import { Picture } from './Picture'
import { SpoilerVeil } from './SpoilerVeil'
import { TemplateCard } from './TemplateCard'
import { VoiceNotePlayer } from './VoiceNotePlayer'

type MessageAttachmentViewProps = ActivityPlace & { attachment: Attachment }

export function MessageAttachmentView({ attachment, ...place }: MessageAttachmentViewProps) {
  const { type, activityData, templateData } = attachment
  // This hook and the next one stay above the early returns, so that they run in the same order on
  // each render. The table's drawings get this address, while DocumentChip and TemplateCard get
  // the attachment's own.
  const url = useFileAddress(attachment.url)
  const { showMediaFromLinks, showMediaUploaded } = useUserSettings('appearance')
  if (type === 'activity' && activityData) return <ActivityInvitationCard activity={activityData} {...place} />
  if (type === 'template' && templateData) return <TemplateCard template={templateData} link={attachment.url} />
  // Only gifs, images and videos can be folded. With both settings off, a 'voice-note' is still
  // drawn, because it isn't in the list and the negated test gives true.
  const isWanted = type === 'gif' ? showMediaFromLinks : showMediaUploaded || !['image', 'video'].includes(type)
  const draw = drawings[type]
  const drawing = draw ? draw({ ...attachment, url }) : <DocumentChip attachment={attachment} />
  // The drawing is only an element so far: inside FoldedMedia it isn't mounted, and its picture
  // isn't requested, until the reader opens it.
  return isWanted ? drawing : <FoldedMedia name={attachment.name}>{drawing}</FoldedMedia>
}

// Every picture has its place before it has loaded: nothing in the list moves when it comes.
const drawings: Partial<Record<Attachment['type'], (attachment: Attachment) => ReactNode>> = {
  // An entry that draws nothing. Without it, a poll would fall through to DocumentChip.
  poll: () => null,
  sticker: ({ url, name }) => <img src={url} alt={name} title={name} loading="lazy" className="size-36 object-contain" />,
  gif: ({ url, name }) => (
    <figure className="w-full max-w-96 overflow-hidden rounded-xl border border-line bg-card">
      <FramedImage url={url} name={name} className="aspect-4/3 max-h-72 w-full" />
      <figcaption className="flex items-center justify-between gap-3 px-2.5 py-1 text-3xs text-quiet">
        <span className="shrink-0 font-bold tracking-wide uppercase">GIF via {settings.gifService}</span>
        <span className="truncate">{name}</span>
      </figcaption>
    </figure>
  ),
  // SpoilerVeil remembers what was revealed by this same address, and its className sets the frame
  // that Picture fills.
  image: ({ url, name, isSpoiler }) => (
    <SpoilerVeil url={url} isSpoiler={isSpoiler} className="h-49 w-full max-w-[min(100%,24rem)] md:h-37.5 md:w-66.75">
      <Picture url={url} name={name} />
    </SpoilerVeil>
  ),
  video: ({ url, name, isSpoiler }) => (
    <SpoilerVeil url={url} isSpoiler={isSpoiler} className="aspect-video max-h-72 w-full max-w-md bg-black">
      {/* biome-ignore lint/a11y/useMediaCaption: people send videos without captions */}
      <video src={url} title={name} controls preload="metadata" className="size-full" />
    </SpoilerVeil>
  ),
  audio: drawSound,
  'voice-note': drawSound,
}

/**
 * A function declaration is hoisted, which lets the table above refer to it before this line.
 */
function drawSound({ url, name, duration }: Attachment) {
  return <VoiceNotePlayer url={url} name={name} duration={duration} />
}
