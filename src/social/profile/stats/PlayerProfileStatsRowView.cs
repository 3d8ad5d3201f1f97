using System.Globalization;

/// <summary>What a player has reached in one kind of club event: last time, in all, and at best.</summary>
public class PlayerProfileStatsRowView : Component
{
    public Label? mostRecentyScore;
    public Label? lifeTimeScore;
    public Label? singleEventHighScore;
    public string NA = "N/A";

    public void SetAll(string text)
    {
        foreach (var number in new[] { mostRecentyScore, lifeTimeScore, singleEventHighScore })
            number?.Text = text;
    }

    public void SetMostRecentyScore(long? stat) => mostRecentyScore?.Text = StatsToString(stat);

    public void SetLifeTimeScore(long? stat) => lifeTimeScore?.Text = StatsToString(stat);

    public void SetSingleEventHighScore(long? stat) => singleEventHighScore?.Text = StatsToString(stat);

    private string StatsToString(long? stats) => stats?.ToString(CultureInfo.InvariantCulture) ?? NA;
}
