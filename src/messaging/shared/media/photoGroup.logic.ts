import type { Failure, ServerResponse } from '@/core/http/serverResponse';
import type { Id } from '@/core/records/common';

export type Delivery = ServerResponse<{ chat_message_id?: Id }>;

/**
 * Sends photos so that chats show them as one. The first that arrives heads the others, which then go out together under
 * its message. `send` answers with nothing for a photo that was taken back before its turn. Resolves to the failures.
 */
export async function sendAsGroup<Photo>(
  photos: readonly Photo[],
  send: (photo: Photo, groupId?: Id) => Promise<Delivery | undefined>,
) {
  const failures: Failure[] = [];
  for (const [index, photo] of photos.entries()) {
    const head = await send(photo);
    if (head?.ok) {
      const rest = photos.slice(index + 1).map((one) => send(one, head.data.chat_message_id));
      return [...failures, ...failuresOf(await Promise.all(rest))];
    }
    failures.push(...failuresOf([head]));
  }
  return failures;
}

export const failuresOf = (answers: readonly (ServerResponse | undefined)[]) =>
  answers.flatMap((answer) => (answer && !answer.ok ? [answer] : []));
