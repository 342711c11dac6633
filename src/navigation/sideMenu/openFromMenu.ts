import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { closeSideMenu } from '@/links/closeSideMenu';

/** Closes the menu and does what one of its rows is there for. */
export function openFromMenu(rowName: string, open: () => void): void {
  CrashlyticsService.log(`Menu: press ${rowName}`);
  closeSideMenu();
  open();
}
