/*
 * Runs the bonus case screen from loading to closing. LoadAndCall passes the live instance to its
 * callback, and TryShow applies a track's configuration and shows the screen. OnDidStartShow then
 * sets the game state, resets the buttons and opens the page of the highest unlocked level. From
 * there the arrows turn pages, the back button leads to the overview and a shortcut leads from it
 * to a page. When the object is destroyed, the game state is rolled back unless something else has
 * taken over.
 */
using System.Globalization;

/// <summary>The bonus case: a track's extra levels, ten to a page, and an overview of the pages.</summary>
[CanUnloadPrefabInstance]
public partial class NewBonusCaseController : UIBaseController
{
    private const int LevelsPerPage = 10;

    public GameObject? BackButtonGO;
    public GameObject? leftButtonGO;
    public GameObject? rightButtonGO;
    public GameObject? leftButtonOrangeGO;
    public GameObject? leftButtonGrayGO;
    public GameObject? rightButtonOrangeGO;
    public GameObject? rightButtonGrayGO;
    public GameObject? CaseLayoutGroupGO;
    public GameObject? LevelLayoutGroupGO;

    /// <summary>Ten places, each with a <see cref="NewBonusCaseLevelNode"/>.</summary>
    public GameObject[] levelNodes = [];
    public NewBonusCaseShortcutCase[] ShortcutCases = [];
    public Label? bonusCaseTitleText;
    public Label? completionText;

    [OptionalReference]
    public Image? expertRenderer;

    [OptionalReference]
    public Image? hinge1Renderer;

    [OptionalReference]
    public Image? hinge2Renderer;

    [OptionalReference]
    public Image? case1Renderer;

    [OptionalReference]
    public Image? case2Renderer;

    [OptionalReference]
    public NewBonusCaseSkin[] newBonusCaseSkins = [];

    private int currentPageStartLevel = 1;
    private int availableLevelsInTrack;
    /// <summary>
    /// Null until TryShow. Until then Track falls back to the expert track and analytics to the
    /// base screen name.
    /// </summary>
    private BonusCaseShowConfig? _showConfig;
    /// <summary>
    /// While true, OnDestroyed leaves the game state as it is. Hide(bool) sets it to the caller's
    /// choice, and Close clears it.
    /// </summary>
    private bool suppressGameStateRollbackUponDestroy;

    public static NewBonusCaseController? Inst { get; protected set; }

    public bool IsShowing => panel.Exists() && panel.ActiveInHierarchy;

    protected override string BackButtonContext => "NewBonusCase";

    private int Track => _showConfig?.trackId ?? PlayfieldDataDB.EXPERT_TRACK_ID;

    /// <summary>
    /// Counts as 1 while there is no Lorvane instance, so the page arithmetic still has a level to
    /// start from.
    /// </summary>
    private int HighestLevel => Lorvane.Inst.OrNull()?.GetUnlockedLevel(Track) ?? 1;

    public static void LoadAndCall(Action<NewBonusCaseController?>? action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.UseType<NewBonusCaseController>(static () => Inst.Exists(), () => action?.Invoke(Inst.OrNull()), callOnFailure, activityIndicator);

    public CoroutineHandle? TryShow(BonusCaseShowConfig showConfig)
    {
        // Must precede the showing, because OnDidStartShow reads the configuration and the page
        // code needs the track's length.
        Apply(showConfig);
        return WaitShow();
    }

    /// <summary>
    /// Unlike the close button, this leaves the track id alone and lets the caller decide about the
    /// rollback.
    /// </summary>
    public void Hide(bool suppressGameStateRollbackUponDestroy)
    {
        this.suppressGameStateRollbackUponDestroy = suppressGameStateRollbackUponDestroy;
        WaitHide();
    }

    /// <summary>What the player does to leave it, by the button or the key.</summary>
    public override void Hide() => OnCloseButtonClicked();

    /// <summary>Opens the page of the level after this one, as far as the player has come.</summary>
    public void OnShortcutButtonClicked(int levelNum) => UpdateMgr.Inst.StartSequence(GameObject, DoOpenPage(levelNum));

    /// <param name="shortcutText">Such as "11-20".</param>
    public void OnShortcutButtonClicked(string? shortcutText)
    {
        if (string.IsNullOrEmpty(shortcutText))
            return;
        // The label starts with the page's first level, so "11-20" gives 11. It relies on the form
        // that NewBonusCaseShortcutCase.UpdateText writes.
        currentPageStartLevel = int.TryParse(shortcutText.Split('-')[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out var first) ? first : 0;
        ShowPage();
        RefreshLevelNodes();
        ShowPageButtons(true);
        SetBackButtonEnable(true);
    }

    public void OnLeftButtonClicked()
    {
        if (currentPageStartLevel > 1)
            TurnTo(currentPageStartLevel - LevelsPerPage);
    }

    /// <summary>A last page that isn't full is reached as well.</summary>
    public void OnRightButtonClicked()
    {
        if (HasNextPage)
            TurnTo(currentPageStartLevel + LevelsPerPage);
    }

    public void OnBackButtonClicked()
    {
        SetBackButtonEnable(false);
        ShowPageButtons(false);
        // Fitted before the overview appears, since the cases depend on the track's length. With
        // 25 levels a case for 21 to 30 reads "21-25", and one that starts at 31 is hidden.
        foreach (var shortcut in ShortcutCases)
            shortcut.Fit(availableLevelsInTrack);
        CaseLayoutGroupGO?.SetActive(true);
        LevelLayoutGroupGO?.SetActive(false);
    }

    public CoroutineHandle OnCloseButtonClicked() => Close(resetTrackId: true);

    public void AutoCloseFromEnteringLevel() => Close(resetTrackId: false);

    /// <summary>
    /// Null for an index without a place.
    /// </summary>
    public GameObject? GetLevelNodeGO(int index) => levelNodes.ElementAtOrDefault(index);

    protected override string GetUIScreenNameForAnalytics() => _showConfig == null ? base.GetUIScreenNameForAnalytics() : $"BonusCase.{_showConfig.trackId}";

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second instance destroys itself without taking Inst. The check in OnDestroyed then
        // keeps it from clearing the first one's reference or rolling back its state.
        if (Inst.Exists())
        {
            HOKU.Error("Multiple NewBonusCaseController", HOKU.Topic.NONE);
            Destroy(GameObject);
            return;
        }
        MainCanvas?.WorldCamera = Camera.Main;
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Inst != this)
            return;
        Inst = null;
        // Rolls back only while the case still owns the state. If another state has been set in
        // the meantime, a rollback would undo that one instead.
        if (!QuitDetector.IsQuitting && !Lorvane.cleaningUpForRestart && !suppressGameStateRollbackUponDestroy && GetGameState() == GameStateMachine.State.OpenCase)
            RollbackGameState();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        SetGameState(GameStateMachine.State.OpenCase);
        // TryShow can be used again on the same instance, so the buttons are set anew at each
        // showing and don't keep what the last visit left.
        SetBackButtonEnable(_showConfig?.enableBackButton == true);
        ShowPageButtons(false);
        // Stands until the page is opened. DoOpenPage waits one step, then sets the arrows by the
        // real page and shows the page buttons if the configuration asks for them.
        SetArrows(true, true);
        ShowPage();
        // Passing the highest level opens the page that holds it: 13 leads to the page from 11,
        // and 10 still to the page from 1.
        if (Lorvane.Inst.Exists())
            OnShortcutButtonClicked(HighestLevel);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        LorvaneGlobals.Inst.OrNull()?.playfieldDataDB?.GetTrack(Track)?.ShowMoreLevelsAvailableMessage();
    }
}
