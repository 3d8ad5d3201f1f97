using System.Collections;

public interface IBetupV2ScreenView : IFullScreenView
{
    /// <summary>Where the player comes from; "hud" is the map.</summary>
    string Source { get; }

    void SetTimerText(string remainingTime);

    void SetButtonText(string text);

    void SetButtonState(bool active);

    void ShowStory();

    void HideStory();
}

/// <summary>
/// The event's screen, whether a balloon rises or a jeep drives along its prizes: the time left, and a button that plays, collects, or says why there is
/// nothing more to do.
/// </summary>
public abstract class BetupV2ScreenController<T>(IBetUpV2Service betupV2, IBetupV2LevelLoader levelLoader, ITimeUtils timeUtils, IRewardClaimCenter rewardClaim,
    IGenericDialogManager dialog, IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareEventUtils)
    : FullScreenViewController<T>(fullScreenManager, hardwareEventUtils) where T : class, IBetupV2ScreenView
{
    private const string DECO_TYPE_DAY = "betupv2-day";
    private const string DECO_TYPE_NIGHT = "betupv2-night";
    private const string HUD_SOURCE = "hud";

    protected readonly IBetUpV2Service _betupV2 = betupV2;

    private UIState _btnState;
    private IBetupEvent? _curEvent;
    private CoroutineHandle? _timerCoro;

    public enum UIState
    {
        none = 0,
        play = 1,
        reward_ready = 2,
        complete = 3,
        max_games_reached = 4,
    }

    protected string EventId => _curEvent?.Id ?? "";

    protected abstract bool IsForAnimalSanctuary { get; }

    protected virtual bool LeadsToMap => true;

    protected bool HasNextGame => !IsComplete && _betupV2.GetGamesLeft(EventId) > 0;

    private bool IsComplete => _betupV2.TotalPointsEarned >= _betupV2.GetMaxPoints(EventId, IsForAnimalSanctuary);

    /// <summary>A map that opens anew gives what the event still owes.</summary>
    protected override object? ShowConfigBeneath =>
        _betupV2.GetPrizeOfPastEvent() == null ? null : new IslandController.ShowConfig { triggerIslandMapLoadDips = false };

    /// <summary>On each show, after a prize, and some seconds after a touch of the button.</summary>
    public void Refresh()
    {
        if (_view == null)
            return;
        _timerCoro?.Stop();
        _curEvent = _betupV2.GetCurEventFromCalendar();
        if (_curEvent?.IsActive() != true)
        {
            CloseViewAndShowEventEndAlert();
            return;
        }
        if (_betupV2.LastSeenEventId != EventId)
            _view.ShowStory();
        _betupV2.ResetLastEventIfExpired();
        _betupV2.OptInCurEvent();
        _betupV2.CheckPendingReward(EventId);
        var total = _betupV2.TotalPointsEarned;
        var isOverview = _view.Source == HUD_SOURCE;
        ShowPoints(isOverview ? total : _betupV2.PointsEarnedSinceLastSeen, total, isOverview);
        _betupV2.PointsEarnedSinceLastSeen = total;
        _timerCoro = UpdateMgr.Inst.StartSequence(DoUpdateTimer(_curEvent));
        SetButton();
    }

    public void OnClickGreenButton()
    {
        if (_btnState == UIState.reward_ready)
            CollectReward();
        // The screen before the level may have come over this one already.
        else if (_btnState == UIState.play && !NewUICompatibilityHelper.IsPregameScreenOpen())
        {
            LeaveForGame();
            levelLoader.Play();
            Report("go_to_pregame", "entry", "");
        }
    }

    protected void Report(string what, string detail, string more) => UIAnalyticHelper.SendLegacyUIEvent("betupv2", what, detail, more, EventId);

    /// <param name="isOverview">The player comes from the map, so nothing has changed.</param>
    protected abstract void ShowPoints(int before, int total, bool isOverview);

    /// <summary>What the screen does before its prize is shown.</summary>
    protected virtual void CelebrateReward(int points, Action onFinish) => onFinish();

    protected virtual void LeaveForGame()
    {
    }

    protected override void ViewRegistered()
    {
        _view!.ViewShowStarted += Refresh;
        _view.ViewHideFinished += StopTimer;
    }

    protected override void ViewDestroyed()
    {
        _view!.ViewShowStarted -= Refresh;
        _view.ViewHideFinished -= StopTimer;
        StopTimer();
        _view = null;
    }

    private void StopTimer() => _timerCoro?.Stop();

    private void SetButton()
    {
        var left = _betupV2.GetGamesLeft(EventId);
        (_btnState, var key) = _betupV2.IsPendingReward() ? (UIState.reward_ready, "betupv2_reward_ready")
            : IsComplete ? (UIState.complete, "betupv2_complete")
            : left > 0 ? (UIState.play, left == 1 ? "betupv2_games_left_singular" : "betupv2_games_left_plural")
            : (UIState.max_games_reached, "betupv2_max_games_reached");
        _view!.SetButtonText(Text.Inst.TranslateIfContains(key, [$"{left}"]));
        _view.SetButtonState(_btnState is UIState.reward_ready or UIState.play);
    }

    /// <summary>It waits until it is paid, so whoever leaves meanwhile finds it again.</summary>
    private void CollectReward()
    {
        var eventId = EventId;
        if (_betupV2.GetPendingReward(eventId) is { } waiting)
            CelebrateReward(waiting.pointsRequired, () =>
            {
                if (_betupV2.TakePendingReward(eventId) is not { } prize)
                    return;
                var isEarly = (float)prize.pointsRequired / _betupV2.GetMaxPoints(eventId, IsForAnimalSanctuary) < 0.5f;
                rewardClaim.ClaimAndShowRewardSequence(prize.rewardId, isEarly ? DECO_TYPE_DAY : DECO_TYPE_NIGHT, eventId, Refresh);
                Report("claim_reward", $"{prize.pointsRequired}", prize.rewardId);
            });
    }

    private IEnumerator DoUpdateTimer(IBetupEvent current)
    {
        if (current.GetTimeRemaining() <= TimeSpan.Zero)
            yield break;
        while (current.GetTimeRemaining() is var remaining && remaining > TimeSpan.Zero)
        {
            _view?.SetTimerText(timeUtils.GetTimeString(remaining));
            yield return 1f;
        }
        CloseViewAndShowEventEndAlert();
    }

    private void CloseViewAndShowEventEndAlert()
    {
        // The map says it, too, when it gives what is left.
        var isToldByMap = LeadsToMap && _betupV2.GetPrizeOfPastEvent() != null;
        _view?.HideStory();
        _view?.TriggerExit();
        if (!isToldByMap)
            dialog.Alert(IsForAnimalSanctuary ? "betupv2_animal_sanctuary_title" : "betupv2_title", "betupv2_event_ended", "OK");
    }
}
