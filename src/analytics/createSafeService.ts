import { sendReport } from './sendReport';

type Reports = Record<string, (...args: never[]) => unknown>;

type Safe<Report> = Report extends (...args: infer Args) => unknown
  ? (...args: Args) => Promise<void>
  : never;

/** Wraps the functions of an analytics service, so that none of them ever throws or rejects. */
export const createSafeService = <Service extends Reports>(reports: Service) =>
  Object.fromEntries(
    Object.entries(reports).map(([name, report]) => [
      name,
      (...args: never[]) => sendReport(() => report(...args)),
    ]),
  ) as { [Name in keyof Service]: Safe<Service[Name]> };
