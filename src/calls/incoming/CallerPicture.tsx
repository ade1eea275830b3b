import { ProfileImage } from '@/ui/widgets/ProfileImage';

interface Props {
  id?: string;
  name?: string;
  url?: string | null;
  size: number;
}

/** Who calls: the photo, else the initial. */
export function CallerPicture({ id, name, url, size }: Props) {
  const box = { width: size, height: size, borderRadius: 12 };
  return (
    <ProfileImage
      id={id}
      url={url}
      name={name}
      hideName
      style={box}
      imgStyle={{ ...box, marginBottom: 0 }}
      textStyle={{ fontSize: size / 2, lineHeight: size * 0.6 }}
    />
  );
}
