import type { Publishing } from '../videoSession.types';

export type OpenVideo = (settings: Publishing) => Promise<MediaStreamTrack>;

export const openCamera: OpenVideo = async ({ cameraPosition, resolution, frameRate }) => {
  const [width, height] = resolution.split('x').map(Number);
  const facingMode = cameraPosition === 'front' ? 'user' : 'environment';
  const stream = await navigator.mediaDevices.getUserMedia({ video: { width, height, frameRate, facingMode } });
  return stream.getVideoTracks()[0]!;
};

const openMicrophone = async () => (await navigator.mediaDevices.getUserMedia({ audio: true })).getAudioTracks()[0]!;

/** Fills the place that the page gives it. */
export function show(place: HTMLElement, video: HTMLElement) {
  Object.assign(video.style, { width: '100%', height: '100%', objectFit: 'cover' });
  place.append(video);
}

export function addVideo(place: HTMLElement, media: MediaStream) {
  const video = document.createElement('video');
  Object.assign(video, { autoplay: true, playsInline: true, srcObject: media });
  show(place, video);
  return video;
}

/** Camera and microphone as the settings want them, with their picture on the page. After `close` both are off. */
export class OwnMedia {
  audio?: MediaStreamTrack;
  video?: MediaStreamTrack;
  readonly #media = new MediaStream();
  readonly #element: HTMLVideoElement;
  #wish = 0;
  #closed = false;

  constructor(
    place: HTMLElement,
    private settings: Publishing,
    private readonly openVideo: OpenVideo,
  ) {
    this.#element = addVideo(place, this.#media);
    this.#element.muted = true;
  }

  /** Resolves when both are open, or can't be. */
  async open() {
    const [audio] = await Promise.all([openMicrophone().catch(() => undefined), this.#openVideo()]);
    if (this.#closed) audio?.stop();
    else this.audio = audio;
    this.#applyAudio();
  }

  /** Resolves with whether the picture that is sent has changed. */
  async update(settings: Publishing) {
    const { publishVideo, cameraPosition } = this.settings;
    this.settings = settings;
    this.#applyAudio();
    return (settings.publishVideo !== publishVideo || settings.cameraPosition !== cameraPosition) && this.#openVideo();
  }

  close() {
    this.#closed = true;
    this.audio?.stop();
    this.video?.stop();
    this.#element.remove();
  }

  #applyAudio() {
    if (this.audio) this.audio.enabled = this.settings.publishAudio;
  }

  /** The newest wish counts, however late a camera answers. */
  async #openVideo() {
    const wish = (this.#wish += 1);
    const { hasCamera, publishVideo, cameraPosition } = this.settings;
    this.video?.stop();
    if (this.video) this.#media.removeTrack(this.video);
    this.video = undefined;
    const video = hasCamera && publishVideo ? await this.openVideo(this.settings).catch(() => undefined) : undefined;
    if (this.#closed || wish !== this.#wish) {
      video?.stop();
      return false;
    }
    this.video = video;
    if (video) this.#media.addTrack(video);
    // As in a mirror, which is how people know themselves.
    this.#element.style.transform = cameraPosition === 'front' ? 'scaleX(-1)' : '';
    return true;
  }
}
