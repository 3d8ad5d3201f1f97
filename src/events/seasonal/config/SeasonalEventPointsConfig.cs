public interface ISeasonalEventPointsConfig
{
    int PointsPerCard { get; }

    int CardsPerLevel { get; }

    int CompletionStarPoints { get; }

    int StreakStarPoints { get; }

    int TimeStarPoints { get; }

    int CardCountdownSeconds { get; }
}

/// <summary>What a level pays, and how many mini mokus hide in it.</summary>
[Serializable]
public class SeasonalEventPointsConfig : ISeasonalEventPointsConfig
{
    public string id = "";
    public int pointsPerCard = 1;
    public int numCards;
    public int completionPoints;
    public int streakPoints;
    public int timePoints;
    public int cardCountdownSeconds;

    public int PointsPerCard => pointsPerCard;

    public int CardsPerLevel => numCards;

    public int CompletionStarPoints => completionPoints;

    public int StreakStarPoints => streakPoints;

    public int TimeStarPoints => timePoints;

    public int CardCountdownSeconds => cardCountdownSeconds;

    public SeasonalEventPointsConfig Clone() => (SeasonalEventPointsConfig)MemberwiseClone();
}
