/*
 * Turns a video id into the page and player addresses that `VideoPlayer` gets, for YouTube and
 * TikTok. Both exported components first check the form of the id and draw nothing if it fails. A
 * TikTok short id doesn't hold the numeric id that the player address needs, so its link is
 * followed first and the id is read from where it ends.
 */
import { useEffect, useState } from 'react';
import type { ViewProps } from 'react-native';
import type { TikTokId } from '@/utils';
import { followRedirects } from './followRedirects';
import { VideoPlayer } from './VideoPlayer';

interface PlayerProps extends ViewProps {
  videoId: string;
}

// An id becomes a part of addresses, so one of another form gives no player.

export function YouTubePlayer({ videoId, ...props }: PlayerProps) {
  if (!/^[\w-]{11}$/.test(videoId)) return null;
  return (
    <VideoPlayer
      {...props}
      key={videoId}
      service="YouTube"
      aspectRatio={16 / 9}
      address={`https://www.youtube.com/watch?v=${videoId}`}
      player={`https://www.youtube.com/embed/${videoId}?playsinline=1&enablejsapi=1`}
    />
  );
}

const TIKTOK_OPTIONS =
  'autoplay=0&loop=0&music_info=0&description=0&controls=1&progress_bar=1&play_button=1&volume_control=1&fullscreen_button=1';

const tikTok = { service: 'TikTok', aspectRatio: 1 / 1.2 };
const tikTokPlayer = (id: string) => `https://www.tiktok.com/player/v1/${id}?${TIKTOK_OPTIONS}`;

export function TikTokPlayer({
  videoId,
  idType = 'video',
  ...props
}: PlayerProps & { idType?: TikTokId['type'] }) {
  if (!(idType === 'short' ? /^[a-z\d]+$/i : /^\d+$/).test(videoId)) return null;
  // The key gives another id a new component, so the player found for the former link isn't shown
  // under the new one.
  if (idType === 'short') return <ShortLinkPlayer {...props} key={videoId} videoId={videoId} />;
  const player = tikTokPlayer(videoId);
  return <VideoPlayer {...props} {...tikTok} key={videoId} address={player} player={player} />;
}

function ShortLinkPlayer({ videoId, ...props }: PlayerProps) {
  const address = `https://vm.tiktok.com/${videoId}`;
  // Undefined while the link is being followed, null once it turns out to lead to no video.
  const [player, setPlayer] = useState<string | null>();

  useEffect(() => {
    void followRedirects(address).then((target = '') => {
      const id = /\/video\/(\d+)/.exec(target)?.[1];
      setPlayer(id ? tikTokPlayer(id) : null);
    });
  }, [address]);

  return <VideoPlayer {...props} {...tikTok} address={address} player={player} />;
}
