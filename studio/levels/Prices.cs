namespace Studio.Levels;

/// <summary>What a level costs and the time for its speed star, from its number and size.</summary>
internal static class Prices
{
    private const int LevelsPerIsland = 15;
    private const int FirstCost = 1000;
    private const int MoreForEachIsland = 200;
    private const float SecondsPerCard = 2;

    public static void Set(PlayfieldData level)
    {
        var island = (level.LevelNum - 1) / LevelsPerIsland;
        level.entryCost = Math.Min(FirstCost + MoreForEachIsland * island, PlayfieldData.DefaultDefaultEntryCost);
        level.timeStarRequirement = (int)MathF.Round((level.cardData.Length + level.stockCardCount) * SecondsPerCard / 5) * 5;
    }
}
