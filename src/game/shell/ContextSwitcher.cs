/// <summary>Lets a screen have the whole window for a while: hides what is up and brings it back later.</summary>
public class ContextSwitcher
{
    /// <summary>Stands for the island or the way, of which the right one is found again.</summary>
    private const string Map = "map";

    /// <summary>
    /// Holds the hidden screen's object, the Map text or null. ReturnToContext tells them apart by
    /// type or value, so a new kind of screen needs a case there as well as a branch in
    /// HideAndSaveContext.
    /// </summary>
    private object? fromContext;
    private IGameStateMachine? gameStateMachine;

    public static bool IsClubsShowing() => ClubMainScreenController.IsShowing;

    public static bool IsPreGameShowing() => LorvanePreGame.Inst is { } preGame && preGame.Exists() && preGame.IsShowing();

    public static bool IsLorvaneResultsShowing() => LorvaneResults.Inst is { } results && results.Exists() && results.IsShowing();

    /// <summary>
    /// The first check that holds decides what is remembered, so the order sets the precedence. The
    /// bonus case is hidden in addition and not remembered, so ReturnToContext leaves it hidden.
    /// </summary>
    public void HideAndSaveContext()
    {
        if (IsClubsShowing())
            HideClubMain();
        else if (IsPreGameShowing())
            HidePreGame();
        else if (HomeMap.IsShowing)
            HideMap();
        else if (IsLorvaneResultsShowing())
            fromContext = LorvaneResults.Inst;
        if (NewBonusCaseController.Inst is { IsShowing: true } cases && cases.Exists())
            cases.Hide(true);
    }

    public void ReturnToContext()
    {
        // A screen that was destroyed in the meantime fails its Exists guard and is passed over.
        // The reset after the switch makes a second call do nothing.
        switch (fromContext)
        {
            case ClubMainScreenView club when club.Exists():
                club.Show();
                break;
            case Map:
                ContextSwitch.PresentHome(new IslandController.ShowConfig());
                break;
            case LorvanePreGame preGame when preGame.Exists():
                preGame.Show();
                break;
        }
        ResetContext();
    }

    public void ResetContext() => fromContext = null;

    public void SetGameState(GameStateMachine.State state)
    {
        // The service is looked up on first use and then kept. While the lookup gives null, the
        // next call tries again.
        gameStateMachine ??= Locator.Inst.GetService<IGameStateMachine>();
        if (gameStateMachine is null)
            HOKU.Error("Unable to set Game State, factory did not return a IGameStateMachine", HOKU.Topic.HUD);
        else
            gameStateMachine.SetState(state, null, null, false);
    }

    private void HideClubMain()
    {
        ClubMainScreenController.SafeHide();
        fromContext = ClubMainScreenView.Inst;
    }

    private void HidePreGame()
    {
        // Relies on the caller having checked IsPreGameShowing, which rules out a null Inst.
        LorvanePreGame.Inst!.Hide(false);
        if (LorvaneDeco.Inst.Exists())
            LorvaneDeco.Inst.HideDeco(false);
        fromContext = LorvanePreGame.Inst;
    }

    private void HideMap()
    {
        ContextSwitch.HideHome();
        fromContext = Map;
    }
}
