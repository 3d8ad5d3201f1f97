/// <summary>What others may show on the bar below the table, also before the bar exists.</summary>
public interface IHudBottomViewController
{
    /// <summary>
    /// InGameProgressCounterManager takes the type and the goal id from the same source, so the two
    /// belong together.
    /// </summary>
    void ShowGenericProgressCounter(InGameProgressCounterType progressCounterType, string goalId);

    /// <summary>
    /// InGameProgressCounterManager leaves this call out while its type is None.
    /// </summary>
    void HideGenericProgressCounter();

    void DisableGenericProgressCounter();

    void ShowBingoProgressButton();

    void HideBingoProgressButton();

    void ShowDadideZevuzScoreCounterHud();

    void HideDadideZevuzScoreCounterHud();

    void ShowMokuBarInventoryHud();

    void HideMokuBarInventoryHud();

    /// <summary>
    /// The transform is handed on to the bar unchanged.
    /// </summary>
    void ShowVidoruvurevLivesHud(Transform livesHudTransform);

    void HideVidoruvurevLivesHud();
}

/// <summary>The bar itself.</summary>
public interface IHudBottomController : IHudBottomViewController, IMonobehaviorView;

/// <summary>Passes all on to the bar, if there is one.</summary>
public class HudBottomViewController : MonobehaviorViewController<IHudBottomController>, IHudBottomViewController
{
    /// <summary>
    /// Looked up anew for each call, so a bar that was destroyed counts as absent.
    /// </summary>
    private IHudBottomController? Bar => _view.OrNull();

    /// <summary>
    /// Without a bar the call is lost, not kept for later. A caller that asks before
    /// HudBottomController has registered must ask again.
    /// </summary>
    public void ShowGenericProgressCounter(InGameProgressCounterType progressCounterType, string goalId) =>
        Bar?.ShowGenericProgressCounter(progressCounterType, goalId);

    public void HideGenericProgressCounter() => Bar?.HideGenericProgressCounter();

    public void DisableGenericProgressCounter() => Bar?.DisableGenericProgressCounter();

    public void ShowBingoProgressButton() => Bar?.ShowBingoProgressButton();

    public void HideBingoProgressButton() => Bar?.HideBingoProgressButton();

    public void ShowDadideZevuzScoreCounterHud() => Bar?.ShowDadideZevuzScoreCounterHud();

    public void HideDadideZevuzScoreCounterHud() => Bar?.HideDadideZevuzScoreCounterHud();

    public void ShowMokuBarInventoryHud() => Bar?.ShowMokuBarInventoryHud();

    public void HideMokuBarInventoryHud() => Bar?.HideMokuBarInventoryHud();

    public void ShowVidoruvurevLivesHud(Transform livesHudTransform) => Bar?.ShowVidoruvurevLivesHud(livesHudTransform);

    public void HideVidoruvurevLivesHud() => Bar?.HideVidoruvurevLivesHud();

    /// <summary>
    /// Nothing is replayed to a bar that has just arrived, since earlier calls were not stored.
    /// </summary>
    protected override void ViewRegistered()
    {
    }

    /// <summary>
    /// Needs no clean-up, because Bar turns a destroyed view into null by itself.
    /// </summary>
    protected override void ViewDestroyed()
    {
    }
}
