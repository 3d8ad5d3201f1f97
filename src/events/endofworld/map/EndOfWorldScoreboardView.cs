public interface IEndOfWorldScoreboardView : IMonobehaviorView
{
    void SetCurrentSeasonMaxCompletedLevelText(string text);

    void SetAllTimeMaxCompletedLevelText(string text);

    void SetLastSeasonsBestPlayerText(string text);

    void SetLastSeasonBestScore(string text);

    void SetTimerText(string text);

    void SetLastSeasonBestPlayerPortrait(Sprite? sprite, string? picId);
}

/// <summary>A board on the map: how far the player is, who came furthest the last time, and how long the season still runs.</summary>
public class EndOfWorldScoreboardView : MonobehaviorView, IEndOfWorldScoreboardView
{
    public Label? currentSeasonMaxCompletedLevelText;
    public Label? allTimeMaxCompletedLevelText;
    public Label? lastSeasonsBestPlayerText;
    public Label? lastSeasonsBestPlayerScore;
    public Label? daysLeftText;

    /// <summary>Lies over a medal, which shows while nobody is known to have won.</summary>
    public UserPortraitUIController? winnerPortrait;

    public void SetCurrentSeasonMaxCompletedLevelText(string text) => currentSeasonMaxCompletedLevelText!.Text = text;

    public void SetAllTimeMaxCompletedLevelText(string text) => allTimeMaxCompletedLevelText!.Text = text;

    public void SetLastSeasonsBestPlayerText(string text) => lastSeasonsBestPlayerText!.Text = text;

    public void SetLastSeasonBestScore(string text) => lastSeasonsBestPlayerScore!.Text = text;

    public void SetTimerText(string text) => daysLeftText!.Text = text;

    public void SetLastSeasonBestPlayerPortrait(Sprite? sprite, string? picId)
    {
        winnerPortrait!.GameObject.SetActive(true);
        winnerPortrait.SetSprite(sprite, picId);
    }

    protected override void RegisterController() => Services.Of<IViewManager>().RegisterView(this);
}
