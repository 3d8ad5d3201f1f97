/// <summary>The score of one game in which mini mokus hide below the cards.</summary>
public sealed class HideNSeekScoring(IBetUpService betupSelector)
{
    private int miniMokusFound;
    private int pointsForGoldStars;
    private int pointsForMissingCards;
    private ISeasonalEventPointsConfig? pointsConfig;

    /// <summary>
    /// Without a config the stars are worth 0, but a card still counts 1.
    /// </summary>
    public int CompletionStarPoints => pointsConfig?.CompletionStarPoints ?? 0;

    public int StreakStarPoints => pointsConfig?.StreakStarPoints ?? 0;

    public int SpeedStarPoints => pointsConfig?.TimeStarPoints ?? 0;

    private int PointsPerCard => pointsConfig?.PointsPerCard ?? 1;

    /// <summary>Nobody loses points because the level had too few places to hide.</summary>
    public void StartScoring(int miniMokuCardsInPlayfield, int miniMokuCardsToBeFound, ISeasonalEventPointsConfig? config)
    {
        (miniMokusFound, pointsForGoldStars, pointsConfig) = (0, 0, config);
        // Needs pointsConfig to be set already, as PointsPerCard reads it. With 10 to find, 7 on
        // the field and 5 points each, it gives 15; a surplus gives 0.
        pointsForMissingCards = Math.Max(miniMokuCardsToBeFound - miniMokuCardsInPlayfield, 0) * PointsPerCard;
        if (pointsForMissingCards > 0)
            HOKU.Error("HideNSeek.  Player given extra points because play field was missing mini moku cards", HOKU.Topic.SEASONAL_EVENT,
                pointsForMissingCards.ToString());
    }

    public void ScoreMiniMokuCard() => miniMokusFound++;

    /// <summary>
    /// Adds a single point, whatever PointsPerCard is.
    /// </summary>
    public void ScoreMiniMokuFromGoldStar() => pointsForGoldStars++;

    public int CurrentScore() => miniMokusFound * PointsPerCard;

    /// <summary>
    /// The multiplier covers the whole sum and is 1 without a bet-up. With multiplier 2, 4 found at
    /// 5 points, 15 for missing cards, 1 from a gold star and 3 to come: 2 × 39 = 78.
    /// </summary>
    public int FinalScore(int starsToCome = 0) =>
        (betupSelector.GetBetUpV1()?.GetCurMultiplier() ?? 1) * (CurrentScore() + pointsForMissingCards + pointsForGoldStars + starsToCome);
}
