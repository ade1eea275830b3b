import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { MirunModal } from '@/ui/frames/MirunModal';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { checkVideoFormat, isTooLong, lengthLabel, type MediaType, problemsOf } from './media.logic';
import { mediaTile } from './mediaTile';
import { prepareVideos } from './prepareVideos';
import { tellVideosFailed } from './tellMissed';
import { untilSignOut } from './untilSignOut';

interface Props {
  visible: boolean;
  type: MediaType;
  mediaToSend: readonly mediaUploadItem[];
  residentId: Id;
  /** The group, where it goes to one. */
  groupName?: string;
  closeHandler: () => void;
  sendMediaHandler: (media: readonly mediaUploadItem[]) => void;
  removeMediaHandler: (index: number) => void;
  itemSelectHandler?: (item: mediaUploadItem) => void;
  /** Drawn within the dialog. */
  children?: ReactNode;
}

/** Shows once more what is about to be sent, and to whom. Its owner keeps the list and hides the dialog. */
export const ConfirmSendMediaDialog = ({ visible, ...rest }: Props) => (visible ? <Confirmation {...rest} /> : null);

function Confirmation(props: Omit<Props, 'visible'>) {
  const {
    type,
    mediaToSend,
    residentId,
    groupName,
    closeHandler,
    sendMediaHandler,
    removeMediaHandler,
    itemSelectHandler,
    children,
  } = props;
  const residentName = useAppSelector(({ resident }) => residentSelector(resident, residentId)?.name ?? '');
  const name = groupName ?? residentName;
  const [processing, setProcessing] = useState<readonly Id[]>();
  const stop = useRef<AbortController>(undefined);

  const many = mediaToSend.length > 1;
  const one = type === 'photos' ? 'photo' : 'video';
  const send = `Send ${type === 'photos' ? 'Photo' : 'Video'}${many ? 's' : ''}`;
  const problems = type === 'videos' ? problemsOf(mediaToSend) : [];

  const confirm = async () => {
    if (type === 'photos') return sendMediaHandler(mediaToSend);
    const stopping = new AbortController();
    stop.current = stopping;
    setProcessing([]);
    const stopWatching = untilSignOut(() => stopping.abort());
    const prepared = await prepareVideos(mediaToSend, setProcessing, stopping.signal);
    stopWatching();
    setProcessing(undefined);
    if (prepared) return sendMediaHandler(prepared);
    closeHandler();
    if (!stopping.signal.aborted) tellVideosFailed(mediaToSend.length);
  };
  const cancel = () => (processing ? stop.current?.abort() : closeHandler());
  return (
    <MirunModal isVisible onBackdropPress={cancel} accessibilityLabel={send}>
      <ScrollView contentContainerStyle={styles.content}>
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {send}
        </MirunText>
        <MirunText
          style={textStyles.message}
        >{`${many ? `These ${one}s` : `This ${one}`} will appear in your message thread with ${name}.`}</MirunText>
        <View style={styles.tiles}>
          {mediaToSend.map((item, index) => (
            <Tile
              key={item.id}
              item={item}
              isVideo={type === 'videos'}
              working={processing?.includes(item.id) ?? false}
              onPress={() => itemSelectHandler?.(item)}
              onRemove={processing ? undefined : () => removeMediaHandler(index)}
            />
          ))}
        </View>
        {problems.map((problem) => (
          <MirunText key={problem} style={styles.problem}>
            {problem}
          </MirunText>
        ))}
        {processing ? (
          <MirunText role="status" style={textStyles.message}>
            Processing Videos...
          </MirunText>
        ) : null}
      </ScrollView>
      <View style={styles.buttons}>
        <MirunButton title="Cancel" kind="quiet" onPress={cancel} style={styles.button} />
        <MirunButton
          title={send}
          disabled={problems.length > 0 || processing !== undefined}
          onPress={() => void confirm()}
          style={styles.button}
        />
      </View>
      {children}
    </MirunModal>
  );
}

interface TileProps {
  item: mediaUploadItem;
  isVideo: boolean;
  working: boolean;
  onPress: () => void;
  onRemove: (() => void) | undefined;
}

function Tile({ item, isVideo, working, onPress, onRemove }: TileProps) {
  const size = useSizeClass() === 'xs' ? 84 : 104;
  const refused = isVideo && (isTooLong(item) || !checkVideoFormat(item));
  return (
    <View>
      <MirunPressable
        accessibilityLabel={item.fileName}
        onPress={onPress}
        style={[mediaTile.tile, { width: size, height: size }, refused ? styles.refused : null]}
      >
        <MirunImage
          source={item.thumbnailUri ? { uri: item.thumbnailUri } : appImages.manage_photos_v2}
          style={item.thumbnailUri ? mediaTile.picture : mediaTile.placeholder}
        />
        {isVideo ? <MirunText style={mediaTile.length}>{lengthLabel(item.duration)}</MirunText> : null}
        {working ? (
          <View style={mediaTile.cover}>
            <ActivityIndicator color={colors.white} />
          </View>
        ) : null}
      </MirunPressable>
      {refused ? <MirunBadge text="!" size={20} style={styles.badge} /> : null}
      {onRemove ? (
        <View style={styles.remove}>
          <MirunIcon
            name="close"
            size={32}
            width={24}
            height={24}
            bgColor={colors.gray_1}
            iconColor={colors.white}
            accessibilityLabel={`Remove ${item.fileName}`}
            onPress={onRemove}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  // Room for the marks that reach beyond the tiles.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingTop: 12, paddingLeft: 8, paddingRight: 10 },
  refused: { borderWidth: 3, borderColor: colors.magenta_5 },
  badge: { position: 'absolute', top: -8, left: -8 },
  remove: { position: 'absolute', top: -10, right: -10 },
  problem: { ...textStyles.body, color: colors.remote_3 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: { flex: 1, minWidth: 0 },
});
