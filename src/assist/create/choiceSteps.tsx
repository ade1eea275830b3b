import { useState } from 'react';

import { useAnswer } from '@/core/http/useAnswer';
import { sameId } from '@/core/records/common';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { ChoiceCard } from '@/reminders/shared/ChoiceCard';
import { LoadState } from '@/ui/widgets/LoadState';

import { readTiles } from '../shared/readTiles';
import { CreateStep } from './CreateStep';

/** The department that a resident needs. */
export function CreateAssistRequestTilesScreen() {
  const { data: tiles = [], ...load } = useAnswer((again) => readTiles(30, again ? '' : undefined));
  const [chosen, setChosen] = useState<string>();
  const next = () => {
    const tile = tiles.find((one) => sameId(one.assist_tile.assist_tile.id, chosen));
    if (!tile) return;
    dispatch(assistActions.setSelectedCreateAssistResponses(tile.responses));
    navigateTo('RESIDENT_CREATE_ASSIST_RESPONSE', { assist_tile_id: tile.assist_tile.assist_tile.id });
  };
  return (
    <CreateStep
      step={1}
      prompt="Select a department for this Assist Request."
      next={{ title: 'Continue', disabled: !chosen, onPress: next }}
    >
      {tiles.length ? (
        <ChoiceCard
          label="Departments"
          rows={tiles.map(({ assist_tile: { assist_tile: tile } }) => ({ id: tile.id, name: tile.name ?? '' }))}
          marked={chosen ? [{ id: chosen }] : []}
          onPress={({ id }, wasMarked) => setChosen(wasMarked ? undefined : id)}
        />
      ) : (
        <LoadState load={load} failed="The departments can’t be loaded." empty="There is nothing to ask for yet." />
      )}
    </CreateStep>
  );
}

/** What the department is to do. */
export function CreateAssistResponseScreen() {
  const { assist_tile_id = '' } = useRouteParams('RESIDENT_CREATE_ASSIST_RESPONSE');
  const tasks = useAppSelector(({ assist }) => assist.selectedCreateAssistResponses);
  const [chosen, setChosen] = useState<string | 0>();
  const next = () => {
    if (chosen !== undefined)
      navigateTo('RESIDENT_CREATE_ASSIST_MESSAGE', { assist_tile_id, assist_tile_response_id: chosen });
  };
  return (
    <CreateStep
      step={2}
      prompt="Select the task that best describes what this resident needs help with."
      next={{ title: 'Continue', disabled: chosen === undefined, onPress: next }}
    >
      <ChoiceCard<{ id: string | 0; name: string }>
        label="Tasks"
        rows={[...tasks.map(({ id, response }) => ({ id, name: response })), { id: 0, name: 'Something else' }]}
        marked={chosen === undefined ? [] : [{ id: chosen }]}
        onPress={({ id }, wasMarked) => setChosen(wasMarked ? undefined : id)}
      />
    </CreateStep>
  );
}
