/** The text of an artifact with its line numbers, which a selection leaves out. */
export function ArtifactCode({ content }: { content: string }) {
  const numbers = content.split('\n').map((_, index) => index + 1)
  return (
    <div className="flex min-h-full w-max min-w-full py-3 font-mono text-[0.8125rem]/5">
      <pre
        aria-hidden
        className="sticky left-0 shrink-0 border-r border-line bg-background pr-3 pl-4 text-right text-quiet tabular-nums select-none"
      >
        {numbers.join('\n')}
      </pre>
      <pre className="px-4 text-soft select-text">{content}</pre>
    </div>
  )
}
