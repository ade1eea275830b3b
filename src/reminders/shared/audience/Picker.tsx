import { useNavigation } from '@react-navigation/native';

import type { Load } from '@/core/http/useAnswer';
import type { Id } from '@/core/records/common';
import type { ListItem as Row } from '@/core/records/lists';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { apmtIdMapSelector } from '@/core/store/room';
import { sortedByName } from '@/core/text/naturalOrder';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { ChoiceCard } from '../ChoiceCard';
import { type Kind, ofKind, press } from './audience.logic';
import { contextOf } from './contexts';

interface Props {
  kind: Kind;
  title?: string;
  heading?: string;
  rows: readonly (Row & { room_id?: Id })[];
  load?: Load;
  /** Shown, with "Done", when there are none. */
  emptyText?: string;
}

/** Chooses those of one kind. Each press changes the audience at once. */
export function Picker({ kind, title, heading, rows, load, emptyText }: Props) {
  const context = contextOf(useRouteParams('BROADCAST_SEND_TO'));
  const navigation = useNavigation();
  const chosen = useAppSelector((state) => context.read(state).selectedSubscribers);
  const marked = ofKind(chosen, kind);
  const sorted = sortedByName(rows);
  const apartments = useAppSelector(({ room }) => apmtIdMapSelector(room));
  const subscriber = (row: Row) => ({ ...row, subType: kind });

  const toggleAll = () =>
    context.write(
      marked.length ? { selectedSubscribers: [] } : { selectedSubscribers: sorted.map(subscriber), reminderSendTo: [] },
    );
  return (
    <Screen
      dark
      headerTitle={title}
      buttons={emptyText || rows.length ? <MirunButton title="Done" onPress={navigation.goBack} /> : null}
    >
      <PageColumn width="form">
        {heading ? (
          <MirunText style={textStyles.section} role="heading">
            {heading}
          </MirunText>
        ) : null}
        {context.one || emptyText ? null : (
          <MirunButton
            title={marked.length ? 'Unselect All' : 'Select All'}
            kind="second"
            testID="select_unselectAllBtn"
            onPress={toggleAll}
          />
        )}
        {rows.length ? (
          <ChoiceCard
            label={heading ?? title}
            rows={sorted}
            marked={marked}
            // Several may have the same name.
            noteOf={({ room_id = '' }) => apartments[room_id]?.number}
            onPress={(row) =>
              context.write({ selectedSubscribers: press(chosen, subscriber(row), context.one), reminderSendTo: [] })
            }
          />
        ) : load ? (
          <LoadState load={load} failed="The list can’t be loaded." />
        ) : null}
        {emptyText && !rows.length ? <MirunText style={textStyles.message}>{emptyText}</MirunText> : null}
      </PageColumn>
    </Screen>
  );
}
