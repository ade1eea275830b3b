import { StyleSheet, View } from 'react-native';

import type { CallLists } from '@/community/shared/callLists.logic';
import { AccessControl } from '@/core/access/AccessControl';
import { useAppSelector } from '@/core/store/appStore';
import { LabelSwitchField } from '@/ui/fields/LabelSwitchField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';

import { callRow, type CallSection, type Level } from './callSettings.logic';
import { useCallSettings } from './useCallSettings';

export const ResidentCallSettings = () => <VideoCallPrefsScreen level="resident-prefs" />;
export const CommunityCallSettings = () => <VideoCallPrefsScreen level="facility-prefs" />;

function VideoCallPrefsScreen({ level }: { level: Level }) {
  const state = useCallSettings(level);
  const sections = useAppSelector(({ user }) => (user.appConfig?.vcPrefs ?? []) as CallSection[]);
  const ofCommunity = level === 'facility-prefs';
  const { allowed } = state;
  return (
    <Screen
      dark
      headerTitle={ofCommunity ? 'Manage Community' : state.name}
      onGoBack={state.leave}
      loading={state.loading}
    >
      <PageColumn>
        <MirunHeading>{`${ofCommunity ? 'Community' : 'Resident'} Video Call Settings`}</MirunHeading>
        {allowed ? (
          <>
            {sections.map((section, index) => (
              <AccessControl key={index} permission={section.permission}>
                <Section section={section} level={level} state={state} allowed={allowed} />
              </AccessControl>
            ))}
            <MirunButton title="Save Changes" onPress={state.save} />
          </>
        ) : (
          <LoadState load={state.load} failed="The community’s video call settings can’t be loaded." />
        )}
      </PageColumn>
    </Screen>
  );
}

interface SectionProps {
  section: CallSection;
  level: Level;
  state: ReturnType<typeof useCallSettings>;
  allowed: CallLists;
}

function Section({ section, level, state, allowed }: SectionProps) {
  const { title, ctx_title, toBold, auto_connect: auto = false, items } = section;
  const heading = ctx_title?.[level];
  return (
    <Card rows>
      {heading ? (
        <MirunTextV2 role="heading" toBold={toBold} style={[textStyles.message, styles.heading]}>
          {heading}
        </MirunTextV2>
      ) : null}
      {items.map((item) => {
        const row = callRow(item, auto, level, state.chosen, allowed);
        return (
          <AccessControl key={item.name} permission={item.permission}>
            <View>
              <LabelSwitchField
                labelText={item.name}
                linkText={row.on ? 'ENABLED' : 'DISABLED'}
                value={row.on}
                disabled={row.disabled}
                onPress={(on) => state.toggle(item, auto, on)}
                infoVisible={row.info}
                onInfoPress={() => state.explain(item, auto)}
                topSeparator={title !== '' && heading !== ''}
              />
            </View>
          </AccessControl>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({ heading: { padding: 16 } });
