/*
 * Lets the user choose recipients from a set of options, some of which fold out into lists fetched
 * from the server. The lists are loaded first; only then is Options mounted, which works out the
 * starting choice. From there presses go through pressParent or pressChild, and an effect reports
 * the resulting choice to the owner. A list that failed is carried along as undefined, so the
 * other options stay usable.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { groupsApi } from '@/core/api/groupsApi';
import { toggled } from '@/core/forms/lists';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerOnce } from '@/core/http/useAnswer';
import type { Group } from '@/core/records/community';
import { staffToPick } from '@/core/records/staffToPick';
import { getState } from '@/core/store/access';
import { sortedByName } from '@/core/text/naturalOrder';
import { ErrorText } from '@/ui/fields/ErrorText';
import { CheckMark } from '@/ui/fields/MirunCheckbox';
import { RadioRow } from '@/ui/fields/RadioRow';
import { MultiSelectChild } from '@/ui/filters/MultiSelect';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import {
  type Choice,
  firstChoice,
  pressChild,
  pressParent,
  type SelectedSubs,
  type SendToOption,
} from './sendTo.logic';

/**
 * One row below an option. Its id is what ends up in the ticked part of the choice.
 */
interface Child {
  /** As the server names it. */
  id: string;
  name: string;
}

/**
 * The prefix gives the ids the form that subscribers have: group 7 becomes "Group:7". A group
 * without a name gets an empty one.
 */
const groupRows = (groups: readonly Group[]) =>
  sortedByName(groups).map(({ id, name = '' }): Child => ({ id: `Group:${id}`, name }));

/**
 * A failed answer becomes undefined instead of an error, so one bad list doesn't make loadLists
 * fail as a whole. An empty list stays an empty array, which is shown differently.
 */
const listed = async <Data,>(request: Promise<ServerResponse<Data>>, rowsIn: (data: Data) => Child[]) => {
  const answer = await request;
  return answer.ok ? rowsIn(answer.data) : undefined;
};

/**
 * Keyed by the value of an option. The entries are functions, so nothing is requested until
 * loadLists calls them. An option marked as a list needs an entry here, because loadLists calls it
 * without checking.
 */
const lists: Record<string, () => Promise<Child[] | undefined>> = {
  GROUPS: () => listed(groupsApi.listGroups(false), ({ groups }) => groupRows(groups)),
  CARE_SETTINGS: () => listed(groupsApi.listCareSettings(), ({ groups }) => groupRows(groups)),
  // The community is read when the request starts. Admins are identified by email. Someone without
  // a name is shown by email but sorted as "zzzz", and so comes after "Zoe".
  INDIVIDUAL_ADMINS: () =>
    listed(dashboardApi.facilityAllAdmins(getState().user.selectedCommunityId), ({ admins }) =>
      staffToPick(admins)
        .map(({ user_detail: { email = '', name } }) => ({ id: email, name: name || email, key: name || 'zzzz' }))
        .sort((a, b) => a.key.localeCompare(b.key)),
    ),
};

/**
 * Undefined under a list's key means that it couldn't be loaded.
 */
type Lists = Record<string, Child[] | undefined>;

/** Nothing can be chosen before all lists are there: a late one would undo the choice. */
async function loadLists(options: readonly SendToOption[]): Promise<ServerResponse<Lists>> {
  const wanted = options.filter(({ list }) => list);
  // The requests run side by side. Promise.all keeps their order, so the index below pairs each
  // result with its option.
  const found = await Promise.all(wanted.map(({ value }) => lists[value]!()));
  return { ok: true, data: Object.fromEntries(wanted.map(({ value }, index) => [value, found[index]])) };
}

interface Props {
  title: string;
  onInfoPress?: () => void;
  sendToOpts: readonly SendToOption[];
  /** Those that are no lists can be combined. */
  multiselect?: boolean;
  /** Counts when the field is first shown. */
  selectedSubs: SelectedSubs;
  /** Hears the first choice too. */
  onSelect: (choice: Choice) => void;
}

/** Chooses whom something is for. */
export function SendToScreenV2({ title, onInfoPress, ...field }: Props) {
  // One answer covers all the lists. Options is mounted only once data is there, so neither the
  // starting choice nor the first report can come too early.
  const { data, ...load } = useAnswerOnce(() => loadLists(field.sendToOpts));
  return (
    <View style={styles.field}>
      <FieldLabel label={title} required showInfo={Boolean(onInfoPress)} onInfoPress={onInfoPress} />
      {data ? <Options {...field} lists={data} reload={load.reload} /> : <LoadState part load={load} failed="" />}
    </View>
  );
}

type OptionsProps = Omit<Props, 'title'> & { lists: Lists; reload: () => unknown };

function Options({ sendToOpts, multiselect = false, selectedSubs, onSelect, lists: known, reload }: OptionsProps) {
  // Worked out once on mounting; a later change of selectedSubs doesn't touch the user's choice.
  const [choice, setChoice] = useState<Choice>(() => firstChoice(sendToOpts, selectedSubs));
  // Folding is separate from choosing: closing an option leaves its ticks as they are.
  const [opened, setOpened] = useState<string[]>([]);
  // Reads the latest onSelect without making it a dependency. Otherwise an owner that passes a new
  // function at each render and stores the choice would set off report after report.
  const report = useEffectEvent(() => onSelect(choice));
  // Runs after mounting too, which is how the owner hears the first choice.
  useEffect(() => report(), [choice]);

  const fold = (value: string) => setOpened((before) => toggled(before, value));
  // Pressing a list option chooses it and unfolds it if it is shut, but doesn't fold it again;
  // only the chevron does that. With multiselect a list option's name is plain text, so there it
  // is chosen through its children.
  const press = ({ value, list }: SendToOption) => {
    setChoice(pressParent(choice, value, multiselect));
    if (list && !opened.includes(value)) fold(value);
  };
  return (
    <>
      <Card rows style={choice.error ? styles.wrong : null}>
        {sendToOpts.map((option, index) => {
          const { id, name, value, list } = option;
          // The ticks are one array for the whole choice, so they are passed to the children only
          // while their parent is chosen.
          const chosen = choice.parents.includes(value);
          const isOpen = opened.includes(value);
          return (
            <View key={id}>
              {index ? <ListItemSeparator /> : null}
              <View style={styles.row}>
                {multiselect && list ? (
                  <MirunText style={[textStyles.body, styles.fill]}>{name}</MirunText>
                ) : multiselect ? (
                  <MirunPressable
                    role="checkbox"
                    aria-checked={chosen}
                    accessibilityLabel={name}
                    onPress={() => press(option)}
                    style={[styles.check, styles.fill]}
                  >
                    <CheckMark value={chosen} />
                    <MirunText style={textStyles.body}>{name}</MirunText>
                  </MirunPressable>
                ) : (
                  <RadioRow title={name} selected={chosen} onPress={() => press(option)} style={styles.fill} />
                )}
                {list ? (
                  <MirunIcon
                    name={isOpen ? 'chevron-up' : 'chevron-down'}
                    size={48}
                    width={44}
                    height={44}
                    iconColor={colors.winter_green_5}
                    accessibilityLabel={isOpen ? `Close ${name}` : `Open ${name}`}
                    onPress={() => fold(value)}
                  />
                ) : null}
              </View>
              {list && isOpen ? (
                <Children
                  rows={known[value]}
                  ticked={chosen ? choice.ticked : []}
                  reload={reload}
                  onPress={(child) => setChoice(pressChild(choice, value, known[value] ?? [], child))}
                />
              ) : null}
            </View>
          );
        })}
      </Card>
      <ErrorText visible={Boolean(choice.error)} text={choice.error} />
    </>
  );
}

interface ChildrenProps {
  rows: Child[] | undefined;
  ticked: readonly string[];
  reload: () => unknown;
  onPress: (id: string) => void;
}

function Children({ rows, ticked, reload, onPress }: ChildrenProps) {
  // Options is drawn only after loading has ended, so undefined can only mean failure here. That
  // is why loading is fixed to false and a reload is offered.
  if (!rows) {
    return (
      <View style={styles.words}>
        <LoadState part load={{ loading: false, failed: true, reload }} failed="The list can’t be loaded." />
      </View>
    );
  }
  // An empty array is a successful answer without entries, so it gets its own words instead of the
  // error.
  return (
    <>
      <MirunText style={[textStyles.small, styles.words]}>
        {rows.length ? '(Select at least one)' : 'No Item to select'}
      </MirunText>
      {rows.map((row) => (
        <MultiSelectChild
          key={row.id}
          item={{ ...row, selected: ticked.includes(row.id) }}
          onSelectHandler={() => onPress(row.id)}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  field: { gap: 4 },
  wrong: { borderWidth: 2, borderColor: colors.magenta_5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  check: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  fill: { flex: 1 },
  words: { paddingHorizontal: 30, paddingBottom: 8 },
});
