type FigureTableProps = { caption: string; head: string[]; rows: (string | number)[][] }

/** What a chart says, for screen readers. The first cell of a row names it. Firefox hides no caption with its table, so a box hides both. */
export function FigureTable({ caption, head, rows }: FigureTableProps) {
  return (
    <div className="sr-only">
      <table>
        <caption>{caption}</caption>
        <thead>
          <tr>
            {head.map((title) => (
              <th key={title} scope="col">
                {title}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.map(([name, ...figures]) => (
            <tr key={name}>
              <th scope="row">{name}</th>
              {figures.map((figure, index) => (
                <td key={head[index + 1]}>{figure}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  )
}
