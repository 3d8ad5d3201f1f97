namespace Studio.Levels;

/// <summary>The purse of somebody who plays a few games, comes back some hours later, and has nothing but what the game gives.</summary>
internal sealed class PlayerLife(FreeCoinTimerCfg chest)
{
    private const long StartingCoins = 2500;
    private const int GamesInARow = 10;
    private const double MinutesPerGame = 2;
    private const double MinutesAway = 240;

    private long coins = StartingCoins;
    private double now;
    private double lastCollected = double.NegativeInfinity;

    public List<long> CoinsAfterLevel { get; } = [];

    public int Games { get; private set; }

    public int Waits { get; private set; }

    public double LongestWait { get; private set; }

    public void PlayUntilWon(LevelOutcomes level)
    {
        bool won;
        do
        {
            if (Games++ % GamesInARow == 0)
            {
                now += MinutesAway;
                Collect();
            }
            WaitFor(level.EntryCost);
            (won, var paid, _, _, _) = level.Draw();
            coins += paid - level.EntryCost;
            now += MinutesPerGame;
        }
        while (!won);
        CoinsAfterLevel.Add(coins);
    }

    private void WaitFor(int cost)
    {
        var begin = now;
        while (coins < cost)
        {
            now = Math.Max(now, lastCollected + chest.minDurationForCollect);
            Collect();
        }
        if (now > begin)
            Waits++;
        LongestWait = Math.Max(LongestWait, now - begin);
    }

    private void Collect()
    {
        coins += FreeCoinV2Manager.GetCoinsByMinutes((long)Math.Min(now - lastCollected, chest.maxDuration));
        lastCollected = now;
    }
}
