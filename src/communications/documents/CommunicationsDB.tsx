/*
 * Lays out the communications page: a row of tabs, and below it the lists of the chosen tab. One
 * `useCommunications` call holds the tab and its documents, and the whole of it is passed to each
 * section, so all sections work on the same data. The calendar can be split into a section per
 * care setting; otherwise a single section stands for the whole community. Web favourites have a
 * hook and a view of their own, and bypass the sections.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import type { Permission } from '@/core/access/allows';
import { useAppSelector } from '@/core/store/appStore';
import { filterSelector } from '@/core/store/user';
import { CoverageWarning } from '@/groups_events/shared/CoverageWarning';
import { useCoverage } from '@/groups_events/shared/useCoverage';
import { LabelSwitchField } from '@/ui/fields/LabelSwitchField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { CSVUploadError } from '../csv/CSVUploadError';
import { useWebFavourites } from '../web_pages/useWebFavourites';
import { WebFavourites } from '../web_pages/WebFavourites';
import { type Kind, type Tab, WHOLE_COMMUNITY } from './docs.logic';
import { DocumentSection } from './DocumentSection';
import { useCareSettings } from './useCareSettings';
import { useCommunications } from './useCommunications';

/**
 * The shape expected of the entries in the stored setting `communication_sort_config`, whose order
 * is the order of the tabs.
 */
interface TabEntry {
  id: Tab;
  name: string;
  permission?: Permission;
}

/**
 * Tabs without an entry, such as photos, show no explanation.
 */
const descriptions: Partial<Record<Tab, string>> = {
  DINING: "This selected item will appear as the Dining Menu on the resident's Mirun Home Screen",
  CALENDAR: "This selected item will appear as the Calendar on the resident's Mirun Home Screen",
};

/** What the residents' TVs show as menu, calendar and photos, and which web pages they offer. */
export function CommunicationsDB() {
  const screen = useCommunications();
  const { tab, choose, known, loading, failed, reload, working, once } = screen;
  // Hooks must run on every render, so this one is called for all tabs and told whether its own is
  // open.
  const favourites = useWebFavourites(tab === 'WEB_FAVOURITES');
  const { careSettings, load, unknown, byCareSetting, switchCalendars } = useCareSettings();
  const { complete, unassigned } = useCoverage();
  // The cast checks nothing at run time. While the setting is undefined, no tabs are drawn.
  const config = useAppSelector((state) => filterSelector(state, 'communication_sort_config')) as
    | TabEntry[]
    | undefined;
  // The open kind of each section, by tab and section id, such as "CALENDAR/7" for a care setting
  // with the id 7. It is held here because sections unmount on a change of tab; coming back finds
  // the same kind open.
  const [open, setOpen] = useState<Record<string, Kind | undefined>>({});

  const calendar = tab === 'CALENDAR';
  const sections = calendar && byCareSetting ? careSettings : [{ id: WHOLE_COMMUNITY, name: undefined }];
  // A failed load hides the sections only if nothing is known yet. If documents were loaded
  // before, they stay in view with the error and its retry below them.
  const documents = (
    <>
      {failed && !known
        ? null
        : sections.map(({ id, name }) => {
            // Also the React key, so a change of tab mounts new sections, and a file waiting in a
            // list's refs can't pass to another tab.
            const key = `${tab}/${id}`;
            return (
              <DocumentSection
                key={key}
                screen={screen}
                id={id}
                name={name}
                open={open[key]}
                setOpen={(kind) => setOpen((all) => ({ ...all, [key]: kind }))}
              />
            );
          })}
      {failed ? (
        <LoadState part load={{ loading: false, failed, reload }} failed="Error loading data. Please try again" />
      ) : null}
    </>
  );

  // The web favourites don't depend on the documents, so loading those doesn't cover the page on
  // that tab.
  return (
    <Screen
      dark
      headerTitle="Communications"
      goBack={false}
      loading={working || favourites.busy || (tab !== 'WEB_FAVOURITES' && loading)}
    >
      <PageColumn>
        <View role="radiogroup" style={styles.tabs}>
          {config?.map(({ id, name, permission }) => (
            <AccessControl key={id} permission={permission}>
              <ChoiceChip role="radio" text={name} chosen={id === tab} onPress={() => choose(id)} />
            </AccessControl>
          ))}
        </View>
        {descriptions[tab] ? <MirunText style={textStyles.body}>{descriptions[tab]}</MirunText> : null}
        {calendar && byCareSetting && !complete ? <CoverageWarning unassigned={unassigned} /> : null}
        {calendar && careSettings.length ? (
          <Card rows>
            <LabelSwitchField
              labelText="Care Setting Specific Calendar"
              value={byCareSetting}
              onPress={(on) => void once(() => switchCalendars(on))}
            />
          </Card>
        ) : null}
        {tab === 'WEB_FAVOURITES' ? (
          <WebFavourites {...favourites} />
        ) : calendar && unknown ? (
          <LoadState part load={load} failed="The care settings can’t be loaded." />
        ) : (
          documents
        )}
      </PageColumn>
      <CSVUploadError errors={screen.csvErrors} onOkPress={() => screen.setCsvErrors([])} />
    </Screen>
  );
}

const styles = StyleSheet.create({ tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
