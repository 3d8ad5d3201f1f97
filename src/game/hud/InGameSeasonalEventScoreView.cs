/// <summary>The counter of a seasonal event's game. It stays in sight on the results, where the stars add to it.</summary>
public class InGameSeasonalEventScoreView : Component, IInGameSeasonalEventScoreView
{
    public Label? TMPScore;
    public Animator? animMain;
    public Animator? animScoreCounter;
    public GameObject? explosionPFX;
    public Label? betupText;
    public GameObject? betupObj;

    /// <summary>
    /// The last score shown. UpdateScore compares with it to tell a gain from a mere refresh.
    /// </summary>
    private int priorScore;

    /// <summary>
    /// The empty handler lets OnDestroyed raise the event without a null check, also once the
    /// controller has unsubscribed.
    /// </summary>
    public event Action ViewDestroyed = static () => { };

    public void Show()
    {
        betupObj.OrNull()?.SetActive(false);
        HidePFX();
        // Back to zero, so the first card of a new game counts as a gain and pulses.
        priorScore = 0;
        animMain.OrNull()?.Play("Show", -1, 0);
    }

    public void Hide() => animMain.OrNull()?.Play("Hide", -1, 0);

    public void UpdateScore(int score)
    {
        TMPScore.OrNull()?.Text = score.ToString();
        // Pulse and sound mark a rise alone: 3 to 4 plays them, 4 to 4 or 4 to 0 just rewrites the
        // text.
        if (score > priorScore)
        {
            animScoreCounter.OrNull()?.Play("Pulse", -1, 0);
            LorvaneAudio.Inst?.PlaySFXIncrementEventCounter();
        }
        priorScore = score;
    }

    public void ShowPFX() => explosionPFX.OrNull()?.SetActive(true);

    public void HidePFX() => explosionPFX.OrNull()?.SetActive(false);

    public void ShowBetup(int multiplier)
    {
        betupText.OrNull()?.Text = $"{multiplier}x";
        betupObj.OrNull()?.SetActive(true);
    }

    protected override void OnCreated() => Services.Of<IInGameSeasonalEventScoreController>().RegisterView(this);

    /// <summary>
    /// Tells the controller to drop this view and go back to its NullView, so later scores do not
    /// reach a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => ViewDestroyed();
}
