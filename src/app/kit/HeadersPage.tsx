/*
 * Lays out the headers, the footer and the bordered sign-in frame one below the other, with fixed
 * titles and menu entries. Back and Continue presses do nothing, so the page stays put while the
 * looks are compared. The very long title is there to show what the header does when the text does
 * not fit on one line.
 */
import { View } from 'react-native';

import { BorderScreen } from '@/ui/frames/BorderScreen';
import { MirunFooter } from '@/ui/frames/MirunFooter';
import { Header } from '@/ui/headers/Header';
import { HeaderV2 } from '@/ui/headers/HeaderV2';
import { MirunHeader } from '@/ui/headers/MirunHeader';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

/**
 * Shared by two headers that differ in how the menu is described: one passes a menuID and a title,
 * the other a menuType.
 */
const menuItems = [{ id: 'edit', name: 'Edit', pic_key: 'edit' }];
const press = () => undefined;

/**
 * The bordered frame sits in a box of fixed height, so it takes up 420 units of the page and not a
 * whole screen.
 */
export const HeadersPage = () => (
  <>
    <Sample title="Over every screen">
      <HeaderV2 type="dashboard" showEllipseSetting />
      <HeaderV2
        headerTitle="Preferences"
        onGoBack={press}
        showMenuIcon
        menuID="kit"
        menuTitle="Preferences"
        menuItems={menuItems}
      />
      <HeaderV2
        headerTitle="A title that is much too long for one line of a phone"
        onGoBack={press}
        showMenuIcon
        menuType="setting"
        menuItems={menuItems}
      />
    </Sample>
    <Sample title="Within a screen">
      <Header />
      <MirunHeader title="Note" backText="Back" />
      <MirunFooter />
    </Sample>
    <Sample title="Sign-in and set-up">
      <View style={{ height: 420 }}>
        <BorderScreen showVersion>
          <MirunText style={textStyles.dialogHeading}>Sign In</MirunText>
          <MirunButton title="Continue" style={{ marginTop: 24 }} onPress={press} />
        </BorderScreen>
      </View>
    </Sample>
  </>
);
