/** Why the service refused what the dialog asked for. */
export function FormProblem({ text }: { text?: string }) {
  return text ? (
    <p role="alert" className="mt-3 rounded-lg bg-danger-tint px-3 py-2 text-sm text-danger-text">
      {text}
    </p>
  ) : null
}
