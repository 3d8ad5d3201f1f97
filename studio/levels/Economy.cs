namespace Studio.Levels;

/// <summary>Plays all levels, and has simulated players live with them and with all that the game gives besides.</summary>
internal sealed class Economy
{
    private readonly LevelOutcomes[,] outcomes;
    private readonly PlayerLife[][] lives;

    /// <param name="players">Of all kinds together.</param>
    /// <param name="games">How often each kind plays a level, for its players to draw from.</param>
    public Economy(Workplace place, PlayfieldData[] levels, int players, int games, int days)
    {
        (Levels, Days) = (levels, days);
        var kinds = Enum.GetValues<PlayerKind>();
        outcomes = new LevelOutcomes[kinds.Length, levels.Length];
        Crew.ForEach(Enumerable.Range(0, levels.Length), i =>
        {
            Chance.Seed(i);
            foreach (var kind in kinds)
                outcomes[(int)kind, i] = new LevelOutcomes(levels[i], kind, games);
        });
        new GameObject("Gift Boxes").AddComponent<GiftBoxRewardData>();
        var gifts = new Gifts(place, days);
        FullPerks = gifts.Company.FullPerks;
        lives =
        [
            .. kinds.Select(kind => Enumerable.Range(0, players / kinds.Length).Select(number =>
            {
                Chance.Seed(number);
                return new PlayerLife(kind, gifts, level => Outcomes(kind, IndexOf(level)), levels.Length).Live(days);
            }).ToArray()),
        ];
    }

    public PlayfieldData[] Levels { get; }

    public int Days { get; }

    /// <summary>How many perks a usual club fills in a week.</summary>
    public int FullPerks { get; }

    public LevelOutcomes Outcomes(PlayerKind kind, int level) => outcomes[(int)kind, level];

    /// <summary>How much more often a careful player wins than a careless one.</summary>
    public float Skill(int level) => Outcomes(PlayerKind.Careful, level).WinRate - Outcomes(PlayerKind.Careless, level).WinRate;

    /// <summary>What a game pays on average, as a part of its cost.</summary>
    public float Margin(PlayerKind kind) => Enumerable.Range(0, Levels.Length).Average(i => outcomes[(int)kind, i].Margin);

    /// <summary>The purse on an evening, in entries of the next level, that so great a part of the players has at most.</summary>
    public float Entries(PlayerKind kind, int day, float part)
    {
        var entries = lives[(int)kind].Select(life => life.Evenings[day].Entries).Order().ToArray();
        return entries[(int)(part * (entries.Length - 1))];
    }

    /// <summary>The part of the games for which a player had too few coins, until he got them as a gift.</summary>
    public double Refills(PlayerKind kind) => lives[(int)kind].Sum(static life => life.Refills) / (double)lives[(int)kind].Sum(static life => life.Games);

    public double ADay(PlayerKind kind, Func<PlayerLife, long> coins) => lives[(int)kind].Average(coins) / Days;

    public double ChestsPerDay(PlayerKind kind) => lives[(int)kind].Average(static life => life.Chests) / Days;

    public double LevelAtEnd(PlayerKind kind) => lives[(int)kind].Average(static life => life.Evenings[^1].Level);

    /// <summary>Behind the last level come those of the way there, in any order.</summary>
    private int IndexOf(int level)
    {
        var way = LorvaneGlobals.Inst!.EndOfWorldCfg!.trackConfigs[0];
        return level <= Levels.Length ? level - 1 : way.minLevel - 1 + (level * 37) % (way.maxLevel - way.minLevel + 1);
    }
}
