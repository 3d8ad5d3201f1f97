namespace Studio.Levels;

/// <summary>Has simulated players live through all levels without ever buying anything, and keeps what became of their coins.</summary>
internal sealed class Economy
{
    private readonly LevelOutcomes[,] outcomes;
    private readonly PlayerLife[][] lives;

    /// <param name="players">Of all kinds together.</param>
    /// <param name="games">How often each kind plays a level, for its players to draw from.</param>
    public Economy(PlayfieldData[] levels, FreeCoinTimerCfg chest, int players, int games)
    {
        Levels = levels;
        var kinds = Enum.GetValues<PlayerKind>();
        outcomes = new LevelOutcomes[kinds.Length, levels.Length];
        Crew.ForEach(Enumerable.Range(0, levels.Length), i =>
        {
            Chance.Seed(i);
            foreach (var kind in kinds)
                outcomes[(int)kind, i] = new LevelOutcomes(levels[i], kind, games);
        });
        lives =
        [
            .. kinds.Select(kind => Enumerable.Range(0, players / kinds.Length).Select(number =>
            {
                Chance.Seed(number);
                var life = new PlayerLife(chest);
                for (var i = 0; i < levels.Length; i++)
                    life.PlayUntilWon(outcomes[(int)kind, i]);
                return life;
            }).ToArray()),
        ];
    }

    public PlayfieldData[] Levels { get; }

    public LevelOutcomes Outcomes(PlayerKind kind, int level) => outcomes[(int)kind, level];

    /// <summary>How much more often a careful player wins than a careless one.</summary>
    public float Skill(int level) => Outcomes(PlayerKind.Careful, level).WinRate - Outcomes(PlayerKind.Careless, level).WinRate;

    /// <summary>What a game pays on average, as a part of its cost.</summary>
    public float Margin(PlayerKind kind) => Enumerable.Range(0, Levels.Length).Average(i => outcomes[(int)kind, i].Margin);

    /// <summary>The coins after a level that so great a part of the players has at most.</summary>
    public long Coins(PlayerKind kind, int level, float part)
    {
        var coins = lives[(int)kind].Select(life => life.CoinsAfterLevel[level]).Order().ToArray();
        return coins[(int)(part * (coins.Length - 1))];
    }

    /// <summary>The part of the games for which a player had too few coins, until he got them as a gift.</summary>
    public double Gifts(PlayerKind kind) => lives[(int)kind].Sum(static life => life.Gifts) / (double)lives[(int)kind].Sum(static life => life.Games);

    public double GamesPerLevel(PlayerKind kind) => lives[(int)kind].Average(static life => life.Games) / Levels.Length;
}
