namespace Studio.Levels;

/// <summary>The purse of somebody who plays a few games, comes back some hours later, and has nothing but what the game gives.</summary>
internal sealed class PlayerLife(FreeCoinTimerCfg chest)
{
    private const long StartingCoins = 2500;
    private const int GamesInARow = 10;
    private const double MinutesPerGame = 2;
    private const double MinutesAway = 240;
    private const double MinutesPerDay = 1440;
    private const int EntriesInRefill = 3;

    private long coins = StartingCoins;
    private double now;
    private double lastCollected = double.NegativeInfinity;
    private int lastRefill = -1;

    public List<long> CoinsAfterLevel { get; } = [];

    public int Games { get; private set; }

    public int Gifts { get; private set; }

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
            AcceptHelp(level.EntryCost);
            (won, var paid, _, _, _) = level.Draw();
            coins += paid - level.EntryCost;
            now += MinutesPerGame;
        }
        while (!won);
        CoinsAfterLevel.Add(coins);
    }

    /// <summary>Who can't pay gets the coins for three levels, once a day, and after that for one at a time.</summary>
    private void AcceptHelp(int cost)
    {
        if (coins >= cost)
            return;
        Gifts++;
        var today = (int)(now / MinutesPerDay);
        coins += cost * (today == lastRefill ? 1 : EntriesInRefill);
        lastRefill = today;
    }

    private void Collect()
    {
        coins += FreeCoinV2Manager.GetCoinsByMinutes((long)Math.Min(now - lastCollected, chest.maxDuration));
        lastCollected = now;
    }
}
