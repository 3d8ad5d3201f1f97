public interface IDadideZevuzInGameScoreHudController
{
    void RegisterView(IDadideZevuzInGameScoreHudView view);

    void UnRegisterView();

    int GetFinalScore();

    void InitializeStreakScore();

    void UpdateScore(Card? c, bool fromVolcano);

    /// <summary>The template of the text that names a streak.</summary>
    RisingTextFX? GetRisingStreakPrefab();
}

/// <summary>Every card is worth one point more than the one before; the first is worth nothing.</summary>
public sealed class DadideZevuzInGameScoreHudController(ILorvaneApp app, IUndoAction undoAction) : IDadideZevuzInGameScoreHudController
{
    private IDadideZevuzInGameScoreHudView? _view;
    private int cardClearCount = 1;
    private int currRunningScore;

    public void RegisterView(IDadideZevuzInGameScoreHudView view)
    {
        UnRegisterView();
        _view = view;
        app.playfieldCardClicked += OnCardClicked;
        app.onCardClearFromVolcano += OnCardBurnt;
        undoAction.onUndoFlicked += OnUndone;
        InitializeStreakScore();
    }

    public void UnRegisterView()
    {
        if (_view == null)
            return;
        _view = null;
        app.playfieldCardClicked -= OnCardClicked;
        app.onCardClearFromVolcano -= OnCardBurnt;
        undoAction.onUndoFlicked -= OnUndone;
    }

    public int GetFinalScore() => currRunningScore;

    public void InitializeStreakScore()
    {
        (cardClearCount, currRunningScore) = (1, 0);
        _view?.UpdateScore(0, 0, null, false);
    }

    public void UpdateScore(Card? c, bool fromVolcano)
    {
        var before = currRunningScore;
        if (cardClearCount > 1)
        {
            currRunningScore += cardClearCount;
            _view?.UpdateScore(before, currRunningScore, c, fromVolcano);
        }
        cardClearCount++;
    }

    public RisingTextFX? GetRisingStreakPrefab() => _view?.GetRisingStreakPrefab();

    private void OnCardClicked(bool cleared, Card card)
    {
        if (cleared)
            UpdateScore(card, false);
    }

    private void OnCardBurnt(Card card) => UpdateScore(card, true);

    /// <summary>A turn of the stock has brought nothing that could go.</summary>
    private void OnUndone(UndoInfo undone)
    {
        if (undone.undoType != UndoInfo.UndoType.PlayField || cardClearCount == 1)
            return;
        var before = currRunningScore;
        currRunningScore = Math.Max(0, currRunningScore - --cardClearCount);
        _view?.PlayUndoAnim();
        _view?.UpdateScoreTextWithLerp(before, currRunningScore);
    }
}
