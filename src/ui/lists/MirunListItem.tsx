import { memo, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { log } from '@/core/logging/log';

import { appImages } from '../theme/appImages';
import { colors, paletteColor } from '../theme/colors';
import { IconTile, type TileKind } from '../widgets/IconTile';
import { MirunBadge } from '../widgets/MirunBadge';
import { MirunIcon } from '../widgets/MirunIcon';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { Clipped, MirunPressable } from '../widgets/pressables';
import { useSizeClass } from '../widgets/useSizeClass';

type Props = {
  heading?: string;
  titleStyle?: StyleProp<TextStyle>;
  subHeading?: string;
  /** A palette name. */
  subHeadingColor?: string;
  onSubHeadingPress?: () => void;
  /** The caller's own texts in place of the heading lines, or of the second line. */
  headingComponent?: ReactNode;
  subHeadingComponent?: ReactNode;
  imgIcon?: ImageSourcePropType;
  imgIconStyle?: StyleProp<ImageStyle>;
  imgIconDisable?: boolean;
  /** Draws the picture as a glyph on a coloured tile. */
  tile?: TileKind;
  badgeCount?: number;
  /** In place of a count, such as "!". */
  badgeText?: string;
  /** A settings icon beside the heading. */
  isIconVisible?: boolean;
  onIconPress?: () => void;
  linkText?: string;
  linkTxtStyle?: StyleProp<TextStyle>;
  linkTxtTestId?: string;
  hideChevRight?: boolean;
  isNewFeature?: boolean;
  /** The caller's own control under the row, in place of the link. */
  linkComponent?: ReactNode;
  linkComponentParentStyle?: StyleProp<ViewStyle>;
  /** Beside the texts; under them on phones. */
  mainComponent?: ReactNode;
  /** At the end of the texts. */
  subComponent?: ReactNode;
  /** Under the row. */
  secondaryComponent?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  /** What a screen reader says of a row whose `headingComponent` stands for its words. */
  accessibilityLabel?: string;
  hideBSep?: boolean;
  style?: StyleProp<ViewStyle>;
  innerContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testId?: string;
};

/** A row of the homes and settings: picture, heading, second line, link and chevron. */
export const MirunListItem = memo(function MirunListItem(props: Props) {
  const { heading = '', linkText = 'View', linkComponent, mainComponent, isNewFeature, disabled, onPress } = props;
  const phone = useSizeClass() === 'xs';
  const id = (part: string) => `${heading}_mirunListItem${part}`;
  const press = () => (disabled ? log.debug('clicked on disabled list Item') : onPress?.());
  const holdsButtons = Boolean(
    props.isIconVisible || props.onSubHeadingPress || linkComponent || mainComponent || props.secondaryComponent,
  );
  const newPill = isNewFeature ? <MirunBadge isNew text="NEW" style={styles.newPill} /> : null;

  return (
    <Clipped value={true}>
      <MirunPressable
        testID={props.testId}
        aria-disabled={disabled}
        holdsButtons={holdsButtons}
        accessibilityLabel={
          props.accessibilityLabel ??
          (holdsButtons ? [heading, props.subHeading].filter(Boolean).join(', ') : undefined)
        }
        onPress={onPress || disabled ? press : undefined}
        style={props.containerStyle}
      >
        <View
          style={[
            styles.row,
            phone ? styles.column : null,
            props.hideBSep ? null : styles.line,
            disabled ? styles.disabled : null,
            props.style,
          ]}
        >
          <View style={[styles.inner, mainComponent ? styles.fromTop : null, props.innerContainerStyle]}>
            <View style={[styles.left, phone ? styles.leftOnPhone : null]}>
              <RowPicture {...props} testID={id('HeadImg')} />
              <View style={styles.texts}>
                {props.headingComponent ?? <Headings {...props} id={id} phone={phone} />}
              </View>
              {linkComponent ? newPill : null}
              {props.subComponent}
            </View>
            {phone ? null : mainComponent}
            {linkComponent ? null : (
              <View style={styles.link}>
                {newPill}
                {linkText ? (
                  <MirunText
                    type="semibold"
                    testID={props.linkTxtTestId ?? id('Linktext')}
                    style={[styles.linkText, props.linkTxtStyle]}
                  >
                    {linkText}
                  </MirunText>
                ) : null}
                {props.hideChevRight ? null : (
                  <MirunIcon
                    name="chevron-right"
                    size={48}
                    width={20}
                    height={20}
                    iconColor={colors.teal_5}
                    testID={id('Icn')}
                  />
                )}
              </View>
            )}
          </View>
          {props.secondaryComponent}
          {phone && mainComponent ? <View style={styles.indented}>{mainComponent}</View> : null}
          {linkComponent ? <View style={[styles.below, props.linkComponentParentStyle]}>{linkComponent}</View> : null}
        </View>
      </MirunPressable>
    </Clipped>
  );
});

function RowPicture({
  imgIcon,
  imgIconStyle,
  imgIconDisable,
  tile,
  badgeCount,
  badgeText,
  testID,
}: Props & { testID: string }) {
  if (imgIconDisable || !imgIcon) return null;
  return (
    <View>
      {tile ? (
        <IconTile source={imgIcon} kind={tile} testID={testID} />
      ) : (
        <MirunImage fills source={imgIcon} style={[styles.picture, imgIconStyle]} testID={testID} />
      )}
      {badgeCount || badgeText ? (
        <MirunBadge count={badgeCount} text={badgeText} size={20} style={styles.badge} />
      ) : null}
    </View>
  );
}

type HeadingsProps = Props & { id: (part: string) => string; phone: boolean };

function Headings({
  heading,
  titleStyle,
  subHeading,
  subHeadingColor = 'winter_green_1',
  onSubHeadingPress,
  subHeadingComponent,
  isIconVisible,
  onIconPress,
  testId,
  id,
  phone,
}: HeadingsProps) {
  return (
    <>
      <View style={[styles.headingLine, isIconVisible && !phone ? styles.besideSettings : null]}>
        <MirunText testID={id('Heading')} style={[subHeading ? styles.smallHeading : styles.heading, titleStyle]}>
          {heading}
        </MirunText>
        {isIconVisible ? (
          <MirunPressable
            testID="settBtn"
            accessibilityLabel={`Settings of ${heading}`}
            onPress={onIconPress}
            style={styles.settings}
          >
            <MirunImage source={appImages.settings_3} tintColor={colors.teal_5} style={styles.gear} />
          </MirunPressable>
        ) : null}
      </View>
      {subHeading ? (
        <MirunText
          type="semibold"
          testID={`${testId ?? subHeading}_mirunListItemSubHeading`}
          onPress={onSubHeadingPress}
          style={[styles.subHeading, { color: paletteColor(subHeadingColor) }]}
        >
          {subHeading}
        </MirunText>
      ) : (
        subHeadingComponent
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    justifyContent: 'center',
    paddingVertical: 16,
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  column: { flexDirection: 'column' },
  line: { borderBottomWidth: 1, borderColor: colors.light_ochre_7 },
  disabled: { opacity: 0.5 },
  inner: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 12 },
  fromTop: { alignItems: 'flex-start' },
  left: { flexDirection: 'row', alignItems: 'center', width: 350, flexShrink: 1 },
  leftOnPhone: { flex: 1, width: 'auto' },
  picture: { width: 32, height: 32, borderRadius: 6 },
  badge: { position: 'absolute', top: -10, right: -5 },
  texts: { flex: 1, marginLeft: 16 },
  headingLine: { flexDirection: 'row', alignItems: 'center', zIndex: 1 },
  besideSettings: { maxWidth: 270 },
  heading: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: colors.winter_green_1 },
  smallHeading: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: colors.winter_green_1 },
  subHeading: { fontSize: 14, lineHeight: 20 },
  settings: { width: 44, height: 44, marginVertical: -10, alignItems: 'center', justifyContent: 'center' },
  gear: { width: 22, height: 22 },
  newPill: { marginRight: 8 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  linkText: { fontSize: 14, lineHeight: 20, color: colors.teal_5 },
  indented: { marginLeft: 48, marginTop: 5 },
  below: { marginTop: 5 },
});
