import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { closeSideMenu } from '@/links/closeSideMenu';

/** Closes the menu and runs the action of the pressed row. */
export function openFromMenu(rowName: string, open: () => void): void {
  CrashlyticsService.log(`Menu: press ${rowName}`);
  closeSideMenu();
  open();
}
