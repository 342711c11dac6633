import { sendReport } from './sendReport';

type Reports = Record<string, (...facts: never[]) => unknown>;

type Safe<Report> = Report extends (...facts: infer Facts) => unknown
  ? (...facts: Facts) => Promise<void>
  : never;

/** Makes a service of functions that report something. None of them ever throws or rejects. */
export const createSafeService = <Service extends Reports>(reports: Service) =>
  Object.fromEntries(
    Object.entries(reports).map(([name, report]) => [
      name,
      (...facts: never[]) => sendReport(() => report(...facts)),
    ]),
  ) as { [Name in keyof Service]: Safe<Service[Name]> };
