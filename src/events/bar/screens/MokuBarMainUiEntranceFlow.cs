using static GameStateMachine;

/// <summary>The way into the bar. Whoever comes to an event for the first time sees it being built, and hears how it works.</summary>
public interface IMokuBarMainUiEntranceFlow
{
    void EnterMokuBarMainUi(string source);
}

public sealed class MokuBarMainUiEntranceFlow(IMokuBarSyncData syncData, IMokuBarInfoBubbleController infoBubble, IGameStateMachine gameStateMachine,
    IEndOfWorldManager endOfWorldManager, IMokuBarAnalytics analytics) : IMokuBarMainUiEntranceFlow
{
    private static State fromState = State.Island;

    /// <summary>Where the bar leads back to.</summary>
    public static State GetFromState() => fromState;

    public void EnterMokuBarMainUi(string source)
    {
        fromState = endOfWorldManager.GetMapState();
        if (syncData.HasTutorialShownForCurrentEvent())
            Enter(null);
        else
        {
            syncData.SetTutorialShownForCurrentEvent();
            var waits = 2;
            MokuBarIntroView.LoadAndCall(view =>
            {
                if (view.Exists())
                    view.Show(() => Enter(Explain), Explain);
                else
                {
                    HOKU.Error("Failed to load mokubar intro view", HOKU.Topic.MOKU_BAR);
                    Enter(infoBubble.ShowThreePanelFtue);
                }
            }, callOnFailure: true, activityIndicator: true);

            // Not before he is inside and the shutter is up.
            void Explain()
            {
                if (--waits == 0)
                    infoBubble.ShowThreePanelFtue();
            }
        }
        analytics.IslandHudButtonClick();
        analytics.MainUIShow(source);
    }

    private void Enter(Action? entered) => gameStateMachine.TransitionState(fromState, State.MokuBarMain, entered);
}
