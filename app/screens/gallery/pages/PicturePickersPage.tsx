/*
 * Opens the crop picker with several presets, and the cover picker, then shows the latest result
 * with its size and frame. Both pickers' results are turned into one Answer, from which the
 * caption, the image and the preview are drawn.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/Interface/Button';
import {
  ImagePicker,
  openImageCropPicker,
  type ImageCropPickerOptions,
  type Rect,
} from '@/Interface/Pickers';
import { Navigate } from '@/navigation';
import { Section, Specimen } from '../kit';
import { picture } from '../samples';

/**
 * The key is the button's text, and the value is passed to the picker unchanged apart from the
 * added remove.
 */
const ways: Record<string, ImageCropPickerOptions> = {
  Avatar: { cropperCircleOverlay: true, useFrontCamera: true, enableAvatar: true },
  Wide: { width: 1200, height: 675 },
  'Any shape': { width: 1200, height: 675, freeStyleCropEnabled: true },
  Uncut: { cropping: false, compressImageMaxWidth: 1200, compressImageMaxHeight: 1200 },
};

interface Answer {
  uri?: string;
  width?: number;
  height?: number;
  frame?: Rect;
}

/**
 * A missing frame leaves numbers undefined and drops the last part. A 1200 by 675 picture with a
 * frame at 10.4, 0 of 800.6 by 450 reads "1200 × 675, frame 10, 0, 801, 450".
 */
function describe({ width, height, frame }: Answer) {
  const numbers = frame && [frame.x, frame.y, frame.width, frame.height].map(Math.round).join(', ');
  return `${width} × ${height}${numbers ? `, frame ${numbers}` : ''}`;
}

export function PicturePickersPage() {
  const [answer, setAnswer] = useState<Answer>();

  async function pick(options: ImageCropPickerOptions) {
    // The former answer goes along as remove. A rejection becomes undefined, which the next line
    // treats as no change, so the shown picture stays.
    const picked = await openImageCropPicker({ ...options, remove: answer }).catch(() => undefined);
    if (!picked) return;
    // A null path is different from no result: it clears the answer.
    setAnswer(
      picked.path === null ? undefined : { ...picked, uri: picked.path, frame: picked.cropRect },
    );
  }

  const frameCover = () =>
    ImagePicker.show({
      // Renames this picker's previewUri and meta to the fields the page reads. onRemove is passed
      // only when there is an answer to take away.
      onUpdate: (image) => setAnswer({ ...image, uri: image.previewUri, frame: image.meta }),
      onRemove: answer && (() => setAnswer(undefined)),
    });

  // Falls back to the sample, so the image and the preview have something to show before a choice
  // is made.
  const source = answer?.uri ?? picture;
  return (
    <>
      <Section title="Choose and frame" row>
        {Object.entries(ways).map(([name, options]) => (
          <Button key={name} onPress={() => void pick(options)}>
            {name}
          </Button>
        ))}
        <Button onPress={frameCover}>Cover</Button>
      </Section>
      <Section title="Answer">
        <Specimen caption={answer ? describe(answer) : 'No picture chosen'}>
          <Image
            source={source}
            accessibilityLabel="The answer"
            contentFit="contain"
            style={styles.picture}
          />
        </Specimen>
        <Button onPress={() => void Navigate.immediate('ImageModalPreview', { source })}>
          Look closely
        </Button>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({ picture: { height: 200 } });
