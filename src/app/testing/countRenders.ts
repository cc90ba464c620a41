/**
 * Counts by name which components React renders: those whose function ran, not those that it passed by. React reports to
 * the developer tools' hook, which must stand before `react-dom` loads: import this file with `vi.hoisted`.
 */
type Fiber = { type: unknown; flags: number; alternate: Fiber | null; child: Fiber | null; sibling: Fiber | null }

const performedWork = 1
const counts = new Map<string, number>()

function visit(fiber: Fiber, earlier: Fiber | null): void {
  if (typeof fiber.type === 'function' && fiber.flags & performedWork) {
    counts.set(fiber.type.name, (counts.get(fiber.type.name) ?? 0) + 1)
  }
  if (fiber.child === earlier?.child) return // React has touched nothing below
  for (let child = fiber.child; child; child = child.sibling) visit(child, child.alternate)
}

Object.assign(globalThis, {
  __REACT_DEVTOOLS_GLOBAL_HOOK__: {
    supportsFiber: true,
    renderers: new Map(),
    inject: () => 1,
    onCommitFiberUnmount: () => {},
    onCommitFiberRoot: (_renderer: number, { current }: { current: Fiber }) => visit(current, current.alternate),
  },
})

/** What was rendered while the action ran: component -> times. */
export async function rendersDuring(action: () => unknown): Promise<Record<string, number>> {
  counts.clear()
  await action()
  return Object.fromEntries(counts)
}
