import { createStateSlice } from '@/core/store';

/** What a person has chosen: parts by their names, colours by their places in the palettes. */
export interface AvatarState {
  /** It was set as a whole: restored, or made at random. */
  ready: boolean;
  background?: string;
  body?: string;
  headShape?: string;
  eyes?: string;
  lips?: string;
  haircut?: string;
  facialHair?: string;
  glasses?: string;
  accessory?: string;
  skinTone: number;
  hairColor: number;
  facialHairColor: number;
  bodyColor: number;
}

const initialState: AvatarState = {
  ready: false,
  skinTone: 0,
  hairColor: 0,
  facialHairColor: 0,
  bodyColor: 0,
};

export const avatarStudio = createStateSlice({
  name: 'avatarStudio',
  initialState,
  persisted: true,
  personal: true,
  reducers: {
    choose: (state, { payload }: { payload: Partial<AvatarState> }) => ({ ...state, ...payload }),
    setBulk: (_, { payload }: { payload: Omit<AvatarState, 'ready'> }) => ({
      ...payload,
      ready: true,
    }),
  },
});
