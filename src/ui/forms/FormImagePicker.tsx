/*
 * Keeps a picked picture as one field of the surrounding form. `pick` stores the whole picture
 * object under `name` and then tells the owner, and the preview is read back from the form's
 * value.
 */
import { View } from 'react-native';

import { ImageInputV2, type ImageInputProps } from '../media/ImageInput';
import type { pickedImage } from '../media/pickedImage';
import { ErrorMessage } from './ErrorMessage';
import { useFormState } from './formState';

type Props = Omit<ImageInputProps, 'onSelect' | 'imgUri'> & {
  name: string;
  /** Shown until a picture was picked. */
  uri?: string | null;
  onImageChange?: (image: pickedImage) => void;
};

/** One picture as a field of the form around it. */
export function FormImagePicker({ name, uri, onImageChange, ...input }: Props) {
  const { values, errors, touched, setFieldValue, place } = useFormState();
  const value = values[name] as Partial<pickedImage> | string | null | undefined;
  const pick = (image: pickedImage) => {
    setFieldValue(name, image);
    onImageChange?.(image);
  };
  // `typeof null` is `object` too, hence the `?.`. Null, a string or a picture without a `uri`
  // falls back to the `uri` prop.
  return (
    <View ref={(view) => place(name, view)}>
      <ImageInputV2 {...input} imgUri={(typeof value === 'object' && value?.uri) || uri} onSelect={pick} />
      <ErrorMessage error={errors[name]} visible={touched[name]} testID={name} />
    </View>
  );
}
