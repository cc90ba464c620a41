import type { CurrentUser } from './records'

/** How a message made here names its author until the service has answered. It takes the sender from the session. */
export const senderOf = ({ id, name, username, email, imageUrl }: CurrentUser) => ({
  senderId: id,
  senderName: name,
  senderUsername: username,
  senderEmail: email,
  senderAvatar: imageUrl ?? null,
})
