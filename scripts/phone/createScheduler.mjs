/** How long work of each priority may wait. */
const PATIENCE_MS = { 1: 0, 2: 250, 3: 5_000, 4: 10_000, 5: 300_000 };

/** Takes the place of the phone's scheduler, which gives each of React's tasks a turn of its own. */
export function createScheduler() {
  const tasks = new Set();
  let current;

  const now = () => performance.now();
  const findNext = () => [...tasks].reduce((first, task) => (task.due < first.due ? task : first));

  function takeTurn() {
    if (tasks.size === 0) return;
    current = findNext();
    const rest = current.work(current.due <= now());
    if (rest) current.work = rest;
    else tasks.delete(current);
    current = undefined;
    if (tasks.size > 0) setImmediate(takeTurn);
  }

  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_scheduleCallback(priority, work) {
      const task = { priority, work, due: now() + PATIENCE_MS[priority] };
      if (tasks.size === 0) setImmediate(takeTurn);
      tasks.add(task);
      return task;
    },
    unstable_cancelCallback: (task) => void tasks.delete(task),
    unstable_getCurrentPriorityLevel: () => current?.priority ?? 3,
    unstable_shouldYield: () => tasks.size > 0 && findNext() !== current,
    unstable_requestPaint() {},
    unstable_now: now,
  };
}
