public interface IInGameSeasonalEventScoreView
{
    event Action ViewDestroyed;

    void Show();

    void Hide();

    void UpdateScore(int score);

    void ShowPFX();

    void HidePFX();

    void ShowBetup(int multiplier);
}

/// <summary>The score of a seasonal event's game, in play and on the results.</summary>
public interface IInGameSeasonalEventScoreController
{
    void RegisterView(IInGameSeasonalEventScoreView view);

    void HandleViewDestroyed();

    void Hide();

    void StartScoring(ISeasonalEventPointsConfig? pointsConfig, int miniMokuCardsInPlayfield, int miniMokuCardsToBeFound);

    void ScoreMiniMokuCard();

    void ScoreMiniMokuFromGoldStar();

    int CompletionStarPointsValue();

    int StreakStarPointsValue();

    int SpeedStarPointsValue();

    /// <param name="starsToCome">Points of gold stars that are still to land.</param>
    int FinalScore(int starsToCome = 0);

    int CurrentScore();

    void UpdateResultsView();

    void ShowScoringPFX();

    void HideScoringPFX();
}
