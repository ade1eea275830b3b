import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import type { ccDetailItem, ccDetailSection } from './details.logic';

interface BoxValues {
  /** The lines of each key. */
  values: Readonly<Record<string, readonly unknown[] | undefined>>;
  online: boolean;
  /** The code behind the words about the smart plug. */
  plugStatus: unknown;
}

const signals: Record<string, ImageName> = {
  '-1': 'no_wifi',
  1: 'wifi_strength_0',
  2: 'wifi_strength_1',
  3: 'wifi_strength_2',
  4: 'wifi_strength_3',
  5: 'wifi_strength_4',
};

/** One section of a TV box's page, open until it is closed. */
export function DetailSection({
  section,
  box,
  children,
}: {
  section: ccDetailSection;
  box: BoxValues;
  /** Its buttons. */
  children?: ReactNode;
}) {
  const [open, setOpen] = useState(true);
  return (
    <Card style={styles.section}>
      <MirunPressable aria-expanded={open} onPress={() => setOpen(!open)} style={styles.heading}>
        <MirunText role="heading" style={[textStyles.card, styles.fill]}>
          {section.name}
        </MirunText>
        <MirunImage source={open ? appImages.collapsed_arrow : appImages.uncollapsed_arrow} style={styles.arrow} />
      </MirunPressable>
      {open ? (
        <>
          {section.items?.map((item) =>
            item.children ? (
              <View key={item.key} style={styles.group}>
                <ListItemSeparator />
                <MirunText style={textStyles.strong}>{item.name}</MirunText>
                {item.children.map((child) => (
                  <Row key={child.key} name={child.name} lines={box.values[child.key]} />
                ))}
                <ListItemSeparator />
              </View>
            ) : (
              <Item key={item.key} item={item} box={box} />
            ),
          )}
          {children}
        </>
      ) : null}
    </Card>
  );
}

function Item({ item, box: { values, online, plugStatus } }: { item: ccDetailItem; box: BoxValues }) {
  const { key, name, color, enable_icon } = item;
  const lines = key === 'cc_status' ? values[key]?.map(() => (online ? 'Online' : 'Offline')) : values[key];
  const signal = enable_icon && (online ? signals[String(values[enable_icon]?.[0])] : 'no_wifi');
  const tint = color && (key === 'msp_status' ? color[String(plugStatus)] : '#032522');
  return <Row name={name} lines={lines} color={tint} signal={signal || undefined} />;
}

interface RowProps {
  name: string;
  lines: readonly unknown[] | undefined;
  color?: string;
  signal?: ImageName;
}

const Row = ({ name, lines, color, signal }: RowProps) => (
  <View style={styles.row}>
    <MirunText style={[textStyles.small, styles.name]}>{name}</MirunText>
    <View style={styles.fill}>
      {lines?.map((line, index) => (
        <View key={index} style={styles.line}>
          <MirunText userSelect style={[textStyles.body, styles.value, color ? { color } : null]}>
            {String(line ?? '')}
          </MirunText>
          {signal ? <MirunImage source={appImages[signal]} style={styles.signal} /> : null}
        </View>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 44, marginVertical: -8 },
  fill: { flex: 1 },
  arrow: { width: 20, height: 12 },
  group: { gap: 8 },
  row: { flexDirection: 'row', gap: 12 },
  name: { width: '36%', lineHeight: 24, color: colors.gray_2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flexShrink: 1 },
  signal: { width: 20, height: 20 },
});
