/// <summary>The bar below the table, with its groups of buttons. Features put their counters here; those have files of their own.</summary>
public partial class HudBottomController : MonobehaviorView, IHudBottomController
{
    /// <summary>
    /// The groups marked as non-null here are still checked in OnCreated, apart from volcanoGrp and
    /// wildGrp.
    /// </summary>
    public EndGameGrpController endGameGrp = null!;
    public MoreCardsGrpController moreCardsGrp = null!;
    public UndoGrpController undoGrp = null!;
    public InGameVolcanoButtonController volcanoGrp = null!;
    public InGameWildButtonController wildGrp = null!;

    [OptionalReference]
    public HoldCardUIController? holdCardGrp;

    [OptionalReference]
    public DoubleWasteUIController? doubleWasteGrp;
    public LoginPromptController loginGrp = null!;

    [OptionalReference]
    public BoomerangCardView? boomerangView;

    [OptionalReference]
    public PrefabInstance? kangarooCardPI;

    /// <summary>Of the group that offers to end the game.</summary>
    public Animator? anim;

    /// <summary>Captions of that group, written as keys.</summary>
    public Label[] localizedTextFields = [];

    /// <summary>
    /// Stays null until OnCreated has passed its checks, which tells OnDestroyed whether there is a
    /// subscription to take back.
    /// </summary>
    private IServiceDiscovery? serviceLocator;
    private ISeasonalEventConfig? eventCfg;
    /// <summary>
    /// Makes repeated calls of ShowGameOverGroup harmless; HideGameOverGroup clears it.
    /// </summary>
    private bool shownGameOverGroup;

    /// <summary>
    /// Set by the first bar that passes the checks in OnCreated; a later one finds it and destroys
    /// itself.
    /// </summary>
    public static HudBottomController? Inst { get; protected set; }

    /// <summary>
    /// Empty until OnCreated gathers the parts, inactive ones included.
    /// </summary>
    internal TablePart[] Parts { get; private set; } = [];

    /// <summary>The group that offers to end the game is there, or on its way.</summary>
    public bool IsShowing => anim.Exists() && anim.StateOn().Name is "Show" or "Idle";

    public void ShowGameOverGroup(bool areMoreCardsDisabledOnEndGame)
    {
        // Without this a second call would start the animation again from its first frame while
        // the group is already up.
        if (shownGameOverGroup)
            return;
        shownGameOverGroup = true;
        anim!.Play("Show", -1, 0);
        // The translation replaces the key in the label, so at the next showing the text that goes
        // in is the translated one.
        foreach (var label in localizedTextFields)
            label.Text = Text.Inst.TranslateIfContains(label.Text);
        endGameGrp.Show();
        if (areMoreCardsDisabledOnEndGame)
            moreCardsGrp.HideMoreCardsView();
        else
            moreCardsGrp.Show();
    }

    public void HideGameOverGroup()
    {
        // An exception in one step skips the steps after it but is only logged, so the flag below
        // is still cleared and the group can be shown again.
        try
        {
            anim!.Play("Hide", -1, 0);
            undoGrp.Hide();
            endGameGrp.DisableClick();
            moreCardsGrp.DisableClick();
        }
        catch (Exception e)
        {
            HOKU.Error("HideGameOverGroup", HOKU.Topic.HUD, e);
        }
        shownGameOverGroup = false;
    }

    public void ShowLoginButton()
    {
        if (!loginGrp.IsShowing)
            loginGrp.ShowButton();
    }

    public void HideLoginButton(bool playAnim)
    {
        // Keeps a hidden button from playing its way out once more.
        if (!loginGrp.IsShowing)
            return;
        if (playAnim)
            loginGrp.HideWithAnim();
        else
            loginGrp.HideButton();
    }

    public void UpdateInGameTrackAndLevel()
    {
        DebugInGameTrackAndLevelInfo.Show();
        DebugInGameTrackAndLevelInfo.Refresh();
    }

    protected override void RegisterController()
    {
        ((HudBottomViewController)Locator.Inst.GetRequiredService<IHudBottomViewController>()).RegisterView(this);
        // The counter is an extra view with a controller of its own, so it is registered only
        // where it exists.
        if (genericProgressCounter.Exists())
            Services.Of<IScavengerHuntV2CreateFxController>().RegisterView(genericProgressCounter);
    }

    protected override void OnCreated()
    {
        // Runs before Inst is claimed: a bar with a missing reference is logged and never becomes
        // Inst, gathers no parts and does not subscribe.
        if (!anim.Exists() || !endGameGrp.Exists() || !moreCardsGrp.Exists() || !undoGrp.Exists() || !loginGrp.Exists() || !eventCounter.Exists()
            || !friendChallengeCounter.Exists())
        {
            HOKU.Error("null ref on HudBottomController", HOKU.Topic.HUD);
            return;
        }
        GameObject.GetComponentInParent<Canvas>(true)?.Root.WorldCamera = Camera.Main;
        // The second bar removes its own object and returns before Inst is written, so the first
        // stays in charge.
        if (Inst.Exists())
        {
            Destroy(GameObject);
            HOKU.Error("Multiple HudBottomController", HOKU.Topic.HUD);
            return;
        }
        Inst = this;
        Parts = GetComponentsInChildren<TablePart>(true);
        serviceLocator = Locator.Inst;
        // KeepEventConfig is called with isAdded true or false, so eventCfg follows the service
        // and falls back to null when it goes.
        serviceLocator.BuildAndAddDependency<ISeasonalEventConfig>(KeepEventConfig);
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        // Must name the same method as the subscription in OnCreated; serviceLocator is null if
        // that method returned early.
        serviceLocator?.RemoveDependency<ISeasonalEventConfig>(KeepEventConfig);
        base.OnDestroyed();
    }

    private void KeepEventConfig(ISeasonalEventConfig service, bool isAdded) => eventCfg = isAdded ? service : null;
}
