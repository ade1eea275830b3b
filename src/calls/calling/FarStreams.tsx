import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { FarVideo } from '@/platform/videoSession';
import type { FarStream } from '@/platform/videoSession.types';
import { PinchZoom } from '@/ui/media/PinchZoom';
import { colors } from '@/ui/theme/colors';
import { MirunPressable } from '@/ui/widgets/pressables';

import { fitStream, inOrder, seenAt } from './streams.logic';
import { logStats } from './useCalling';

const LARGE = { width: 1280, height: 720 };
const SMALL = { width: 352, height: 288 };

/** What the other side sends: one picture fills the screen; of several, one is large and the others stand below it. */
export function FarStreams({ streams, onPress }: { streams: readonly FarStream[]; onPress: () => void }) {
  const width = useAppSelector(({ layout }) => layout.width);
  const height = useAppSelector(({ layout }) => layout.height);
  const [mainId, setMainId] = useState<string>();
  const [seen, setSeen] = useState<readonly [number, number]>([0, 1]);
  const [main, ...others] = inOrder(streams, mainId);
  if (!main) return null;

  if (others.length === 0) {
    const size = fitStream({ width, height }, main);
    return (
      <View style={[styles.fill, styles.single]}>
        <PinchZoom onSingleTap={onPress}>
          <View style={[styles.single, { width, height }]}>
            <FarVideo
              streamId={main.id}
              subscribeToVideo
              preferredResolution={LARGE}
              style={[size, main.hasVideo ? null : styles.gone]}
              onStats={logStats}
            />
          </View>
        </PinchZoom>
      </View>
    );
  }
  const tile = { width: width / 2, height: height / 4 };
  return (
    <View style={styles.several}>
      <View style={{ width, height: height * 0.75 - 50 }}>
        <FarVideo
          key={main.id}
          streamId={main.id}
          subscribeToVideo
          preferredResolution={LARGE}
          style={styles.fill}
          onStats={logStats}
        />
      </View>
      <ScrollView
        horizontal
        snapToInterval={tile.width}
        decelerationRate="fast"
        disableIntervalMomentum
        style={{ width, maxHeight: tile.height }}
        contentContainerStyle={styles.strip}
        onScrollEndDrag={({ nativeEvent: { contentOffset } }) => setSeen(seenAt(contentOffset.x, width))}
      >
        {others.map(({ id }, index) => (
          <MirunPressable key={id} style={tile} accessibilityLabel="Show large" onPress={() => setMainId(id)}>
            <FarVideo
              streamId={id}
              subscribeToVideo={seen.includes(index)}
              preferredResolution={SMALL}
              style={styles.fill}
            />
          </MirunPressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The last picture would stay.
  gone: { opacity: 0 },
  single: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.black },
  several: { flex: 1, backgroundColor: colors.black },
  strip: { flexGrow: 1, justifyContent: 'center' },
});
