import { type Bridge, type Callback, nativeModule } from './native';

type Props = {
  text?: string;
  placeholder?: string;
  accessibilityLabel?: string;
  accessibilityRole?: string;
  focusable?: boolean;
  onLayout?: boolean;
  zIndex?: number;
  overflow?: string;
  collapsable?: boolean;
};
/** A native view, as React Native's renderer has asked for it. */
export type View = { name: string; props: Props; children: View[]; handle: unknown };

export const WINDOW = { x: 0, y: 0, width: 360, height: 640, scale: 2, fontScale: 1 };

/** Keeps the tree of views that Android would draw. Nothing is laid out: every view is as large as the window. */
export function nativeViews({ call, later }: Bridge) {
  let roots: View[] = [];
  let changedAt = 0;
  let sendEvent: Callback;
  let heard: View | undefined;
  const copy = (view: View, children: View[], props?: Props) => ({
    ...view,
    children,
    props: { ...view.props, ...props },
  });

  const uiManager = nativeModule({
    registerEventHandler(handler: Callback) {
      sendEvent = handler;
    },
    createNode(_tag: number, name: string, _root: number, props: Props | null, handle: unknown): View {
      if (props?.onLayout) later(sendEvent, 0, handle, 'topLayout', { layout: WINDOW });
      return { name, props: props ?? {}, children: [], handle };
    },
    cloneNodeWithNewChildren: (view: View) => copy(view, []),
    cloneNodeWithNewProps: (view: View, props: Props) => copy(view, [...view.children], props),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => copy(view, [], props),
    appendChild: (view: View, child: View) => view.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set: View[], child: View) => set.push(child),
    sendAccessibilityEvent(view: View, type: string) {
      if (type === 'focus') heard = view;
    },
    completeRoot(_root: number, set: View[]) {
      roots = set;
      changedAt = Date.now();
    },
  });
  return {
    uiManager,
    all: () => flatten(roots),
    changedAt: () => changedAt,
    isDrawn: ({ handle }: View) => flatten(roots).some((view) => view.handle === handle),
    /** The role and name of what the app has taken TalkBack to. */
    heard: () => heard && `${heard.props.accessibilityRole} ${heard.props.accessibilityLabel ?? textOf(heard)}`,
    tap: (view: View) => call(sendEvent, view.handle, 'topClick', {}),
    type: (view: View, text: string) => call(sendEvent, view.handle, 'topChange', { text, eventCount: 1 }),
    /** Pulls down the list that lies on top. */
    pullDown() {
      const list = flatten(roots).findLast(({ name }) => name === 'AndroidSwipeRefreshLayout');
      if (!list) throw new Error('There is no list to pull down.');
      call(sendEvent, list.handle, 'topRefresh', {});
    },
    /** The phone's Back button, pressed while this modal is open. */
    dismiss: (modal: View) => call(sendEvent, modal.handle, 'topRequestClose', {}),
  };
}

const flatten = (views: View[]): View[] => views.flatMap((view) => [view, ...flatten(view.children)]);

/** All the words in a view. An empty field shows its placeholder. */
export const textOf = (view: View) =>
  flatten([view])
    .map(({ props }) => props.text || props.placeholder || '')
    .join('')
    .replace(/\p{Private_Use}/gu, ''); // icons are letters of their font

/** In a browser every View keeps its children above its colour. On Android one below 0 sinks behind, out of reach. */
export const buriesChild = ({ props, children }: View) =>
  children.some((child) => (child.props.zIndex ?? 0) < 0) &&
  !(props.zIndex != null || props.overflow === 'hidden' || props.collapsable === false);
