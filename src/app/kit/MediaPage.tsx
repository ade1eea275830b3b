import { useState } from 'react';
import { View } from 'react-native';

import { ImageInput, ImageInputV2 } from '@/ui/media/ImageInput';
import { MirunWebView } from '@/ui/media/MirunWebView';
import { PinchZoom } from '@/ui/media/PinchZoom';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

export function MediaPage() {
  const [uri, setUri] = useState('');
  const [taps, setTaps] = useState(0);
  return (
    <>
      <Sample title="Pictures of people and rooms">
        <ImageInput imgUri={uri} onSelect={(image) => setUri(image.uri)} />
        <ImageInputV2 imgUri={uri} onSelect={(image) => setUri(image.uri)} desc="Shown on the TV" />
      </Sample>
      <Sample title="Zooms with two fingers">
        <PinchZoom zoomWithinView onSingleTap={() => setTaps(taps + 1)}>
          <MirunImage source={appImages.daily_checkin} style={{ width: '100%', height: 200 }} />
        </PinchZoom>
        <MirunText style={textStyles.small}>{`${taps} taps`}</MirunText>
      </Sample>
      <Sample title="A page of the web">
        <View style={{ height: 300 }}>
          <MirunWebView url={`${globalThis.location?.origin ?? ''}/favicon.ico`} />
        </View>
      </Sample>
    </>
  );
}
