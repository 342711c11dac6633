/** How long tasks of each priority may wait before React has to finish them without a pause. */
const TIMEOUT_MS = { 1: 0, 2: 250, 3: 5_000, 4: 10_000, 5: 300_000 };

/** Mocks React Native's scheduler, which runs each of React's tasks in its own event loop turn. */
export function createScheduler() {
  const tasks = new Set();
  let current;

  const now = () => performance.now();
  const findNext = () => [...tasks].reduce((first, task) => (task.due < first.due ? task : first));

  function runNext() {
    if (tasks.size === 0) return;
    current = findNext();
    const continuation = current.work(current.due <= now());
    if (continuation) current.work = continuation;
    else tasks.delete(current);
    current = undefined;
    if (tasks.size > 0) setImmediate(runNext);
  }

  return {
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
    unstable_scheduleCallback(priority, work) {
      const task = { priority, work, due: now() + TIMEOUT_MS[priority] };
      if (tasks.size === 0) setImmediate(runNext);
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
