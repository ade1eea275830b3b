/*
 * Shows a TV's picture, passed in as children, and puts the remote over it in landscape or under
 * it otherwise. The remote's state and commands come from `useRemote`, while `useKeyRow` decides
 * whether the keys over a landscape picture are shown. The two are tied together: each command
 * calls `row.used`, which starts the row's countdown again. Both travel to the key layouts in one
 * `layout` object, and the progress of the power key comes back up to feed the popups at the end.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { switchStateSelector } from '@/core/store/room';
import { PinchZoom } from '@/ui/media/PinchZoom';
import { ProgressPopup } from '@/ui/popups/ProgressPopup';
import { StatusDialogWithIndicator } from '@/ui/popups/StatusDialogWithIndicator';
import { colors } from '@/ui/theme/colors';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunPressable } from '@/ui/widgets/pressables';

import { PhonePanel } from '../control_phone/PhonePanel';
import { AudioDetection } from './AudioDetection';
import { CondensedOverlayButtons, DefaultOverlayButtons, StatusButton } from './layouts';
import { NoTvNotice } from './NoTvNotice';
import { useKeyRow } from './useKeyRow';
import { useRemote } from './useRemote';
import { VolumeChangeIndicator } from './VolumeChangeIndicator';

/** The widest window whose keys stand in groups. */
const CONDENSED = 871;
/**
 * Heights of the picture outside landscape, by the window's size class. Landscape uses the
 * measured room instead.
 */
const heights = { xs: 212, sm: 373, md: 372, lg: 372, xl: 372 };

/**
 * `controlPhone` puts the phone panel under the picture and, in landscape only, takes the keys
 * away. Without a `residentId`, volume messages have no name to show. `onGoBack` is reached from
 * the close icon, which only landscape draws.
 */
interface Props {
  ccId: Id;
  isZorvek: boolean;
  residentId?: Id;
  controlPhone: boolean;
  onGoBack: () => void;
  /** The TV's picture. */
  children: ReactNode;
}

/** What is on a resident's TV, with the remote under it or, in landscape, over it. */
export function MirunVantixVideo({ ccId, isZorvek, residentId, controlPhone, onGoBack, children }: Props) {
  const window = useAppSelector(({ layout }) => layout);
  const landscape = window.orientation === 'LANDSCAPE';
  // Must come before `useRemote`, which takes `row.used` as its `onUse`.
  const row = useKeyRow();
  const remote = useRemote({ ccId, isZorvek, residentId }, row.used);
  // Only the exact value 'ffff' brings up the notice. While the switch state is still undefined,
  // the comparison gives true and the picture stays uncovered.
  const hasTv = useAppSelector(({ room }) => switchStateSelector(room, ccId)?.sink_pa !== 'ffff');
  // `progress` drives two popups that exclude each other: with `isSent` the success popup shows,
  // otherwise the status dialog shows as long as there is a text. With no power key pending, both
  // stay hidden.
  const { progress, power } = remote;
  // Staff have their tabs below.
  const [room, setRoom] = useState(window.height);
  // In landscape the first render uses the window's height, and `onLayout` then corrects it: a
  // window of 400 whose frame measures 350 draws at 400 first and at 350 after that. Otherwise the
  // size class decides, so 'xs' gives 212.
  const height = landscape ? room : heights[window.device];
  // `row.typing` stops the countdown while a text is being written. It takes only the first
  // argument, so the text that the layouts pass along is ignored here.
  const layout = { remote, onTyping: row.typing };
  return (
    <View
      // Else phones take the picture and the keyboard's field out of the window and back whenever the next line changes.
      collapsable={false}
      onPointerMove={row.shown ? undefined : row.show}
      style={landscape ? styles.fill : null}
    >
      <View
        style={[styles.frame, landscape ? styles.fill : { height }]}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      >
        <PinchZoom zoomWithinView onSingleTap={landscape ? row.toggle : undefined}>
          <View style={{ height }}>{children}</View>
        </PinchZoom>
        {hasTv ? null : <NoTvNotice power={power} />}
        {landscape ? (
          <View style={styles.overlay}>
            <View style={styles.top}>
              <View style={styles.quarter}>
                <StatusButton power={power} />
              </View>
              <View style={styles.half}>
                <AudioDetection switchId={ccId} isOverlay />
              </View>
              <View style={[styles.quarter, styles.end]}>
                <MirunIcon
                  name="close"
                  size={48}
                  bgColor={colors.gray_1_opacity}
                  accessibilityLabel="Exit Vantix"
                  onPress={onGoBack}
                />
              </View>
            </View>
            {controlPhone ? null : row.shown ? (
              <DefaultOverlayButtons {...layout} />
            ) : (
              <MirunPressable accessibilityLabel="Show Remote" style={styles.reveal} onPress={row.show} />
            )}
          </View>
        ) : (
          <View style={styles.corner}>
            <StatusButton power={power} />
          </View>
        )}
        <VolumeChangeIndicator {...(landscape ? { top: 93 } : { bottom: 10 })} />
      </View>
      {controlPhone ? <PhonePanel ccId={ccId} /> : null}
      {landscape ? null : (
        <View style={styles.panel}>
          {window.width > CONDENSED ? (
            <>
              <AudioDetection switchId={ccId} />
              <DefaultOverlayButtons {...layout} />
            </>
          ) : (
            <CondensedOverlayButtons {...layout} />
          )}
        </View>
      )}
      <ProgressPopup visible={progress.isSent} type="success" bodyTxt={progress.text} />
      <StatusDialogWithIndicator isVisible={!progress.isSent && progress.text !== undefined} status={progress.text} />
    </View>
  );
}

/**
 * The 'box-none' layers let touches between the keys fall through to `PinchZoom`, whose single tap
 * toggles the row in landscape. `reveal` has no colour of its own: it is a strip 44 high that
 * brings hidden keys back when pressed.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { width: '100%', overflow: 'hidden', backgroundColor: colors.black },
  overlay: { ...StyleSheet.absoluteFill, justifyContent: 'space-between', pointerEvents: 'box-none' },
  top: { flexDirection: 'row', padding: 8, pointerEvents: 'box-none' },
  quarter: { width: '25%', pointerEvents: 'box-none' },
  half: { width: '50%', pointerEvents: 'box-none' },
  end: { alignItems: 'flex-end' },
  corner: { position: 'absolute', top: 8, left: 8, pointerEvents: 'none' },
  reveal: { height: 44 },
  panel: { padding: 16, backgroundColor: colors.gray_1 },
});
