import { getCarUrl } from '@/api/getCarUrl';
import type { ServiceKitOffer } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { getTotals } from '@/store/getTotals';
import { serviceKitOfferToCartOffer } from '@/store/serviceKitOfferToCartOffer';
import { formatMoney } from '@/ui/formatMoney';
import { getFirstYear } from '../getFirstYear';
import type { KitOrigin } from '../routes';

const ENGINE_TYPE = 'Engine type';

/** "Service Kit For Tata Nexon 1.2/Petrol 2017-Now (OEM parts)" */
export function getTitleText(car: ModificationInfo, origin: KitOrigin): string {
  const { car_maker: maker, model_line: line } = car.parent;
  const engine = car.attributes?.find(({ label }) => label === ENGINE_TYPE)?.value;
  const name = `${maker.name} ${line.name} ${car.name}${engine ? `/${engine}` : ''}`;
  const firstYear = getFirstYear(car);
  const years = firstYear ? ` ${firstYear}-${car.date_end?.slice(0, 4) || 'Now'}` : '';
  return `Service Kit For ${name}${years} (${origin.toUpperCase()} parts)`;
}

/** The URL of the kit's page on the website. As a deep link, it opens the kit in the app. */
export function getShareUrl(car: ModificationInfo, origin: KitOrigin): string {
  const { car_maker: maker, model_line: line } = car.parent;
  return `${getCarUrl(maker, line, car)}${origin}_kit/`;
}

/** What the kit costs once it is in the cart, where parts come in whole packs. */
export function getSubtotalText(offers: ServiceKitOffer[]): string {
  const { subTotal } = getTotals(offers.map(serviceKitOfferToCartOffer));
  const count = `${offers.length} item${offers.length > 1 ? 's' : ''}`;
  return `SUBTOTAL (${count}): ${formatMoney(subTotal, { paise: true, default: '0' })}`;
}
