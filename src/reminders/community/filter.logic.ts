/*
 * Turns the option picked on the filter screen into the stored filter and applies it to the lists.
 * `storedChoice` writes the record and `choiceOf` reads the choice back. From there a group leads
 * through `groupIn` to a question for the server, while a frequency is applied by `narrowed` to
 * the reminders at hand.
 */
import { filterDefaults } from '@/core/config/options';
import { type Id, sameId } from '@/core/records/common';
import type { Group } from '@/core/records/community';
import type { Reminder } from '@/core/records/reminders';
import type { ReminderFilterTask } from '@/core/store/tasks';
import { groupCategories } from '@/dashboard/shared/groupCategories.logic';
import type { FilterNode } from '@/ui/filters/selectionTree.logic';

const everything: FilterNode[] = filterDefaults.notification;
/**
 * Serves as an id in `choiceOf` and as a category in `storedChoice`.
 */
const ALL = everything[0]!.id;

const isGroup = ({ category }: FilterNode) => groupCategories([]).some(({ id }) => id === category);

/** What is chosen. The groups of another community don't count here. */
export function choiceOf(filter: ReminderFilterTask | null, here: Id | null) {
  const chosen = filter?.selectedReminderFilter?.[0];
  // A group stored for community 3 counts as no choice while community 5 is selected; “Daily”
  // counts in both.
  return chosen && chosen.id !== ALL && (!isGroup(chosen) || sameId(filter.community, here)) ? chosen : undefined;
}

/** The server's options with the community's groups in their places, or behind them. */
export function treeOf(config: readonly FilterNode[] | undefined, groups: readonly Group[] | null) {
  const tree = config ?? everything;
  if (!groups?.length) return tree;
  const filled: FilterNode[] = groupCategories(groups);
  const known = tree.some(({ id }) => filled.some((category) => category.id === id));
  // One known category is enough for replacing in place; categories the tree lacks are then not
  // added.
  return known ? tree.map((node) => filled.find(({ id }) => id === node.id) ?? node) : [...tree, ...filled];
}

/** As it is stored; nothing for a choice that belongs nowhere. */
export function storedChoice(chosen: FilterNode | undefined, community: Id | null): ReminderFilterTask | undefined {
  const choice = chosen ? [chosen] : everything;
  const [{ category }] = choice as [FilterNode];
  const none = { selectedGroupReminder: [], selectedReminderRecurrence: [], selectedReminderType: [] };
  // The common base. Each case below overrides what it needs, so the lists of the other kinds stay
  // empty.
  const stored = { ...none, filtersSelected: choice, selectedReminderFilter: choice, community };
  if (category === ALL) return { ...stored, selectedFilter: [{ id: ALL, name: String(ALL) }] };
  if (isGroup(choice[0]!)) return { ...stored, selectedFilter: choice, selectedGroupReminder: choice };
  // Picking “Daily” of the category “Recurrence” puts this summary into `selectedFilter` and the
  // option itself into `selectedReminderRecurrence`.
  const summary = [{ id: '', name: '', category }];
  if (category === 'Recurrence') return { ...stored, selectedFilter: summary, selectedReminderRecurrence: choice };
  if (category === 'Type') return { ...stored, selectedFilter: summary, selectedReminderType: choice };
  return undefined;
}

/**
 * The null in `selectedReminderFilter` is what makes `choiceOf` find no choice.
 */
export const cleared: ReminderFilterTask = {
  selectedFilter: everything,
  filtersSelected: everything,
  selectedReminderFilter: null,
  selectedGroupReminder: [],
  selectedReminderRecurrence: [],
  selectedReminderType: [],
};

/**
 * Keyed by the option's name, not its id.
 */
const rules: Record<string, { type: string; frequency: string }> = {
  Daily: { type: 'Every Day', frequency: 'Daily' },
  Weekly: { type: 'Every Week', frequency: 'Weekly' },
};

/** Which group's reminders are wanted: only the server knows them. */
export const groupIn = (chosen: FilterNode | undefined) =>
  chosen && !rules[chosen.name ?? ''] && isGroup(chosen) ? String(chosen.id) : undefined;

/** Those that come as often as was chosen. A choice without a rule leaves all. */
export function narrowed(reminders: readonly Reminder[], chosen: FilterNode | undefined) {
  // “Weekly” keeps the type “Every Week” and custom weeks such as every second one, but not the
  // type “Every 2 Weeks”.
  const rule = rules[chosen?.name ?? ''];
  if (!rule) return [...reminders];
  return reminders.filter(
    ({ repeat_new }) =>
      repeat_new?.type === rule.type ||
      (repeat_new?.type === 'Custom' && repeat_new.custom_data?.frequency === rule.frequency),
  );
}
