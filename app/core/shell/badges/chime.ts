import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

import sound from '@/assets/sounds/notification.wav';

let player: AudioPlayer | undefined;

/** Plays along with other audio and obeys the silent switch. */
export async function chime() {
  try {
    await setAudioModeAsync({ playsInSilentMode: false, interruptionMode: 'mixWithOthers' });
    player ??= createAudioPlayer(sound);
    await player.seekTo(0);
    player.play();
  } catch {
    // The next chime tries a new player.
    player?.remove();
    player = undefined;
  }
}
