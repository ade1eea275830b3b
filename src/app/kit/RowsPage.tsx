/*
 * Shows list rows, switches, selection marks, cards and rich text with fixed sample data. A single
 * boolean ties the working controls together: each one reads it or its opposite and writes it
 * back, so changing one redraws the others to match. Whatever else can be pressed gets a shared
 * handler that does nothing, which keeps the person on this page.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { LabelSwitchField } from '@/ui/fields/LabelSwitchField';
import { MirunCheckbox } from '@/ui/fields/MirunCheckbox';
import { MirunNotifyMe } from '@/ui/fields/MirunNotifyMe';
import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { MenuRow } from '@/ui/lists/MenuRow';
import { MirunListItem } from '@/ui/lists/MirunListItem';
import { MirunBullet } from '@/ui/text/MirunBullet';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { MirunTextLink } from '@/ui/text/MirunTextLink';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ButtonCard } from '@/ui/widgets/ButtonCard';
import { Card } from '@/ui/widgets/Card';
import { FavCategorySelectCard } from '@/ui/widgets/FavCategorySelectCard';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

import { Sample } from './Sample';

/**
 * Used for the groups set side by side; what doesn't fit the width wraps onto the next line. `as
 * const` keeps the literal types that the style props ask for.
 */
const row = { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 24 } as const;
/**
 * An empty handler lets the samples be given an `onPress` as in real use, with no effect on the
 * page. Controls that should visibly change use `setOn` instead.
 */
const press = () => {};

export function RowsPage() {
  // Starts as true, so 'Do Not Disturb' reads ENABLED, the first switch is on and the second,
  // which shows `!on`, is off. Turning the second on calls `setOn(!true)`: `on` becomes false, the
  // first switch goes off and the label turns to DISABLED. The mirrored controls must negate both
  // the value they show and the value they receive, or the pair would fall out of step.
  const [on, setOn] = useState(true);
  // The two radio buttons set fixed values, true and false, so pressing the selected one changes
  // nothing. The notify control in the 'Daily Check-In' row ignores what it is handed and flips
  // the `on` of the current render. The 'Video Calls' field, the third radio button and the last
  // checkbox are given neither the state nor a handler, so they keep their look while the rest
  // change.
  return (
    <>
      <Sample title="Rows in a card">
        <Card rows>
          <MirunListItem
            heading="Photos and Videos"
            imgIcon={appImages.manage_photos_v2}
            tile="people"
            linkText=""
            isNewFeature
            onPress={press}
          />
          <MirunListItem
            heading="Assist Requests"
            imgIcon={appImages.alert_fill}
            tile="alert"
            badgeCount={2}
            linkText=""
            onPress={press}
          />
          <MirunListItem
            heading="Contacts"
            subHeading="4 Linked Accounts"
            imgIcon={appImages.contacts}
            tile="place"
            isIconVisible
            onPress={press}
          />
          <MirunListItem
            heading="Daily Check-In"
            imgIcon={appImages.iconReminder}
            tile="care"
            linkComponent={
              <MirunNotifyMe info_text="Who is told?" alert switchValue={on} onToggeSwitch={() => setOn(!on)} />
            }
          />
          <MirunListItem
            heading="Reminders"
            imgIcon={appImages.notification}
            tile="care"
            disabled
            hideBSep
            onPress={press}
          />
        </Card>
      </Sample>
      <Card rows>
        <MenuRow heading="Favorites" imgIcon={appImages.heart_3} tile="people" hideBSep onPress={press} />
      </Card>
      <Sample title="Switches and marks">
        <Card rows>
          <LabelSwitchField
            labelText="Do Not Disturb"
            linkText={on ? 'ENABLED' : 'DISABLED'}
            value={on}
            onPress={setOn}
            infoVisible
          />
          <LabelSwitchField labelText="Video Calls" linkText="DISABLED" disabled topSeparator />
        </Card>
        <View style={row}>
          <MirunSwitch value={on} toggleSwitch={setOn} />
          <MirunSwitch value={!on} toggleSwitch={(value) => setOn(!value)} />
          <MirunRadioButton selected={on} onPress={() => setOn(true)} />
          <MirunRadioButton selected={!on} onPress={() => setOn(false)} />
          <MirunRadioButton selected disabled />
          <MirunCheckbox value={on} onValueChange={setOn} />
          <MirunCheckbox value={!on} onValueChange={(value) => setOn(!value)} />
          <MirunCheckbox isAdmin />
        </View>
      </Sample>
      <Sample title="People and cards">
        <View style={row}>
          <ProfileImage name="ann Lee" />
          <ProfileImage name="Grace" hideName />
          <ProfileImage id={3} />
        </View>
        <FavCategorySelectCard name="TV Channels" desc="Channels that Ann Lee watches often" onPress={press} />
        <View style={row}>
          <ButtonCard
            icon={appImages.video}
            text="Call"
            tintColor={colors.white}
            iconBadge={2}
            onPress={press}
            style={{ width: 140 }}
          />
          <ButtonCard
            icon={appImages.chat}
            text="Message"
            tintColor={colors.white}
            badge="!"
            onPress={press}
            style={{ width: 140 }}
          />
        </View>
      </Sample>
      <Sample title="Rich text">
        <MirunTextV2 style={textStyles.body} toBold={['Save']} linkText="our help pages" linkURL="https://example.com">
          Press Save, or read our help pages first.
        </MirunTextV2>
        <MirunBulletText
          style={textStyles.body}
          text="To pair the remote:•Hold OK and Back for three seconds.•Wait until the light is green, which can take up to a minute."
          contactSupport
        />
        <View style={{ flexDirection: 'row' }}>
          <MirunBullet />
          <MirunTextV2 style={textStyles.body}>A line of its own</MirunTextV2>
        </View>
        <MirunTextLink style={{ color: colors.winter_green_5 }} onPress={press}>
          Resend Code
        </MirunTextLink>
      </Sample>
    </>
  );
}
