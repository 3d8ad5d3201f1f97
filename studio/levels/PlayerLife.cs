namespace Studio.Levels;

/// <summary>The days of somebody who never pays with money: visits, games, all that the game gives, and what coins go for.</summary>
internal sealed class PlayerLife(PlayerKind kind, Gifts gifts, Func<int, LevelOutcomes> levelAt, int lastLevel)
{
    private const long StartingCoins = 2500;
    private const int FewestGames = 6;
    private const int MostGames = 14;
    private const int VisitsADay = 2;
    private const double MinutesPerGame = 2.2;
    private const double MinutesAway = 480;
    private const int EntriesInRefill = 3;
    private const float WishPerEntry = 0.01f;
    private const float MostWish = 0.9f;
    private const int EntriesToWish = 15;
    private const int BoosterPrice = 2500;
    private const float BoosterWish = 0.4f;
    private const int EntriesForWish = 2;
    private const int EntriesOfTheRich = 30;

    /// <summary>Measured: the part of the lost games that a larger stock, a wild card and a booster turn.</summary>
    private const float SavedByMore = 0.62f, SavedByWild = 0.5f, SavedByBooster = 0.2f;

    /// <summary>How often somebody wants to save a game that was nearly won, even with an empty purse, and the entries that always stay in it.</summary>
    private static readonly (float Wish, int Reserve)[] Manners = [(0.5f, 6), (0.5f, 4), (0.6f, 2)];

    private static readonly float[] StarsPerLevel = [2.6f, 2.2f, 1.7f];

    private readonly Pockets pockets = new() { [RewardType.COIN] = StartingCoins };
    private double now;
    private double lastCollected = double.NegativeInfinity;
    private int day;
    private int lastRefill = -1;
    private int level = 1;
    private int losses;
    private float stars;

    public List<(long Coins, float Entries, int Level)> Evenings { get; } = [];

    public int Games { get; private set; }

    /// <summary>Games for which there were too few coins, until they came as a gift.</summary>
    public int Refills { get; private set; }

    public int Chests => pockets.Chests;

    /// <summary>Coins that came from games and went for their entries, for more cards and for all else. What is missing to the purse was given.</summary>
    public long Won { get; private set; }

    public long Entered { get; private set; }

    public long Saved { get; private set; }

    public long Wished { get; private set; }

    private LevelOutcomes Next => levelAt(level);

    /// <summary>Behind the last level all cost the same.</summary>
    private int Cost => level > lastLevel ? PlayfieldData.DefaultDefaultEntryCost : Next.EntryCost;

    public PlayerLife Live(int days)
    {
        gifts.OfLevel(level, lastLevel, pockets);
        for (day = 0; day < days; day++)
        {
            gifts.OfDay(day, level, kind, pockets);
            for (var visit = 0; visit < VisitsADay; visit++, now += MinutesAway)
            {
                Collect();
                for (var games = Chance.Range(FewestGames, MostGames + 1) / VisitsADay; games > 0; games--, now += MinutesPerGame)
                    Play();
                Collect();
            }
            Wish();
            now = (day + 1) * TimeSpan.FromDays(1).TotalMinutes;
            Evenings.Add((pockets.Coins, (float)pockets.Coins / Cost, level));
        }
        return this;
    }

    private void Play()
    {
        Games++;
        if (!pockets.TryUse(RewardType.ENTRY_TICKET))
        {
            AcceptHelp(Cost);
            pockets[RewardType.COIN] -= Cost;
            Entered += Cost;
        }
        var hasBooster = losses > 0 && (pockets.TryUse(RewardType.BOOSTER) || losses > 1 && TryBuyBooster());
        var game = Next.Draw();
        var isWon = game.Won || hasBooster && Chance.Value < SavedByBooster || game.IsClose && TryGoOn();
        var paid = (long)(isWon && !game.Won ? Next.PaidForWin : game.Coins) * Cost / Next.EntryCost;
        if (isWon)
            paid += gifts.Company.OfWin(Cost, day, level);
        pockets[RewardType.COIN] += paid;
        Won += paid;
        losses = isWon ? 0 : losses + 1;
        if (!isWon)
            return;
        stars = Gifts.OfStars(stars + StarsPerLevel[(int)kind], day, level, pockets);
        gifts.OfLevel(++level, lastLevel, pockets);
    }

    /// <summary>Against a level that was lost twice.</summary>
    private bool TryBuyBooster()
    {
        if (pockets.Coins < BoosterPrice + Manners[(int)kind].Reserve * Cost || Chance.Value > BoosterWish)
            return false;
        pockets[RewardType.COIN] -= BoosterPrice;
        Saved += BoosterPrice;
        return true;
    }

    /// <summary>First with what is there, then with five cards more and more for coins.</summary>
    private bool TryGoOn()
    {
        var prices = LorvaneGlobals.Inst!.playfieldDataDB!;
        var perk = gifts.Company.With(BenefitType.MULT_MORE_CARDS_COST, day, level);
        for (var price = prices.maxMoreCardsBaseMulti * perk; Chance.Value < Math.Min(Manners[(int)kind].Wish + WishPerEntry * pockets.Coins / Cost, MostWish);)
        {
            if (pockets.TryUse(RewardType.WILD))
            {
                if (Chance.Value < SavedByWild)
                    return true;
                continue;
            }
            if (!pockets.TryUse(RewardType.MORE_CARDS))
            {
                if (pockets.Coins < (price + Manners[(int)kind].Reserve) * Cost)
                    return false;
                pockets[RewardType.COIN] -= (long)(price * Cost);
                Saved += (long)(price * Cost);
                price += prices.maxMoreCardsAddMulti * perk;
            }
            if (Chance.Value < SavedByMore)
                return true;
        }
        return false;
    }

    /// <summary>Stakes, hearts, medallions, a club of one's own: what one saves for. Whoever is rich stakes more.</summary>
    private void Wish()
    {
        if (pockets.Coins < EntriesToWish * Cost || Chance.Value > Manners[(int)kind].Wish)
            return;
        var price = (1 + pockets.Coins / (EntriesOfTheRich * Cost)) * EntriesForWish * Cost;
        pockets[RewardType.COIN] -= price;
        Wished += price;
    }

    /// <summary>Who can't pay gets the coins for three levels, once a day, and after that for one at a time.</summary>
    private void AcceptHelp(int cost)
    {
        if (pockets.Coins >= cost)
            return;
        Refills++;
        pockets[RewardType.COIN] += cost * (day == lastRefill ? 1 : EntriesInRefill);
        lastRefill = day;
    }

    private void Collect()
    {
        var chest = FreeCoinTimerCfg.Inst!;
        if (now - lastCollected < chest.minDurationForCollect)
            return;
        pockets[RewardType.COIN] += FreeCoinV2Manager.GetCoinsByMinutes((long)Math.Min(now - lastCollected, chest.maxDuration));
        lastCollected = now;
    }
}
