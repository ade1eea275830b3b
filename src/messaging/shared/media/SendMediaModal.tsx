import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import type { mediaUploadItem } from '@/core/records/media';
import { CaptureView } from '@/ui/media/CaptureView';
import { NoCameraAccessDialog } from '@/ui/media/NoCameraAccessDialog';
import { Overlay } from '@/ui/overlays/Overlay';

import { ConfirmSendMediaDialog } from './ConfirmSendMediaDialog';
import { GeneratingPreviewDialog } from './GeneratingPreviewDialog';
import { isTooLong, type MediaType } from './media.logic';
import { MediaLimitDialog } from './MediaLimitDialog';
import { PickSheet } from './PickSheet';
import { Refusal } from './Refusal';
import { useLibrary } from './useLibrary';
import { useMediaSheet } from './useMediaSheet';

interface Props {
  type: MediaType;
  visible: boolean;
  /** Hides it: after a tap beside the sheet, and when what was picked can't be read. */
  onBackdropPress: () => void;
  residentId: Id;
  groupName?: string;
  /** Sends what was confirmed and hides the sheet. */
  sendMediaHandler: (media: readonly mediaUploadItem[]) => void;
}

/** Picks photos or videos, or takes them, and asks once more before they go out. Its host mounts it hidden. */
export function SendMediaModal({ visible, ...rest }: Props) {
  const library = useLibrary(rest.type, visible);
  return visible ? <OpenSheet key={rest.type} library={library} {...rest} /> : null;
}

function OpenSheet({
  type,
  residentId,
  groupName,
  onBackdropPress,
  sendMediaHandler,
  library,
}: Omit<Props, 'visible'> & { library: ReturnType<typeof useLibrary> }) {
  const sheet = useMediaSheet(type, onBackdropPress);
  const { step } = sheet;
  return (
    <>
      <GeneratingPreviewDialog isVisible={sheet.reading} />
      {step === 'select' ? <PickSheet type={type} sheet={sheet} library={library} onClose={onBackdropPress} /> : null}
      <MediaLimitDialog
        visible={step === 'limit'}
        type={type}
        continueHandler={sheet.keepFirst}
        cancelHandler={sheet.backToSelection}
      />
      <ConfirmSendMediaDialog
        visible={step === 'send'}
        type={type}
        mediaToSend={sheet.mediaToSend}
        residentId={residentId}
        groupName={groupName}
        closeHandler={sheet.backToSelection}
        sendMediaHandler={sendMediaHandler}
        removeMediaHandler={sheet.removeMedia}
        itemSelectHandler={(item) => isTooLong(item) && sheet.refuse('The maximum video length is 2 minutes.')}
      >
        {sheet.refusal ? <Refusal text={sheet.refusal} onClose={() => sheet.refuse('')} /> : null}
      </ConfirmSendMediaDialog>
      <NoCameraAccessDialog isVisible={sheet.cameraRefused} type={type} cancelHandler={sheet.closeCameraNotice} />
      {sheet.capturing ? (
        <Overlay label="Camera" onClose={sheet.closeCamera}>
          <View style={styles.capture}>
            <CaptureView
              video={type === 'videos'}
              onCancel={sheet.closeCamera}
              onUse={({ photo, video }) => sheet.useCapture(photo?.uri ?? video)}
            />
          </View>
        </Overlay>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ capture: { flex: 1 } });
