import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isUserAnAdmin } from '@/core/access/roles';
import { updateSeenFeature } from '@/core/community/appTexts';
import type { Id } from '@/core/records/common';
import { getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunPressable } from '@/ui/widgets/pressables';

import type { MediaType } from '../media/media.logic';
import { SendMediaModal } from '../media/SendMediaModal';
import { useSendMedia } from '../media/useSendMedia';
import type { ChatCtx } from './ChatContext';

const buttons = [
  { type: 'videos', icon: 'video_preview', label: 'Videos' },
  { type: 'photos', icon: 'photo_preview', label: 'Photos' },
] as const;

/** The feature counts as seen once a chat that showed it as new is closed. */
function useVideoIsNew() {
  const isNew = useAppSelector(({ user }) => user.newFeatures?.share_video === true);
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  useEffect(() => {
    if (!getState().user.newFeatures?.share_video) return undefined;
    return () => void updateSeenFeature('share_video', 1);
  }, []);
  return isNew && !staff;
}

interface Props {
  ctx: ChatCtx;
  chatRoomId: Id;
  residentId: Id | undefined;
  groupName: string | undefined;
  disabled: boolean;
  onSendMedia: () => void;
}

/** Photos and videos for the chat. */
export function MediaButtons({ ctx, chatRoomId, residentId = '', groupName, disabled, onSendMedia }: Props) {
  const [open, setOpen] = useState<{ type: MediaType; visible: boolean }>({ type: 'photos', visible: false });
  const { sendMedia } = useSendMedia({ chatRoomId, ctx: `${ctx}-chat`, residentId, groupName });
  const videoIsNew = useVideoIsNew();
  const close = () => setOpen(({ type }) => ({ type, visible: false }));
  return (
    <>
      {buttons.map(({ type, icon, label }) => (
        <MirunPressable
          key={type}
          accessibilityLabel={label}
          disabled={disabled}
          onPress={() => setOpen({ type, visible: true })}
          style={styles.button}
        >
          <MirunImage source={appImages[icon]} tintColor={colors.winter_green_5} style={styles.icon} />
          {type === 'videos' && videoIsNew ? (
            <View style={styles.badge}>
              <MirunBadge isNew text="NEW" />
            </View>
          ) : null}
        </MirunPressable>
      ))}
      <SendMediaModal
        type={open.type}
        visible={open.visible}
        residentId={residentId}
        groupName={groupName}
        onBackdropPress={close}
        sendMediaHandler={(media) => {
          onSendMedia();
          sendMedia(open.type, media);
          close();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  badge: { position: 'absolute', top: -10, left: 0 },
});
