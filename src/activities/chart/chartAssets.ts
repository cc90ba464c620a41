/**
 * Lists the assets that the chart can show, and maps readable intervals to the charting service's
 * codes. ChartActivity starts with the first asset and looks up later ones by tvSymbol, while
 * symbol is what it shows to people.
 */
export type ChartAsset = {
  symbol: string
  name: string
  /** The charting service's own name. */
  tvSymbol: string
  category: 'crypto' | 'stocks' | 'forex'
  currency: string
  defaultPrice: number
}

/**
 * The tuple type promises at least one entry, so chartAssets[0] has a value. Putting another entry
 * first changes the chart that opens. Keep each tvSymbol unique: the lookup stops at the first
 * match.
 */
export const chartAssets: readonly [ChartAsset, ...ChartAsset[]] = [
  { symbol: 'BTC/USDT', name: 'Bitcoin', tvSymbol: 'BINANCE:BTCUSDT', category: 'crypto', currency: '$', defaultPrice: 57120 },
  { symbol: 'ETH/USDT', name: 'Ethereum', tvSymbol: 'BINANCE:ETHUSDT', category: 'crypto', currency: '$', defaultPrice: 2450 },
  { symbol: 'SOL/USDT', name: 'Solana', tvSymbol: 'BINANCE:SOLUSDT', category: 'crypto', currency: '$', defaultPrice: 135 },
  { symbol: 'NVDA', name: 'NVIDIA Corp', tvSymbol: 'NASDAQ:NVDA', category: 'stocks', currency: '$', defaultPrice: 142 },
  { symbol: 'AAPL', name: 'Apple Inc', tvSymbol: 'NASDAQ:AAPL', category: 'stocks', currency: '$', defaultPrice: 236 },
  { symbol: 'TSLA', name: 'Tesla Inc', tvSymbol: 'NASDAQ:TSLA', category: 'stocks', currency: '$', defaultPrice: 348 },
  { symbol: 'GOLD', name: 'Gold / USD', tvSymbol: 'OANDA:XAUUSD', category: 'stocks', currency: '$', defaultPrice: 2915 },
  { symbol: 'EUR/USD', name: 'Euro / US Dollar', tvSymbol: 'FX:EURUSD', category: 'forex', currency: '€', defaultPrice: 1.05 },
]

/** As people read them -> as the charting service names them. */
export const chartIntervals = { '1m': '1', '5m': '5', '15m': '15', '1h': '60', '4h': '240', '1D': 'D' } as const
