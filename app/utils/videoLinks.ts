/**
 * Takes YouTube and TikTok links out of a text, line by line. Both exported functions pass a
 * finder to one shared loop, which collects an id and drops the whole line it stood on, words
 * beside the link included; a line yields at most one id.
 */
export interface TikTokId {
  id: string;
  type: 'video' | 'short';
}

const YOUTUBE =
  /(?:youtube\.com\/(?:watch\?(?:.*?&)??v=|(?:embed|v|shorts|live)\/)|youtu\.be\/)([\w-]{11})/;
const TIKTOK_VIDEO = /tiktok\.com\/(?:@[\w.-]+\/video|v|embed\/v2)\/(\d+)/;
const TIKTOK_SHORT = /vm\.tiktok\.com\/([a-zA-Z\d]+)/;

/** Takes the lines with a video out of a text; blank lines go too. */
function extractVideos<Video>(text: string, findVideo: (line: string) => Video | undefined) {
  const videos: Video[] = [];
  const kept: string[] = [];
  for (const line of text.split('\n')) {
    const video = findVideo(line);
    if (video) videos.push(video);
    else if (line.trim()) kept.push(line);
  }
  return { content: kept.join('\n'), videos };
}

export function extractYouTubeIds(text: string) {
  const { content, videos } = extractVideos(text, (line) => YOUTUBE.exec(line)?.[1]);
  return { content, youtubeIds: videos };
}

export function extractTikTokIds(text: string) {
  const { content, videos } = extractVideos(text, (line): TikTokId | undefined => {
    // Must come first: `vm.tiktok.com/v/123` fits both patterns, and the short one would give `v`
    // as the id.
    const video = TIKTOK_VIDEO.exec(line)?.[1];
    if (video) return { id: video, type: 'video' };
    const short = TIKTOK_SHORT.exec(line)?.[1];
    return short ? { id: short, type: 'short' } : undefined;
  });
  return { content, tikTokIds: videos };
}
