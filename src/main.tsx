import { useState } from 'react'
import { createRoot } from 'react-dom/client'

function App() {
  const [a, setA] = useState(0)
  return (
    <button className="p-2 text-sm" onClick={() => setA(a + 1)}>
      {a}
    </button>
  )
}
createRoot(document.getElementById('root')!).render(<App />)
