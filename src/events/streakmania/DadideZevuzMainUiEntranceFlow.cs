using System.Collections;
using static GameStateMachine;

public interface IDadideZevuzMainUiEntranceFlow
{
    void EnterDadideZevuzMainUi(string source);

    State GetFromState();
}

/// <summary>From the map to the stage. The first time in an event the curtain opens.</summary>
public sealed class DadideZevuzMainUiEntranceFlow(IDadideZevuzSyncData syncData, IDadideZevuzAnalytics analytics, IUpdateMgrService updateMgr,
    IGameStateMachine gameStateMachine, IEndOfWorldManager endOfWorldManager) : IDadideZevuzMainUiEntranceFlow
{
    private const string Source = "hud";

    private State fromState = State.Island;
    private CoroutineHandle? entering;

    public State GetFromState() => fromState;

    public void EnterDadideZevuzMainUi(string source)
    {
        if (entering is { IsDone: false })
            return;
        fromState = endOfWorldManager.GetMapState();
        entering = updateMgr.StartSequence(Enter());
        analytics.MainUIShow(source);
        gameStateMachine.TransitionState(fromState, State.DadideZevuzMain, null);
    }

    private IEnumerator Enter()
    {
        if (syncData.HasTutorialShownForCurrentEvent())
        {
            DadideZevuzMainView.LoadAndCall(static view => view?.Show(Source, false, true, 0, 0, null), false, true);
            yield break;
        }
        syncData.SetTutorialShownForCurrentEvent();
        DadideZevuzIntroView.LoadAndCall(static intro => intro?.Show(Source), false, true);
        var music = Jukebox.InstNoCreate?.LastPlayedMusic;
        DadideZevuzMainView.PlayMusic(DadideZevuzMainView.MAIN_VIEW_MUSIC);
        yield return DadideZevuzIntroView.DADIDEZEVUZ_INTRO_SHOW_ANIM_INITIAL_DURATION;
        DadideZevuzMainView.LoadAndCall(view =>
        {
            view?.Show(Source, false, false, 0, 0, null);
            view?.ShowThreePanelFtueWithDelay(DadideZevuzIslandHudButtonController.THREE_PANEL_FTUE_SHOW_DELAY_AFTER_MAIN_VIEW_LOAD);
            view?.InitLastPlayedIslandMusic(music);
        }, false, true);
    }
}
