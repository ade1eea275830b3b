import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { canManageCommunity } from '@/core/access/rights';
import { isCommunityAdmin } from '@/core/access/roles';
import { messageService } from '@/core/bus/messageService';
import { sameId } from '@/core/records/common';
import type { ListPopupItem, listPopup } from '@/core/records/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { selectedCommunitySelector, userActions } from '@/core/store/user';
import { useArrowKeys } from '@/platform/arrowKeys';

import { OverlayPage } from '../overlays/OverlayPage';
import { appImage } from '../theme/appImages';
import { colors, paletteColor } from '../theme/colors';
import { overlayShadow } from '../theme/overlayShadow';
import { Badge } from '../widgets/Badge';
import { MirunImage } from '../widgets/MirunImage';
import { MirunText } from '../widgets/MirunText';
import { MirunPressable } from '../widgets/pressables';
import { showsTitle, visibleItems } from './listPopup.logic';

/** Draws the app's one menu. */
export function ListLayer() {
  const menu = useAppSelector(({ user }) => user.listPopup);
  return menu ? <ListPopup {...menu} /> : null;
}

function ListPopup({ id, title, items, position }: listPopup) {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.user);
  const width = useAppSelector(({ layout }) => layout.width);
  const phone = useAppSelector(({ layout }) => layout.device === 'xs');
  const current = useAppSelector(selectedCommunitySelector)?.id;
  const list = useRef<View>(null);
  useArrowKeys(list);

  const viewer = {
    ...user,
    communities: user.profile?.facilities?.length ?? 0,
    managesCommunity: canManageCommunity(user) === true,
  };
  const hasTitle = !!title && showsTitle(id, viewer);
  const close = () => dispatch(userActions.closeListPopup());
  const cancel = () => {
    messageService.send({ type: 'List_POPUP_ACTION', id, payload: { type: 'cancel' } });
    close();
  };
  // The menu is gone before it answers: the listener may open the next one.
  const select = (item: ListPopupItem) => {
    close();
    messageService.send({ type: 'List_POPUP_ACTION', id, payload: { type: 'onSelect', item } });
  };
  const marked = user.telsApiOffline && isCommunityAdmin(user.profile?.role);

  return (
    <OverlayPage layer="list" label={title} onClose={cancel} position={position}>
      <View ref={list} style={{ width: phone ? width - 32 : 450 }} role="menu">
        <View style={styles.card}>
          <View style={styles.clip}>
            {hasTitle ? <Header text={title} /> : null}
            {visibleItems(items, viewer).map((item) =>
              item.heading ? (
                <Header key={item.id} text={(item.name ?? '').replace('$email_id', () => user.profile?.email ?? '')} />
              ) : (
                <Row
                  key={item.id}
                  item={item}
                  bold={current !== undefined && sameId(item.id, current)}
                  last={item === items.at(-1)}
                  badge={marked && item.id === 'manage_community'}
                  onPress={() => select(item)}
                />
              ),
            )}
          </View>
        </View>
        <View style={[styles.card, styles.cancel]}>
          <MirunPressable role="menuitem" style={styles.cancelRow} onPress={close}>
            <MirunText type="semibold" style={styles.text}>
              Cancel
            </MirunText>
          </MirunPressable>
        </View>
      </View>
    </OverlayPage>
  );
}

const Header = ({ text }: { text: string }) => (
  <View style={[styles.header, styles.line]}>
    <MirunText type="semibold" style={styles.text} numberOfLines={2}>
      {text}
    </MirunText>
  </View>
);

type RowProps = { item: ListPopupItem; bold: boolean; last: boolean; badge: boolean; onPress: () => void };

function Row({ item, bold, last, badge, onPress }: RowProps) {
  const picture = appImage(item.pic_key);
  const style = [styles.text, item.textStyle, item.textColor ? { color: paletteColor(item.textColor) } : null];
  return (
    <MirunPressable
      role="menuitem"
      aria-current={bold || undefined}
      style={[styles.row, item.name && !last ? styles.line : null]}
      onPress={onPress}
    >
      {picture ? (
        <View>
          <MirunImage
            source={picture}
            tintColor={paletteColor(item.iconColor)}
            style={[styles.icon, item.iconStyle as object]}
          />
          {badge ? <Badge containerStyle={styles.badge} /> : null}
        </View>
      ) : null}
      <MirunText type={bold ? 'semibold' : 'regular'} style={[style, styles.name]}>
        {item.name}
      </MirunText>
      {item.value ? (
        <MirunText type="semibold" style={style}>
          {item.value}
        </MirunText>
      ) : null}
    </MirunPressable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 15, backgroundColor: colors.white, ...overlayShadow },
  clip: { borderRadius: 15, overflow: 'hidden' },
  header: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colors.light_ochre_10,
  },
  line: { borderBottomWidth: 1, borderColor: colors.light_ochre_7 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingVertical: 12,
  },
  text: { fontSize: 16, lineHeight: 24, color: colors.winter_green_3 },
  name: { flex: 1 },
  icon: { width: 24, height: 24 },
  badge: { top: -4, right: -4 },
  cancel: { marginTop: 12 },
  cancelRow: { minHeight: 56, alignItems: 'center', justifyContent: 'center' },
});
