/*
 * Checks the length of a search term and builds the alert for one that is too short.
 */
import { showAlert } from '@/store/alertSlice';

/**
 * Used by both the check and the message, so they can't disagree. "oil" fails, but "oil " with its
 * blank passes.
 */
const SHORTEST = 4;

/** Counts what was typed, blanks too. */
export const isLongEnough = (term: string) => term.length >= SHORTEST;

export const showTermError = () =>
  showAlert({
    alertHeader: 'Error',
    alertMessage: `Your search request can’t be shorter than ${SHORTEST} symbols`,
  });
