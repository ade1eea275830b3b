import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BusMap } from '@/core/bus/busMap';
import { useBus } from '@/core/bus/useBus';
import { colors } from '@/ui/theme/colors';
import { MirunText } from '@/ui/widgets/MirunText';

const SHOWN = 1000;

/** A community space has nobody to name. */
const textOf = ({ name, type }: BusMap['volumeChange']) =>
  type === 'mute' ? 'Sending Mute.' : `Turning ${name ? `${name}'s` : 'the'} volume ${type}.`;

/** Says what a press on a volume key does, until a second after the last one. */
export function VolumeChangeIndicator({ top, bottom }: { top?: number; bottom?: number }) {
  const [change, setChange] = useState<BusMap['volumeChange']>();
  // Each press is a record of its own, also when it says the same.
  useBus({ volumeChange: (latest) => setChange({ ...latest }) });
  useEffect(() => {
    if (!change) return undefined;
    const timer = setTimeout(() => setChange(undefined), SHOWN);
    return () => clearTimeout(timer);
  }, [change]);
  return change ? (
    <View style={[styles.line, { top, bottom }]} role="status">
      <View style={styles.box}>
        <MirunText style={styles.text}>{textOf(change)}</MirunText>
      </View>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  line: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingHorizontal: 8, pointerEvents: 'none' },
  box: { paddingHorizontal: 16, paddingVertical: 4, borderRadius: 6, backgroundColor: 'rgba(0,0,0,0.75)' },
  text: { fontSize: 24, lineHeight: 32, fontFamily: 'Poppins_600SemiBold', color: colors.white, textAlign: 'center' },
});
