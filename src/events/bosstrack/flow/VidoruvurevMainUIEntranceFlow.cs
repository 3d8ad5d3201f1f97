using System.Collections;
using GenericScrollableBackground;
using static GameStateMachine;

/// <summary>Leads the player from his map to that of the boss track, the first time by an intro.</summary>
public interface IVidoruvurevMainUIEntranceFlow
{
    void EnterVidoruvurevMainUi(string source);
}

/// <inheritdoc cref="IVidoruvurevMainUIEntranceFlow"/>
public sealed class VidoruvurevMainUIEntranceFlow(IVidoruvurevManager manager, IVidoruvurevSyncNamespace syncNamespace,
    IGameStateMachine gameStateMachine, IEndOfWorldManager endOfWorldManager, IVidoruvurevStateHandler stateHandler, IUpdateMgrService updateMgr,
    IPreGameBackgroundController preGameBackground, ICardGraphicsSideloadingController cardGraphics) : IVidoruvurevMainUIEntranceFlow
{
    private const float DOWNLOAD_TIMEOUT = 20;

    private static State fromState = State.Island;

    private readonly ActivityIndicatorHelper activityIndicator = new();
    private CoroutineHandle? entering;

    public static State GetFromState() => fromState;

    /// <summary>For the conditions of campaigns.</summary>
    public static bool IS_DIPS_ELIGIBLE_TO_SHOW() => VidoruvurevSyncNamespace.Inst.HasCurrentActiveEvent();

    /// <summary>An impatient second tap changes nothing.</summary>
    public void EnterVidoruvurevMainUi(string source)
    {
        if (entering is not { IsDone: false })
            entering = updateMgr.StartSequence(DoEnter());
    }

    private IEnumerator DoEnter()
    {
        activityIndicator.ShowIndicator();
        yield return new RunAfterCurrentCoroutine(_ => activityIndicator.HideIndicator());
        var isLoaded = manager.IsThemeLoaded();
        for (var waited = 0f; !isLoaded && waited < DOWNLOAD_TIMEOUT; waited += Clock.Delta)
        {
            yield return null;
            isLoaded = manager.IsThemeLoaded();
        }
        if (!cardGraphics.IsCardGraphicsLoadedForSideloadConditionType(CardGlobals.CardTypeData.SideloadConditionType.Vidoruvurev))
            cardGraphics.TryLoadAllCardGraphicsConfigsBySideloadConditionType(CardGlobals.CardTypeData.SideloadConditionType.Vidoruvurev, false);
        preGameBackground.PreloadSpecificBackground(new BackgroundIdentifier(LorvaneActiveGameInfo.LorvaneGameType.Vidoruvurev, ""));
        if (isLoaded)
            Enter();
        else
            activityIndicator.ShowAlert("ERROR", "Vidoruvurev cannot be loaded yet. Please try again.");
    }

    private void Enter()
    {
        fromState = endOfWorldManager.GetMapState();
        stateHandler.ShowIntroView(TransitionFromToMainView);
    }

    private void TransitionFromToMainView(bool postIntro)
    {
        if (!syncNamespace.HasIntroShownForCurrentEvent())
            IslandController.CurrentController.OrNull()?.Hide();
        if (endOfWorldManager.IsIslandViewStateShowing())
            endOfWorldManager.HideMainView(true, true);
        gameStateMachine.TransitionState(fromState, State.Vidoruvurev, null, postIntro ? ShowViewSource.FromEventIntro : ShowViewSource.NotDefined);
    }
}
