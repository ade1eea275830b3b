/*
 * Draws one resident's card in the list of open wellness checks. Name and picture come from the
 * card it is given, while the apartment number, the check and the chat counters are read from the
 * store, so they stay current without a new card. Which badges show also depends on the modules
 * the user may use.
 */
import { allows } from '@/core/access/allows';
import { useAppSelector } from '@/core/store/appStore';
import { apmtIdMapSelector } from '@/core/store/room';

import { CardBadges, CardFrame, CardPicture } from '../shared/CardFrame';
import type { dashboardCard } from '../shared/cards.logic';
import { handleCardPress } from '../shared/handleCardPress';
import { RenderCC } from '../shared/RenderCC';

interface Props {
  card: dashboardCard;
  /**
   * Gets the whole card, from which the list makes the text of its warning.
   */
  onWarningPress: (card: dashboardCard) => void;
}

export function WellnessCard({ card, onWarningPress }: Props) {
  // The default keeps `res_id` usable as a key in the lookups below when a card has none.
  const { res_id = '', room_id, unresolved_assist_requests } = card;
  const number = useAppSelector(({ room }) => apmtIdMapSelector(room)[room_id]?.number);
  const open = useAppSelector(({ resident }) => Boolean(resident.wellnessCheckStatus[res_id]?.wellness_check_required));
  // May be missing: the count is then 0, and the card's own `unresolved_assist_requests` alone
  // decides about the request badge.
  const chat = useAppSelector(({ chatRoom }) => chatRoom.residentChatRooms[res_id]);
  // Without this module the count is 0 whatever the room says; with it, 2 missed video calls and 3
  // unread messages make 5.
  const chats = useAppSelector(({ user }) => allows({ module: 'Chat' }, user));
  const assists = useAppSelector(({ user }) => allows({ module: 'AssistRequest' }, user));
  return (
    <CardFrame
      highlight={open ? 'magenta_8' : undefined}
      picture={<CardPicture type="resident" source={card.profile_pic ? { uri: card.profile_pic } : undefined} />}
      label={number}
      title={card.display_name}
      wellnessCheck={open}
      boxes={<RenderCC item={card} brief onWarningPress={() => onWarningPress(card)} />}
      right={
        <CardBadges
          count={chats ? (chat?.missed_video_calls ?? 0) + (chat?.unread_messages ?? 0) : 0}
          assistRequest={assists && Boolean(chat?.unresolved_assist_requests || unresolved_assist_requests)}
          stacked
          onPress={(source) => handleCardPress(card, source, true)}
        />
      }
      onPress={() => handleCardPress(card, '')}
      testID={`openWlnsCheckRes_${res_id}`}
    />
  );
}
