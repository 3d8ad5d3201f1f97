/// <summary>Counts the mini mokus of a game and shows the score beside the table, and on the results with what the stars add.</summary>
public sealed class InGameSeasonalEventScoreController(IBetUpService betUpSelector) : IInGameSeasonalEventScoreController
{
    /// <summary>
    /// Starts as NullView so the scoring methods can call the view without a null check, even
    /// before a counter has registered.
    /// </summary>
    private IInGameSeasonalEventScoreView inGameSeasonalEventScoreView = new NullView();
    private HideNSeekScoring hideNSeekScoring = new(betUpSelector);

    public void RegisterView(IInGameSeasonalEventScoreView view)
    {
        // From here on score updates reach this view, until its ViewDestroyed event puts the
        // NullView back.
        inGameSeasonalEventScoreView = view;
        view.ViewDestroyed += HandleViewDestroyed;
    }

    public void HandleViewDestroyed()
    {
        // Unsubscribes while the field still holds the dying view; after the next line the
        // reference to it would be gone.
        inGameSeasonalEventScoreView.ViewDestroyed -= HandleViewDestroyed;
        inGameSeasonalEventScoreView = new NullView();
    }

    public void StartScoring(ISeasonalEventPointsConfig? pointsConfig, int miniMokuCardsInPlayfield, int miniMokuCardsToBeFound)
    {
        // A fresh HideNSeekScoring for each game keeps the count of the last game out of this one.
        hideNSeekScoring = new HideNSeekScoring(betUpSelector);
        hideNSeekScoring.StartScoring(miniMokuCardsInPlayfield, miniMokuCardsToBeFound, pointsConfig);
        // The view wakes with the counter.
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.ShowEventCounter();
        // Runs after ShowEventCounter, so a view that registers while waking gets the zero too.
        // Zero is never above the view's prior score of an earlier game, so it makes no pulse.
        inGameSeasonalEventScoreView.UpdateScore(0);
        inGameSeasonalEventScoreView.Show();
    }

    public void Hide()
    {
        inGameSeasonalEventScoreView.Hide();
        if (HudBottomController.Inst is { } bar && bar.Exists())
            bar.HideEventCounter();
    }

    public void ScoreMiniMokuCard()
    {
        hideNSeekScoring.ScoreMiniMokuCard();
        // During play the view gets CurrentScore, without the results' final sum.
        // UpdateResultsView switches it to FinalScore.
        inGameSeasonalEventScoreView.UpdateScore(CurrentScore());
    }

    public void ScoreMiniMokuFromGoldStar()
    {
        // Gold stars are scored on the results, so the refresh goes through UpdateResultsView and
        // shows the final score instead of the current one.
        hideNSeekScoring.ScoreMiniMokuFromGoldStar();
        UpdateResultsView();
    }

    public int CompletionStarPointsValue() => hideNSeekScoring.CompletionStarPoints;

    public int StreakStarPointsValue() => hideNSeekScoring.StreakStarPoints;

    public int SpeedStarPointsValue() => hideNSeekScoring.SpeedStarPoints;

    public int FinalScore(int starsToCome = 0) => hideNSeekScoring.FinalScore(starsToCome);

    public int CurrentScore() => hideNSeekScoring.CurrentScore();

    public void UpdateResultsView()
    {
        // FinalScore is called with its default of 0 stars to come, so the label shows what is
        // scored so far.
        inGameSeasonalEventScoreView.UpdateScore(FinalScore());
        // Without a bet-up, or with one that may not be shown, the multiplier is left untouched;
        // the view's Show has hidden it at the start.
        if (betUpSelector.GetBetUpV1() is { } betUp && betUp.CanShowBetup())
            inGameSeasonalEventScoreView.ShowBetup(betUp.GetCurMultiplier());
    }

    public void ShowScoringPFX() => inGameSeasonalEventScoreView.ShowPFX();

    public void HideScoringPFX() => inGameSeasonalEventScoreView.HidePFX();

    /// <summary>Stands in while there is no counter.</summary>
    private sealed class NullView : IInGameSeasonalEventScoreView
    {
        public event Action ViewDestroyed
        {
            // Empty accessors: NullView never raises the event, so there is no handler to keep.
            add { }
            remove { }
        }

        public void Show()
        {
        }

        public void Hide()
        {
        }

        public void UpdateScore(int score)
        {
        }

        public void ShowPFX()
        {
        }

        public void HidePFX()
        {
        }

        public void ShowBetup(int multiplier)
        {
        }
    }
}
