/*
 * Draws the home page of the resident who is open. ResidentScreen finds the record and mounts
 * ResidentHome for it, which runs the hooks for rights, chats and shortcuts and shares its helpers
 * with the sections through HomeContext. The order of the page comes from `homeSections`; each
 * entry passes its gate before its section is drawn inside a boundary of its own. Pulling the page
 * down raises the `refresh` counter, which hooks and sections receive as their sign to load anew.
 */
import { useIsFocused } from '@react-navigation/native';
import { Fragment, type ReactNode, useCallback, useMemo, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { allows } from '@/core/access/allows';
import { isUserAnAdmin } from '@/core/access/roles';
import { sameId } from '@/core/records/common';
import type { LinkedResident } from '@/core/records/residents';
import { isPassiveMode } from '@/core/records/tvBox';
import { useOpenId } from '@/core/residents/openRecord';
import { readRights } from '@/core/residents/readRights';
import { useBusy } from '@/core/routes/useBusy';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { PATIENCE } from '@/core/time/atMost';
import { useMinutes } from '@/core/time/useMinutes';
import { useRelationQuestion } from '@/residents/shared/useRelationQuestion';
import { VantixFeedback } from '@/tv_control/shared/VantixFeedback';
import { PageColumn } from '@/ui/frames/PageColumn';
import { PartBoundary } from '@/ui/frames/PartBoundary';
import { Screen } from '@/ui/frames/Screen';
import { MirunResOfflineDialog } from '@/ui/tv/MirunResOfflineDialog';
import { Card } from '@/ui/widgets/Card';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { useChats } from './chat/useChats';
import { HomeContext } from './HomeContext';
import { type HomeEntry, homeSections, type HomeView } from './homeSections';
import { useStart } from './useLoad';
import { useResidentTask } from './useResidentTask';
import { useShortcuts } from './useShortcuts';
import { useSteadyPage } from './useSteadyPage';

/** All about one resident at a glance: how they and their TVs are, and every way to reach them. */
export function ResidentScreen() {
  const { resident_id: own } = useRouteParams('RESIDENT_INDEX');
  // Another resident's screens may lie above: what all of them share is about that one then.
  const open = useOpenId();
  // A route with a resident's id gets a record only while that resident is the open one; otherwise
  // the loading view shows. A route without an id takes whoever is open.
  const resident = useAppSelector(({ resident: state }) =>
    !own || sameId(own, open) ? residentSelector(state, open) : undefined,
  );
  // The key mounts a fresh home for another resident, so an open dialog or the refresh count of
  // the one before isn't carried over.
  return resident ? <ResidentHome key={resident.id} resident={resident} /> : <MirunLoadingView />;
}

function ResidentHome({ resident }: { resident: LinkedResident }) {
  const staff = useAppSelector(({ user }) => isUserAnAdmin(user.profile?.role));
  // True for a user outside the staff who has exactly one resident: this page is then their
  // dashboard, with the settings and no way back. With two residents it is false.
  const only = useAppSelector(({ resident: state }) => !staff && state.residents.length === 1);
  const [refresh, setRefresh] = useState(0);
  // The number itself means nothing, only that it differs from the last one. Counting from the
  // previous value lets the callback stay the same for good.
  const loadAnew = useCallback(() => setRefresh((count) => count + 1), []);
  // Families see the resident as staff have them now, and whatever opens from here decides by the rights of now.
  useStart(() => readRights(resident), useIsFocused(), refresh, useMinutes().toMillis());

  // `cover` goes to the sections by way of the context and to VantixFeedback directly, so all of
  // them share the one loading view drawn over the page.
  const { busy, cover } = useBusy(PATIENCE);
  // These three belong together: `page` goes to the column, `anchor` to the empty view right above
  // the profile, and `isMeant` to the sections.
  const { anchor, page, isMeant } = useSteadyPage();
  useResidentTask(resident);
  useRelationQuestion(resident, staff);
  const chatsReady = useChats(resident.id, staff, refresh);
  const [offline, setOffline] = useState(false);
  // Memoized because each new object would redraw every section that reads the context, even when
  // just the offline dialog opens. `setOffline` never changes and so isn't listed.
  const home = useMemo(
    () => ({ cover, chatsReady, isMeant, showOffline: () => setOffline(true) }),
    [cover, chatsReady, isMeant],
  );
  // Takes `home`, so it has to stand below it.
  useShortcuts(resident, only, home);

  // What the gates decide by. `draw` and RowsCard must both get this one, or a card could show
  // without its rows.
  const view: HomeView = { resident, staff, passive: isPassiveMode(resident.usage_mode) };
  // An entry without a gate passes no permission on. `refresh` reaches the section as a prop, not
  // through the context, so a pull leaves the context's value alone.
  const draw = ({ name: section, Section, gate }: HomeEntry) => (
    <AccessControl key={section} permission={gate?.(view)}>
      <PartBoundary name={`The home's ${section}`}>
        <Section residentId={resident.id} staff={staff} refresh={refresh} />
      </PartBoundary>
    </AccessControl>
  );
  // Entries with `rows` share one card, and the others are drawn on their own. `refreshing` stays
  // false, so the pull indicator isn't held while the loads run.
  return (
    <HomeContext value={home}>
      <Screen
        dark
        headerTitle={resident.name}
        {...(only ? { type: 'dashboard' as const, showEllipseSetting: true, goBack: false } : { goBack: true })}
        refreshControl={<RefreshControl refreshing={false} onRefresh={loadAnew} />}
      >
        <PageColumn {...page}>
          {homeSections.map((place) =>
            'rows' in place ? (
              <RowsCard key={place.name} rows={place.rows} view={view}>
                {place.rows.map(draw)}
              </RowsCard>
            ) : place.name === 'profile' ? (
              <Fragment key={place.name}>
                <View ref={anchor} style={styles.anchor} />
                {draw(place)}
              </Fragment>
            ) : (
              draw(place)
            ),
          )}
        </PageColumn>
      </Screen>
      {busy ? <MirunLoadingView /> : null}
      <VantixFeedback residentId={resident.id} cover={cover} />
      <MirunResOfflineDialog
        isVisible={offline}
        resident_name={resident.name}
        roomId={resident.room_id}
        onClose={() => setOffline(false)}
      />
    </HomeContext>
  );
}

/** Nothing where none of the rows shows: an empty card would be a grey line. */
function RowsCard({ rows, view, children }: { rows: readonly HomeEntry[]; view: HomeView; children: ReactNode }) {
  // One allowed row is enough for the card: of three rows with two refused, it still shows and
  // holds the third.
  const shows = useAppSelector(({ user }) => rows.some(({ gate }) => allows(gate?.(view), user)));
  return shows ? (
    <Card rows>
      <View style={{ marginBottom: -1 }}>{children}</View>
    </Card>
  ) : null;
}

// It takes no place of its own in the column.
const styles = StyleSheet.create({ anchor: { marginBottom: -16 } });
