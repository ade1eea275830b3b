/*
 * Shows one picture at a time in a box that fits the window, or a text in the same box when there
 * is no photo to show. The component keeps no position of its own: the owner passes the current
 * picture and the length of the list, and changes the picture when a callback is called. From
 * these two it works out which neighbours exist, and hands the same pair of callbacks to the
 * arrows and to the swipe, so both stop at the ends of the list. Marks and the delete icon lie
 * over the photo; children and actions follow below it.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { camMsgs } from '@/core/config/options';
import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { MirunTextLink } from '@/ui/text/MirunTextLink';
import type { ImageName } from '@/ui/theme/appImages';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';

import { pictureSize } from './pictureSize';
import { ReportedMark } from './ReportedMark';
import { useSwipe } from './useSwipe';

/**
 * The picture's fields are optional apart from its place, so an entry without a photo can still be
 * shown and passed by.
 */
export interface ViewerPicture {
  /** Its place in the list that it was taken from. */
  ind: number;
  picture_url?: string | null;
  /** "media_uploaded" or "captured"; else why there is no photo, as a key of `camMsgs`. */
  photo_status?: string;
  id?: Id;
  feedback_added?: boolean;
}

/**
 * Both are needed: a picture may have an address and yet a status such as "media_deleted", and
 * then the reason is shown instead of the photo.
 */
export const hasPhoto = ({ photo_status, picture_url }: Pick<ViewerPicture, 'photo_status' | 'picture_url'>) =>
  Boolean(picture_url) && (photo_status === 'media_uploaded' || photo_status === 'captured');

export interface PictureAction {
  /**
   * Also serves as the React key, so titles must differ within one list of actions.
   */
  title: string;
  icon?: ImageName;
  onPress: () => void;
}

interface Props {
  currImage: ViewerPicture | undefined;
  /** Whose words say why there is no photo. */
  type: keyof typeof camMsgs;
  /**
   * Must be the length of the same list that `ind` counts in, or the way on ends too early or too
   * late.
   */
  dataLength: number;
  onBackArrowPress: () => void;
  onRightArrowPress: () => void;
  /**
   * Without it the photo is announced as an image and not as a button.
   */
  onPhotoPress?: () => void;
  /** Photos that can't be deleted have no such icon. */
  onDelete?: () => void;
  actions?: readonly PictureAction[];
  /** What is said about the picture. */
  children?: ReactNode;
}

/**
 * Used both for the size of the photo and for the column around it, so that the two agree on wide
 * windows.
 */
const MAX_WIDTH = 800;

/** One photo of a TV's camera, or why there is none, with the way to its neighbours. The list is its owner's. */
export function MirunPictures(props: Props) {
  const { currImage, type, dataLength, onBackArrowPress, onRightArrowPress, onDelete, actions = [], children } = props;
  const window = useAppSelector(({ layout }) => layout);
  const ind = currImage?.ind ?? 0;
  // Undefined at an end of the list, which hides the arrow and makes the swipe do nothing. With 5
  // pictures, `ind` 0 has no previous and `ind` 4 has no next.
  const previous = ind > 0 ? onBackArrowPress : undefined;
  const next = ind < dataLength - 1 ? onRightArrowPress : undefined;
  const { motion, panHandlers } = useSwipe({ previous, next });
  // A window of 800 by 415 leaves 360 in height, so the photo becomes 640 by 360; one of 400 by
  // 800 is bound by its width and gives 400 by 225.
  const size = pictureSize(window, MAX_WIDTH);
  // When this is true the address is known to be there, which is what the non-null assertion on
  // `picture_url` below relies on.
  const photo = currImage && hasPhoto(currImage);
  // Without a picture, or with a status that `camMsgs` has no words for, this is undefined and the
  // box stays empty.
  const reason = currImage ? camMsgs[type][currImage.photo_status ?? ''] : undefined;
  // Photos that once existed get a grey box with light text; other reasons stand on white.
  const gone = currImage?.photo_status === 'media_deleted' || currImage?.photo_status === 'media_expired';
  return (
    <Animated.View style={[styles.viewer, motion]} {...panHandlers}>
      <View style={size}>
        {photo ? (
          <PressableWithoutFeedback
            onPress={props.onPhotoPress}
            accessibilityLabel={props.onPhotoPress ? 'Show the photo alone' : 'Photo'}
            role={props.onPhotoPress ? 'button' : 'img'}
          >
            <MirunImage source={{ uri: currImage.picture_url! }} style={size} accessibilityLabel="Photo" />
          </PressableWithoutFeedback>
        ) : (
          <View style={[styles.noPhoto, gone ? styles.gone : null]}>
            <MirunText style={[textStyles.message, styles.reason, gone ? styles.light : null]}>{reason}</MirunText>
          </View>
        )}
        {photo && currImage.feedback_added ? <ReportedMark /> : null}
        <Arrow side="left" onPress={previous} />
        <Arrow side="right" onPress={next} />
        {photo && onDelete ? (
          <MirunIcon
            name="trash-can"
            size={44}
            bgColor={colors.gray_1_opacity}
            accessibilityLabel="Delete this photo"
            style={styles.delete}
            onPress={onDelete}
          />
        ) : null}
      </View>
      {children}
      {actions.length ? (
        <View style={styles.actions}>
          {actions.map(({ title, icon, onPress }) => (
            <View key={title} style={styles.action}>
              {icon ? <MirunImage source={appImages[icon]} style={styles.icon} /> : null}
              <MirunTextLink onPress={onPress} style={textStyles.link} containerStyle={styles.link}>
                {title}
              </MirunTextLink>
            </View>
          ))}
        </View>
      ) : null}
    </Animated.View>
  );
}

/**
 * The holder spans the full height to centre the icon, and "box-none" lets touches beside the icon
 * through to the photo underneath.
 */
const Arrow = ({ side, onPress }: { side: 'left' | 'right'; onPress?: () => void }) =>
  onPress ? (
    <View style={[styles.arrow, { [side]: 8 }]} pointerEvents="box-none">
      <MirunIcon
        name={`chevron-${side}`}
        size={44}
        bgColor={colors.gray_1_opacity}
        accessibilityLabel={side === 'left' ? 'Previous photo' : 'Next photo'}
        onPress={onPress}
      />
    </View>
  ) : null;

/**
 * The side padding of 60 keeps the reason clear of the arrows, which take up 8 + 44 = 52 on each
 * side.
 */
const styles = StyleSheet.create({
  viewer: { width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', alignItems: 'center', gap: 16 },
  noPhoto: { flex: 1, justifyContent: 'center', paddingHorizontal: 60, backgroundColor: colors.white },
  gone: { backgroundColor: colors.gray_3 },
  reason: { textAlign: 'center' },
  light: { color: colors.white },
  arrow: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  delete: { position: 'absolute', right: 8, bottom: 8 },
  actions: { alignSelf: 'stretch', paddingHorizontal: 16, gap: 4 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 20, height: 20 },
  link: { marginVertical: 0 },
});
