import { useState } from 'react';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { partApi } from '@/api/partApi';
import { useAppDispatch } from '@/store/hooks';

export interface PartPictures {
  /** The paths known so far, by the parts' ids. */
  paths: ReadonlyMap<number, string>;
  /** Loads the pictures of more parts. */
  load: (partIds: number[]) => Promise<void>;
}

/** The pictures for the parts of a growing list. Pictures that fail to load are left out. */
export function usePartPictures(): PartPictures {
  const dispatch = useAppDispatch();
  const [paths, setPaths] = useState<PartPictures['paths']>(new Map());
  const load = async (partIds: number[]) => {
    const unknown = [...new Set(partIds)].filter((id) => !paths.has(id));
    if (unknown.length === 0) return;
    const { getPartSummaries } = partApi.endpoints;
    const { data = [] } = await dispatch(getPartSummaries.initiate(unknown, FORCE_REFETCH));
    const found = data.map((part) => [part.id, part.mainImagePath] as const);
    setPaths((known) => new Map([...known, ...found]));
  };
  return { paths, load };
}
