using System.Collections;
using GenericScrollableBackground;

/// <summary>What the map tells when it opens.</summary>
public sealed partial class VidoruvurevStateHandler
{
    private const float SCROLL_RECT_FAR_LEFT = 0;
    private const float JourneyTime = 3;

    public IEnumerator OnMainViewShown(ShowViewSource source)
    {
        IsMainViewRoutineFinished = false;
        // A story that breaks off must not keep the player from playing.
        yield return new RunAfterCurrentCoroutine(_ => IsMainViewRoutineFinished = true);
        if (source == ShowViewSource.Playfield)
            yield break;
        SetMapFree(false);
        yield return new RunAfterCurrentCoroutine(_ => SetMapFree(true));
        if (source == ShowViewSource.PreGame)
            yield break;
        if (source == ShowViewSource.FromEventIntro)
            yield return DoAfterIntro();
        else
        {
            analytics.SendMainUIShowEvent(VidoruvurevAnalytics.MainScreenOpenSource.Progress);
            yield return DoAfterResults();
        }
        if (!syncNamespace.HasLivesRemaining())
            playerMarkerController.CurrentCharacter?.PlayAnim(ZIV_LIVES_ZERO_SLEEP_ANIM);
    }

    private void SetMapFree(bool isFree)
    {
        backgroundMgr.ToggleScrollingEnabled(isFree);
        backgroundMgr.ToggleButtonsInteractable(isFree);
    }

    /// <summary>From the boss in his lair back to where the way begins.</summary>
    private IEnumerator DoAfterIntro()
    {
        if (syncNamespace.HasIntroShownForCurrentEvent())
            yield break;
        yield return characterManager.OnMainViewShownAfterIntro(syncNamespace.MaxLevels - 1);
        yield return backgroundMgr.ScrollOverDistance(SCROLL_RECT_FAR_LEFT, JourneyTime);
        var (introduction, isLoaded) = ((BottomHudFtueUIController?)null, false);
        BottomHudFtueUIController.LoadAndCall(found =>
        {
            (introduction, isLoaded) = (found, true);
            found.OrNull()?.InitializeFtueAndShow(
                FtueType.FTUE_VIDORUVUREV, true, static () => DIPSCfg.Inst?.QueueTrigger(DIPSTriggerType.VIDORUVUREV_UI_OPEN));
        }, true, true);
        syncNamespace.SetIntroShownForCurrentEvent();
        // Who taps quickly must not be in a level before it comes.
        while (!isLoaded || introduction.Exists() && !BottomHudFtueUIController.IsShowing)
            yield return null;
    }

    private IEnumerator DoAfterResults()
    {
        var (previous, current) = (eventProvider.GetPreviousLevelIndex(), eventProvider.GetProgressingLevelIndex());
        if (!eventProvider.IsValidLevelIndex(previous))
            yield break;
        var (beaten, finished) = (eventProvider.DidPlayerBeatLevelReturningFrom(previous, current), eventProvider.HasCompletedAllLevels());
        if (finished || syncNamespace.LastNodeCharacterAnimShown < current)
            yield return DoUpdateCharacter(beaten && !finished ? previous : current, beaten);
        var level = configDb.GetActiveEventLevelConfigAtIndex(previous);
        if (level is { HasRewardAfterLevelCompletion: true } && syncNamespace.LastNodeRewardCollected < previous)
        {
            yield return backgroundMgr.OpenPendingReward();
            analytics.SendRewardCollectedEvent(level.RewardId);
        }
        if (finished)
            yield return DoCompleteEvent();
        else if (level is { HasNoteAfterLevelCompletion: true } && syncNamespace.LastNodeNoteShown < previous)
            yield return DoShowNote(previous);
    }

    private IEnumerator DoUpdateCharacter(int levelIndex, bool beaten)
    {
        yield return characterManager.OnMainUiShownAfterGameplay(beaten, levelIndex);
        if (!beaten || eventProvider.GetCharacterAtLevelIndex(levelIndex) == VidoruvurevCharacter.Unknown)
            yield break;
        yield return characterManager.OnCharacterDefeated(levelIndex);
        syncNamespace.ReportCharacterAnimShown(levelIndex);
    }

    private IEnumerator DoShowNote(int levelIndex)
    {
        if (configDb.GetActiveEventNoteConfigAtIndex(levelIndex) is not { } note)
            yield break;
        syncNamespace.ReportNoteShown(levelIndex);
        yield return noteController.LoadAndShowNote(note, () => (backgroundMgr.TryGetCurrentProgressLevelNode() as IVidoruvurevLevelNode)?.SetupNoteIcon());
    }

    private IEnumerator DoCompleteEvent()
    {
        yield return backgroundMgr.OpenCompletionReward();
        analytics.SendRewardCollectedEvent(configDb.GetPlayersEvent()?.FinalRewardId ?? "");
        outroController.LoadAndShow(outro =>
        {
            if (outro.Exists())
            {
                outro.Show(Leave);
                return;
            }
            HOKU.Error("Failed to load vidoruvurev outro view", HOKU.Topic.VIDORUVUREV);
            Leave();
        });
    }

    private void Leave() => backgroundMgr.HideMainView(true, false);
}
