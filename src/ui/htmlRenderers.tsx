import { View } from 'react-native';
import {
  defaultHTMLElementModels,
  HTMLContentModel,
  useContentWidth,
  useNormalizedUrl,
  type CustomBlockRenderer,
  type TNode,
} from 'react-native-render-html';
import { lazyComponent } from './lazyComponent';
import { ScrollView } from './ScrollView';

const WebView = lazyComponent(async () => (await import('@/platform/WebView')).WebView);

const MIN_CELL_WIDTH = 90;
const FRAME_RATIO = 16 / 9;

const getColumnSpan = ({ attributes }: TNode) => Number(attributes.colspan) || 1;

function countColumns(node: TNode): number {
  if (node.tagName !== 'tr') return Math.max(0, ...node.children.map(countColumns));
  return node.children.reduce((sum, cell) => sum + getColumnSpan(cell), 0);
}

/** A table that is too wide for the screen scrolls horizontally. */
const Table: CustomBlockRenderer = ({ TDefaultRenderer, ...props }) => {
  const availableWidth = useContentWidth();
  const width = countColumns(props.tnode) * MIN_CELL_WIDTH;
  const table = <TDefaultRenderer {...props} />;
  return width > availableWidth ? (
    <ScrollView horizontal>
      <View style={{ width }}>{table}</View>
    </ScrollView>
  ) : (
    table
  );
};

const Cell: CustomBlockRenderer = ({ TDefaultRenderer, style, ...props }) => (
  <TDefaultRenderer {...props} style={[style, { flex: getColumnSpan(props.tnode) }]} />
);

/** Renders an iframe as a `WebView`, if its URL is one of http or https. */
const Frame: CustomBlockRenderer = ({ tnode: { attributes } }) => {
  const width = useContentWidth();
  const url = useNormalizedUrl(attributes.src ?? '');
  const isPage = Boolean(attributes.src) && /^https?:/i.test(url);
  const aspectRatio = Number(attributes.width) / Number(attributes.height) || FRAME_RATIO;
  return (
    isPage && (
      <View style={{ width, aspectRatio }}>
        <WebView url={url} />
      </View>
    )
  );
};

export const htmlRenderers = { table: Table, td: Cell, th: Cell };

export const frameRenderers = { ...htmlRenderers, iframe: Frame };

export const frameModels = {
  iframe: defaultHTMLElementModels.iframe.extend({ contentModel: HTMLContentModel.block }),
};
