import {
  bindActionCreators,
  createSlice,
  type Reducer,
  type SliceCaseReducers,
  type ValidateSliceCaseReducers,
} from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';

interface SliceOptions<Name extends string, State, Reducers extends SliceCaseReducers<State>> {
  /** Also the slice's key in the root state. */
  name: Name;
  initialState: State;
  reducers: ValidateSliceCaseReducers<State, Reducers>;
  /** Survives a restart. Dates come back as dates; functions are lost. */
  persisted?: boolean;
  /** Belongs to a person: starts afresh when somebody else logs in on this device. */
  personal?: boolean;
  /** Takes over what another tab of the browser has stored. Without it each tab keeps to its own. */
  join?: Join<State>;
}

/** `others` with what has changed here since both tabs had `before`. */
type Join<State> = (own: State, others: State, before: State) => State;

/** For a flat record. */
export function joinFields<Fields extends Record<string, unknown>>(
  own: Fields,
  others: Fields,
  before: Fields,
): Fields {
  const changed = Object.keys({ ...before, ...own }).filter((key) => own[key] !== before[key]);
  return { ...others, ...Object.fromEntries(changed.map((key) => [key, own[key]])) };
}

/** What the store needs to know of a slice. */
export interface StateSlice {
  name: string;
  initialState: unknown;
  reducer: Reducer;
  persisted: boolean;
  personal: boolean;
  join?(own: unknown, others: unknown, before: unknown): unknown;
  select: (root: object) => unknown;
}

/** The one way to make a slice. A feature's `start.ts` hands the result to `registerSlices`. */
export function createStateSlice<
  Name extends string,
  State,
  Reducers extends SliceCaseReducers<State>,
>({ persisted = false, personal = false, join, ...options }: SliceOptions<Name, State, Reducers>) {
  const { name, initialState } = options;
  const { reducer, actions } = createSlice(options);

  /** Picks this slice from the root state, whose type does not know the features. */
  const select = (root: object) =>
    name in root ? (root as Record<Name, State>)[name] : initialState;

  function useSliceSelector(): State;
  function useSliceSelector<Selected>(
    selector: (state: State) => Selected,
    isEqual?: (a: Selected, b: Selected) => boolean,
  ): Selected;
  function useSliceSelector(
    selector: (state: State) => unknown = (state) => state,
    isEqual?: (a: unknown, b: unknown) => boolean,
  ) {
    'use no memo'; // The compiler cannot compile hooks that a factory makes.
    return useSelector((root: object) => selector(select(root)), isEqual);
  }

  /** The action creators, bound to the store. They keep their identity. */
  function useActions(): typeof actions {
    'use no memo';
    const dispatch = useDispatch();
    return useMemo(() => bindActionCreators(actions, dispatch), [dispatch]);
  }

  return {
    name,
    initialState,
    reducer,
    persisted,
    personal,
    join,
    actions,
    select,
    useActions,
    useSelector: useSliceSelector,
  };
}
