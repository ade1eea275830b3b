/*
 * Frames the install guide for the resident's TV box. `useInstallGuide` gathers the data,
 * `chooseView` turns the installation into a name, and the `views` table maps that name to a
 * component and a help line. The chosen component receives the whole guide as its props.
 */
import { StyleSheet, View } from 'react-native';

import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { chooseView } from './installGuide.logic';
import { MakeSureSelfInstall, ProfessionalInstall, QueNotFinished } from './InstallViews';
import { useInstallGuide } from './useInstallGuide';
import { VirtualInstall } from './VirtualInstall';

/**
 * The keys have to cover everything `chooseView` can return, because its result indexes the table
 * directly. For self and virtual installs the help line mentions the other way.
 */
const views = {
  questions: { View: QueNotFinished, help: 'Need Help?' },
  professional: { View: ProfessionalInstall, help: 'Need Help?' },
  self: { View: MakeSureSelfInstall, help: 'Need help or want to schedule a Virtual Install?' },
  virtual: { View: VirtualInstall, help: 'Need help or want to install on your own?' },
};

/** Accompanies a primary admin until the resident's TV box is set up. */
export function SwitchInstallSourceDevice() {
  const guide = useInstallGuide();
  // The installation is undefined until its first answer arrives, which gives 'questions'. A step
  // of '/verdict' with the type 'self' then switches to 'self'.
  const view = chooseView(guide.installation);
  // Renamed because `View` from react-native is used below and would otherwise be shadowed.
  const { View: Instructions, help } = views[view];
  // On the smallest size class the column goes without border and margins.
  const framed = useSizeClass() !== 'xs';
  return (
    <Screen dark type="dashboard" showEllipseSetting>
      <PageColumn width="card" style={framed ? styles.frame : null}>
        {view === 'virtual' ? null : (
          <View style={styles.welcome}>
            <MirunText style={textStyles.message}>Welcome to</MirunText>
            <MirunImage source={appImages.logo} style={styles.logo} />
          </View>
        )}
        <Instructions {...guide} />
        <ContactSupport needHelp needHelpText={help} textStyle={styles.support} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  frame: { marginVertical: 24, borderRadius: 20, borderWidth: 1, borderColor: colors.light_ochre_5 },
  welcome: { alignItems: 'center', gap: 8 },
  logo: { width: 150, height: 120 },
  support: { color: colors.winter_green_5 },
});
