/*
 * Lists a resident's favourites for one box and starts the one that is pressed. useBoxTiles brings
 * the tiles by section, launchCommand turns a pressed tile into a command, and the session's send
 * carries it to the box. The texts for loading, for an empty list and for a failure depend on the
 * tiles and the load state together.
 */
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { ccFwPermSelector } from '@/core/store/user';
import { haptics } from '@/platform/haptics';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { FavLabelLinkField } from '../shared/favourites/FavLabelLinkField';
import { useBoxTiles } from '../shared/favourites/useBoxTiles';
import { launchCommand } from './launch.logic';
import type { VantixSession } from './useVantixSession';

interface Props {
  ccId: Id;
  fwVer?: string;
  residentId: Id;
  send: VantixSession['send'];
}

/** What can be started on the TV with one press. */
export function Favourites({ ccId, fwVer, residentId, send }: Props) {
  const { sections, load } = useBoxTiles(residentId, ccId);
  // True also when there are no sections yet, as every holds for an empty list; that is why the
  // load state has to tell loading from having none.
  const isEmpty = [...sections.values()].every((tiles) => tiles.length === 0);
  const launches = useAppSelector(({ user }) => ccFwPermSelector(user, 'favorite_launch', fwVer));
  const phone = ['xs', 'sm'].includes(useSizeClass());
  // On narrow windows the strip is as wide as the page with its rows at 90%, elsewhere it is
  // centred and at most 660 wide. A tile's key joins type and id, so an app and a channel with the
  // same id stay apart.
  return (
    <View style={phone ? styles.strip : [styles.strip, styles.wide]}>
      <MirunText role="heading" style={textStyles.section}>
        Favorites and Shortcuts
      </MirunText>
      {isEmpty && !load.failed ? (
        <MirunText style={textStyles.body}>
          {load.loading ? 'Loading favorites...' : 'No favorites configured.'}
        </MirunText>
      ) : null}
      {[...sections].map(([title, tiles]) => (
        <View key={title} style={phone ? styles.rows : null}>
          {tiles.map((tile) => (
            <FavLabelLinkField
              key={`${tile.type}${tile.id}`}
              linkObj={tile}
              onSelect={() => {
                // Undefined for a kind that an older box has no command for: the press is felt,
                // but nothing is sent. The promise can be dropped because send tells of a failed
                // answer itself.
                const command = launchCommand(tile, launches);
                haptics.tap();
                if (command) void send(command);
              }}
            />
          ))}
        </View>
      ))}
      {load.failed ? <LoadState load={load} part failed="The favorites can’t be loaded." /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', gap: 12, padding: 16 },
  wide: { maxWidth: 660, alignSelf: 'center' },
  rows: { width: '90%', alignSelf: 'center' },
});
