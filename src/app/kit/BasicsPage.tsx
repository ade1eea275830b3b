/*
 * Renders a gallery of the basic widgets under titled samples, so that their looks can be compared
 * side by side. The page holds no state: presses lead to one function that does nothing, and the
 * load states are fixed objects, not real requests. Text styles, button kinds and icons are listed
 * from the theme's own tables, so an entry added there shows up here without a change to the page.
 * Other variants, such as sizes and badges, are written out by hand.
 */
import { View } from 'react-native';

import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { icons, type IconName } from '@/ui/theme/icons';
import { kinds, type ButtonKind } from '@/ui/theme/kinds';
import { textStyles } from '@/ui/theme/textStyles';
import { Badge } from '@/ui/widgets/Badge';
import { Card } from '@/ui/widgets/Card';
import { Chip } from '@/ui/widgets/Chip';
import { IconTile } from '@/ui/widgets/IconTile';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunBackNavigation } from '@/ui/widgets/MirunBackNavigation';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';
import { StateSign } from '@/ui/widgets/StateSign';
import { TextButton } from '@/ui/widgets/TextButton';

import { Sample } from './Sample';

/**
 * Wrapping lets the full set of icons run over several lines on a narrow screen. The as const
 * keeps 'row' and 'wrap' as literal types; widened to string, they would not fit the style type of
 * View.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;
/**
 * Has to stand above loads, which reads it as soon as the module is evaluated. Because it is also
 * their reload, asking the failed sample to load again leaves it failed.
 */
const press = () => undefined;
/**
 * The ways a load can stand with no content to show. Loading and failed are not true together, and
 * empty is what remains when both are false: nothing is running, nothing went wrong, and still
 * there is nothing to list. The sample for part of a page walks over these entries and uses their
 * names as React keys, so a further state added here appears there by itself; the full-page sample
 * names its states and must be extended by hand.
 */
const loads = {
  loading: { loading: true, failed: false, reload: press },
  failed: { loading: false, failed: true, reload: press },
  empty: { loading: false, failed: false, reload: press },
};
/**
 * Spread into each LoadState, so the full-page and the part-page samples share the same two
 * messages.
 */
const photos = { failed: 'The photos can’t be loaded.', empty: 'No photos yet.' };

/**
 * Mapped widgets take their keys from names in the theme tables, which are unique within an
 * object; the two Save Changes buttons are written out separately, so they need no key. The casts
 * are there because Object.keys returns plain strings, while kind and name accept only the known
 * names. The counts 2 and 128 show the badge with one digit and with three.
 */
export const BasicsPage = () => (
  <>
    <Sample title="Text">
      <MirunHeading>Create Profile</MirunHeading>
      {Object.entries(textStyles).map(([name, style]) => (
        <MirunText key={name} style={style}>
          {name}
        </MirunText>
      ))}
    </Sample>
    <Sample title="Buttons">
      {(Object.keys(kinds) as ButtonKind[]).map((kind) => (
        <MirunButton key={kind} kind={kind} title={kind} onPress={press} />
      ))}
      <MirunButton kind="second" title="Message" imgName={appImages.chat} badgeCount={2} onPress={press} />
      <MirunButton title="Photos" isNewFeature onPress={press} />
      <MirunButton title="Save Changes" disabled onPress={press} />
      <MirunButton title="Save Changes" loading onPress={press} />
      <MirunButton title="Cancel" kind="quiet" loading onPress={press} />
      <MirunButton title="Apply Filter(s)" type="small" onPress={press} />
      <MirunButton title="Sign In" type="new" onPress={press} />
      <View style={row}>
        <MirunButton title="Yes" type="xsmall" onPress={press} />
        <MirunButton title="End Call" color="remote_3" type="xsmall" onPress={press} />
        <TextButton title="Edit" onPress={press} />
      </View>
    </Sample>
    <Sample title="Badges, states, tiles">
      <View style={row}>
        <Chip text="TV On" color="tv_on" />
        <Chip text="TV Off" color="tv_off" />
        <Chip text="Console Offline" color="console_offline" />
      </View>
      <View style={row}>
        <IconTile source={appImages.profile_fill} />
        <IconTile source={appImages.iconReminder} kind="care" />
        <IconTile source={appImages.couch} kind="place" />
        <IconTile source={appImages.alert_fill} kind="alert" size={40} />
        <InfoButton label="the tiles" onPress={press} />
      </View>
      <View style={row}>
        <StateSign image="search" />
        <StateSign failed />
      </View>
      <View style={row}>
        <MirunBadge count={2} />
        <MirunBadge count={128} />
        <MirunBadge text="!" />
        <MirunBadge isNew text="NEW" />
        <View style={{ width: 32, height: 32 }}>
          <MirunImage source={appImages.notification} style={{ width: 32, height: 32 }} />
          <Badge containerStyle={{ top: 0, right: 0 }} />
        </View>
      </View>
    </Sample>
    <Sample title="Icons">
      <View style={row}>
        {(Object.keys(icons) as IconName[]).map((name) => (
          <MirunIcon key={name} name={name} size={48} iconColor={colors.winter_green_3} />
        ))}
      </View>
      <View style={row}>
        <MirunIcon name="microphone" bgColor={colors.winter_green_3} onPress={press} />
        <MirunIcon name="camera" bgColor={colors.gray_2} label="Flip" size={80} onPress={press} />
        <MirunIcon name="close" size={60} width={40} height={40} iconColor={colors.heading} onPress={press} />
      </View>
    </Sample>
    <Sample title="A list or page without content: it loads, failed, or is empty">
      <LoadState load={loads.loading} {...photos} />
      <LoadState load={loads.failed} {...photos} />
      <LoadState load={loads.empty} {...photos} image="manage_photos_v2">
        <MirunButton title="Add Photos" onPress={press} />
      </LoadState>
    </Sample>
    <Sample title="The same for a part of a page">
      {Object.entries(loads).map(([name, load]) => (
        <Card key={name}>
          <MirunText style={textStyles.card}>Photos</MirunText>
          <LoadState part load={load} {...photos} />
        </Card>
      ))}
    </Sample>
    <Sample title="Cards, close button, loading">
      <Card>
        <MirunText style={textStyles.card}>Grace Holt</MirunText>
      </Card>
      <Card rows>
        <MirunText style={[textStyles.body, { padding: 16 }]}>First row</MirunText>
        <ListItemSeparator />
        <MirunBackNavigation visible onPress={press} />
      </Card>
      <Card style={{ overflow: 'hidden' }}>
        <MirunText style={textStyles.card}>Grace Holt</MirunText>
        <MirunText style={textStyles.small}>Living Room</MirunText>
        <MirunLoadingView animating size="large" />
      </Card>
    </Sample>
  </>
);
