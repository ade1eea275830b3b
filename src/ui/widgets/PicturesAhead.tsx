import { StyleSheet, View } from 'react-native';

import { appImages } from '../theme/appImages';
import { colors } from '../theme/colors';
import { icons } from '../theme/icons';
import { MirunImage } from './MirunImage';

const pictures = [appImages.error_warning_line, appImages.alert_fill, icons['chevron-left'], icons.close];

/** Loads what a browser may first have to show when the connection is gone: the signs of errors, and the ways out. */
export const PicturesAhead = () => (
  <View style={styles.unseen} aria-hidden>
    {pictures.map((picture, index) => (
      <MirunImage key={index} source={picture} tintColor={colors.remote_3} style={styles.picture} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
  picture: { width: 1, height: 1 },
});
