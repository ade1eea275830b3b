/*
 * Lists which of the rooms, boxes and wellness checks failed to load, with one LoadState for each.
 * It draws nothing while the residents are loading or have failed.
 */
import { StyleSheet } from 'react-native';

import type { Load } from '@/core/http/useAnswer';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';

import { useBoxesLoad, useResidentsLoad, useRoomsLoad, useWellnessLoad } from '../shared/loads';

/** What the cards below lack, because it couldn't be loaded. */
export function Missing() {
  const residents = useResidentsLoad();
  // The hooks run here on every render, ahead of the early return below, because React needs them
  // in the same order each time.
  const parts: [Load, string][] = [
    [useRoomsLoad(), 'The apartments can’t be loaded.'],
    [useBoxesLoad(), 'The control centers can’t be loaded.'],
    [useWellnessLoad(), 'The wellness checks can’t be loaded.'],
  ];
  const missing = parts.filter(([{ failed }]) => failed);
  // Without the residents there are no cards.
  if (residents.loading || residents.failed || !missing.length) return null;
  return (
    <Card style={styles.card}>
      {missing.map(([load, text]) => (
        <LoadState part key={text} load={load} failed={text} />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12, marginBottom: 12 } });
