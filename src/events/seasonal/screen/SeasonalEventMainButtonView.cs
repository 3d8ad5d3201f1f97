using System.Collections;

public interface ISeasonalEventMainButtonView : IMonobehaviorView
{
    event Action? FindLevelClicked;

    event Action? CollectClicked;

    event Action? HelpClicked;

    /// <summary>With the seconds since the last one.</summary>
    event Action<float>? ViewUpdated;

    void SetFindButtonVisible(bool isVisible);

    void SetCollectButtonVisible(bool isVisible);

    void ToggleUpdateCoro(bool on);

    void ShowOfflinePlayDialog();
}

/// <summary>The buttons below the milestones: play, or first collect.</summary>
public class SeasonalEventMainButtonView : MonobehaviorView, ISeasonalEventMainButtonView
{
    public GameObject? FindLevelButton;
    public GameObject? CollectRewardButton;

    private CoroutineHandle? updating;

    public event Action? FindLevelClicked;

    public event Action? CollectClicked;

    public event Action? HelpClicked;

    public event Action<float>? ViewUpdated;

    public void SetFindButtonVisible(bool isVisible) => FindLevelButton.OrNull()?.SetActive(isVisible);

    public void SetCollectButtonVisible(bool isVisible) => CollectRewardButton.OrNull()?.SetActive(isVisible);

    public void ToggleUpdateCoro(bool on)
    {
        if (on)
        {
            updating ??= UpdateMgr.Inst.StartSequence(GameObject, DoUpdate());
            return;
        }
        updating?.Stop();
        updating = null;
    }

    public void ShowOfflinePlayDialog() =>
        Services.Of<IGenericDialogManager>().Alert("se_playWhileOffline_title", "se_playWhileOffline_body");

    /// <summary>Wired to the buttons.</summary>
    public void OnFindLevelClicked() => FindLevelClicked?.Invoke();

    /// <inheritdoc cref="OnFindLevelClicked"/>
    public void OnCollectClicked() => CollectClicked?.Invoke();

    /// <inheritdoc cref="OnFindLevelClicked"/>
    public void OnHelpClicked() => HelpClicked?.Invoke();

    protected override void RegisterController() => Services.Of<IViewManager>().RegisterView(this);

    private IEnumerator DoUpdate()
    {
        while (!Lorvane.intentionallyDestroyingGame)
        {
            ViewUpdated?.Invoke(Clock.Delta);
            yield return null;
        }
    }
}
