/*
 * Shows four examples side by side, each of which calls a platform module and prints what came
 * back. Each example keeps its own state, so nothing passes between them. A press or an event from
 * the module starts the work, a callback or a settled promise writes the outcome to state, and the
 * text or picture on the page follows from that state. The texts with a testID expose those
 * outcomes to a test as plain strings.
 */
import { Image } from 'expo-image';
import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { dayPicker } from '@/platform/dayPicker';
import { imageConversion } from '@/platform/imageConversion';
import { MapView, type MapRegion } from '@/platform/MapView';
import { mediaPicker, type MediaFile } from '@/platform/mediaPicker';
import { paytm, razorpay } from '@/platform/payments';
import { systemAlert } from '@/platform/systemAlert';
import { videoThumbnail } from '@/platform/videoThumbnail';
import { WebView, type WebPageState, type WebViewHandle } from '@/platform/WebView';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';
import { Example } from './Example';

const PUNE = { latitude: 18.5204, longitude: 73.8567 };
/**
 * The spread reuses the marker's coordinates as the centre, so the marker sits in the middle of
 * the map until the region changes.
 */
const START: MapRegion = { ...PUNE, latitudeDelta: 0.01, longitudeDelta: 0.01 };
const SITE = 'https://tarvel.example/pages';

/**
 * Razorpay counts the amount in the smallest unit of the currency, here paise: 145,000 paise are
 * 1450.00 rupees, the same sum that the Paytm transaction below gives.
 */
const RAZORPAY_OPTIONS = {
  key: 'development',
  name: 'Tarvel',
  description: '#TAR-000123',
  image: '',
  currency: 'INR',
  amount: 145_000,
  order_id: 'order_1',
  prefill: {},
  notes: {},
  theme: { color: '#00bdf8' },
};
/**
 * Paytm takes the amount as a string in rupees with two decimals, so it must not be copied from
 * the Razorpay options without dividing by 100.
 */
const PAYTM_TRANSACTION = {
  orderId: 'order_2',
  mid: 'merchant',
  txnToken: 'token',
  amount: '1450.00',
  callbackUrl: '',
  isStaging: true,
};

const Box = ({ children }: { children: ReactNode }) => (
  <View style={{ height: 300 }}>{children}</View>
);

/**
 * The region is controlled: the map reports where it came to rest, and that value goes back in as
 * its prop. START is kept unchanged, so the PUNE button can restore it after a drag.
 */
function MapExample() {
  const [region, setRegion] = useState(START);
  const [type, setType] = useState<'standard' | 'satellite'>('standard');
  const [event, setEvent] = useState('');
  return (
    <Example title="MapView">
      <Box>
        <MapView
          region={region}
          type={type}
          marker={{ at: PUNE, icon: <Icons name="marker" width={60} height={60} /> }}
          onPress={() => setEvent('pressed')}
          onRegionChangeEnd={(next, { isGesture }) => {
            // The last event is kept as a word, so the text tells a drag by hand from a move made
            // by code, such as the one after PUNE is pressed. Before the first event the word is
            // empty and just the coordinates show.
            setEvent(isGesture ? 'dragged' : 'moved');
            setRegion(next);
          }}
        />
      </Box>
      <Text testID="map">{`${event} ${region.latitude.toFixed(4)}, ${region.longitude.toFixed(4)}`}</Text>
      <ButtonOutlined title="PUNE" onPress={() => setRegion(START)} />
      <ButtonOutlined title="SATELLITE" onPress={() => setType('satellite')} />
    </Example>
  );
}

function WebExample() {
  const view = useRef<WebViewHandle>(null);
  // Null until the first page has arrived. Until then the address is blank and there is no BACK
  // button, because both read the state through optional chaining.
  const [state, setState] = useState<WebPageState | null>(null);
  const [refused, setRefused] = useState('');
  return (
    <Example title="WebView, which refuses every part">
      <Box>
        <WebView
          ref={view}
          url={`${SITE}/static/links/`}
          allows={(url) => {
            // The answer decides whether the web view may follow an address. One with
            // /catalog/part- in it is stored for the refused text and gets false, while the
            // starting address under /static/links/ gets true. Refusing doesn't touch the page
            // state, so the two texts can differ.
            const isPart = url.includes('/catalog/part-');
            if (isPart) setRefused(url);
            return !isPart;
          }}
          onArrival={setState}
        />
      </Box>
      <Text testID="address">{state?.url}</Text>
      <Text testID="refused">{refused}</Text>
      {state?.canGoBack && <ButtonOutlined title="BACK" onPress={() => view.current?.goBack()} />}
      <ButtonOutlined
        title="RUN A SCRIPT"
        onPress={() => view.current?.runScript(`location = '${SITE}/static/script/'`)}
      />
    </Example>
  );
}

function DialogExamples() {
  const [answer, setAnswer] = useState('');
  // Both outcomes are handled in one then call, so a rejected dialog becomes text as well and
  // leaves no unhandled rejection. A value is shown as JSON, which puts a string in quotes and
  // prints null as null, while an error is shown by its own string form without quotes.
  const show = (question: Promise<unknown>) =>
    question.then(
      (value) => setAnswer(JSON.stringify(value)),
      (error) => setAnswer(String(error)),
    );
  return (
    <Example title="dialogs of the system and of other apps">
      <Text testID="answer">{answer}</Text>
      <ButtonOutlined title="RAZORPAY" onPress={() => show(razorpay.open(RAZORPAY_OPTIONS))} />
      <ButtonOutlined
        title="PAYTM"
        onPress={() => show(paytm.startTransaction(PAYTM_TRANSACTION))}
      />
      <ButtonOutlined title="DAY" onPress={() => show(dayPicker.pick({ latest: '2026-03-05' }))} />
      <ButtonOutlined
        title="QUESTION"
        onPress={() =>
          show(
            systemAlert.ask(
              'Location Disabled',
              'Please, enable Location Service in Settings and try again.',
              ['CANCEL', 'OPEN SETTINGS'],
            ),
          )
        }
      />
    </Example>
  );
}

function MediaExample() {
  const [files, setFiles] = useState<MediaFile[]>([]);
  // The updater form reads the newest list. Files are added after awaits, and a list captured at
  // the press could have gone stale and drop a file added meanwhile.
  const add = (file: MediaFile) => setFiles((before) => [...before, file]);
  const convert = async () => {
    const photo = await mediaPicker.pickPhoto();
    // A picker that gives no photo ends here and leaves the list as it was. The converted file is
    // added whole, so its name, type and size are those of the conversion's result.
    if (photo) add(await imageConversion.toWebp(photo.path));
  };
  const draw = async () => {
    const video = await mediaPicker.pickVideo('Processing file');
    // Just the path is replaced. The picture shown is the thumbnail, while the name, type, size
    // and dimensions beside it still describe the video.
    if (video) add({ ...video, path: await videoThumbnail.make(video.path) });
  };
  return (
    <Example title="a photo as WEBP, and a video’s first picture">
      {files.map(({ path, filename, mime, size, width, height }) => (
        <View key={path}>
          <Image source={path} style={{ width: 120, height: 90 }} />
          <Text>{`${filename} ${mime} ${width} × ${height}, ${size} bytes`}</Text>
        </View>
      ))}
      <ButtonOutlined title="PHOTO" onPress={convert} />
      <ButtonOutlined title="VIDEO" onPress={draw} />
    </Example>
  );
}

/** The browser's stand-ins for what a phone provides: maps, web views, dialogs, and photos and videos. */
export function OutsidePage() {
  return (
    <>
      <MapExample />
      <WebExample />
      <DialogExamples />
      <MediaExample />
    </>
  );
}
