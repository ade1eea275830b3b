import { useEffect, useEffectEvent, useState } from 'react';

import { permissions } from '@/core/access/permissions';
import { appServerApi } from '@/core/api/appServerApi';
import { log } from '@/core/logging/log';
import type { OverlayLayer } from '@/ui/overlays/Overlay';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';

interface Text {
  title?: string;
  text?: string;
}
type Texts = Record<'no_mic_camera_mob' | 'no_camera_mob' | 'no_mic_mob', Text | undefined>;

async function getSettings() {
  const cameraSett = (await permissions.checkCameraPermission()) === 'granted';
  const micSett = ['granted', 'unavailable'].includes(await permissions.checkMicPermission());
  return { cameraSett, micSett };
}

async function loadPermissionInfo(): Promise<Text | undefined> {
  const answer = await appServerApi.getPrefsOptions<Texts>('generic');
  if (!answer.ok) {
    log.error('Error loading prefs/options.');
    return undefined;
  }
  const { cameraSett, micSett } = await getSettings();
  if (micSett) return answer.data.no_camera_mob;
  return cameraSett ? answer.data.no_mic_mob : answer.data.no_mic_camera_mob;
}

interface Props {
  startCallHandler: () => void;
  cancelCallHandler: () => void;
  layer?: OverlayLayer;
}

/** Lets a call go on once the phone's camera and microphone may be used, or the user calls without video. Once unmounted it calls nobody. */
export function VideoCallPermissionWrapper({ startCallHandler, cancelCallHandler, layer }: Props) {
  const [settings, setSettings] = useState<Awaited<ReturnType<typeof getSettings>>>();
  const [info, setInfo] = useState<Text>();
  const [withoutVideo, setWithoutVideo] = useState(false);
  const start = useEffectEvent(startCallHandler);

  useEffect(() => {
    let gone = false;
    const check = async () => {
      const found = await getSettings();
      await permissions.requestHeadsets();
      if (gone) return;
      if (found.cameraSett && found.micSett) {
        start();
        return;
      }
      setSettings(found);
      const text = await loadPermissionInfo();
      if (!gone) setInfo(text);
    };
    void check();
    return () => {
      gone = true;
    };
  }, []);

  if (withoutVideo) {
    return (
      <NoticeDialog
        isVisible
        layer={layer}
        heading="Call without video?"
        paragraphs={['Once the call starts, you will not be able to turn on your camera.']}
        buttons={[
          { title: 'Start Call', onPress: startCallHandler },
          { title: 'Cancel', kind: 'quiet', onPress: cancelCallHandler },
        ]}
      />
    );
  }
  const openSettings = () => {
    permissions.openAppSettings();
    cancelCallHandler();
  };
  return (
    <NoticeDialog
      isVisible={settings !== undefined}
      layer={layer}
      heading={info?.title}
      paragraphs={[info?.text]}
      buttons={[
        { title: 'Go to Settings', onPress: openSettings },
        ...(settings?.micSett
          ? [{ title: 'Call without Video', kind: 'second' as const, onPress: () => setWithoutVideo(true) }]
          : []),
        { title: 'Cancel', kind: 'quiet', onPress: cancelCallHandler },
      ]}
    />
  );
}
