/*
 * Draws one dashboard card for a resident, an apartment or a community space, joining the card's
 * own fields with live values from the store. The memo comparison looks at the card's fields one
 * level deep, so a rebuilt card with equal fields isn't drawn again. It compares onWarningPress by
 * identity, so the parent has to pass a stable function.
 */
import { memo } from 'react';
import { shallowEqual } from 'react-redux';

import { allows } from '@/core/access/allows';
import { useAppSelector } from '@/core/store/appStore';
import { apmtIdMapSelector } from '@/core/store/room';

import { CardBadges, CardFrame, CardPicture } from '../shared/CardFrame';
import type { dashboardCard } from '../shared/cards.logic';
import { handleCardPress } from '../shared/handleCardPress';
import { RenderCC } from '../shared/RenderCC';

interface Props {
  card: dashboardCard;
  staff: boolean;
  onWarningPress: (card: dashboardCard) => void;
}

/** Reads what changes from the store by itself, so that a change redraws this card alone. */
export const DashboardCard = memo(
  function DashboardCard({ card, staff, onWarningPress }: Props) {
    const { type, room_id, res_id = '' } = card;
    const resident = type === 'resident';
    // Apartments are titled by their number; for other types the selector gives undefined, so
    // changes to room numbers don't redraw them.
    const number = useAppSelector(({ room }) =>
      type === 'apartment' ? apmtIdMapSelector(room)[room_id]?.number : undefined,
    );
    // Reduced to a boolean, so the card is redrawn when the answer flips and not at each change of
    // the record.
    const wellnessCheck = useAppSelector(
      (state) => resident && state.resident.wellnessCheckStatus[res_id]?.wellness_check_required === true,
    );
    // Residents count missed calls and unread messages together, so 1 call and 2 messages show 3.
    // Other cards count the missed calls of their room. Missing records count as zero.
    const count = useAppSelector(({ chatRoom }) => {
      if (!resident) return chatRoom.roomChatRooms[room_id]?.missed_video_calls ?? 0;
      const chat = chatRoom.residentChatRooms[res_id];
      return (chat?.missed_video_calls ?? 0) + (chat?.unread_messages ?? 0);
    });
    // Either source is enough, the live chat room or the card itself, but the user must also have
    // access to assist requests.
    const assistRequest = useAppSelector(
      ({ chatRoom, user }) =>
        resident &&
        Boolean(chatRoom.residentChatRooms[res_id]?.unresolved_assist_requests || card.unresolved_assist_requests) &&
        allows({ module: 'AssistRequest' }, user),
    );
    return (
      <CardFrame
        highlight={wellnessCheck ? 'ochre_9' : undefined}
        picture={
          <CardPicture type={type} source={!staff && card.profile_pic ? { uri: card.profile_pic } : undefined} />
        }
        label={staff && card.display_name ? card.display_lbl : undefined}
        title={type === 'apartment' ? number : card.display_name || card.display_lbl}
        wellnessCheck={wellnessCheck}
        boxes={<RenderCC item={card} onWarningPress={() => onWarningPress(card)} />}
        right={
          <CardBadges count={count} assistRequest={assistRequest} onPress={(source) => handleCardPress(card, source)} />
        }
        onPress={() => handleCardPress(card, '')}
        testID={`card_${res_id || room_id}`}
      />
    );
  },
  (before, after) =>
    before.staff === after.staff &&
    before.onWarningPress === after.onWarningPress &&
    shallowEqual(before.card, after.card),
);
