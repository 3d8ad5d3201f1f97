using System.Collections;

/// <summary>The clock of a relay, and the time that a round brings.</summary>
public partial class CoOpChallengeScreen
{
    private const float LongestWait = 5;

    private static readonly TimeSpan Hurry = TimeSpan.FromHours(2);

    public Label? timerTxt;
    public Color timerNormal = Color.white;
    public Color timerWarning = Color.white;
    public GameObject? Waiting;

    /// <summary>Stands still before the player's eyes until the round's time has arrived.</summary>
    private TimeSpan? heldTime;
    private bool isCountingUp;
    private bool isRunning;
    private float untilNextSecond;

    private bool HasReward => Manager.CanClaimReward(Challenge) || Manager.RewardWasClaimedButWasNotDisplayed(Challenge);

    /// <summary>The clock shows what it showed before the round was done.</summary>
    private void HoldTime()
    {
        var before = Challenge!.GetRemainingTime() - (Challenge.GetPreviousStreakModel()?.PendingBonusTime() ?? TimeSpan.Zero);
        heldTime = before > TimeSpan.Zero ? before : TimeSpan.Zero;
        SetTimerText(heldTime.Value);
    }

    private void CountUp()
    {
        isCountingUp = true;
        TimeUtils.CountTimeUp(heldTime ?? TimeSpan.Zero, Challenge!.GetRemainingTime(), 1, time =>
        {
            if (this.Exists())
                SetTimerText(time);
        });
    }

    /// <summary>Who comes to a relay that is over may stay and read so.</summary>
    private void StartTimer() => (untilNextSecond, isRunning) = (0, Challenge!.GetStatus() is not (FriendChallengeStatus.COMPLETED or FriendChallengeStatus.EXPIRED));

    private void ReleaseTime() => (heldTime, isCountingUp, untilNextSecond) = (null, false, 0);

    private void UpdateTimer()
    {
        if (heldTime != null || isCountingUp || (untilNextSecond -= Clock.RealDelta) > 0)
            return;
        untilNextSecond = 1;
        var left = isRunning ? Challenge!.GetRemainingTime() : TimeSpan.Zero;
        SetTimerText(left > TimeSpan.Zero ? left : TimeSpan.Zero);
        // Who can still take a chest may stay, too.
        if (isRunning && left <= TimeSpan.Zero && !HasReward && !InTransitioning)
            CloseView();
    }

    private void SetTimerText(TimeSpan remainingTime)
    {
        timerTxt!.Text = Challenge!.GetModelVersion() > 1 ? TimeUtils.GetTimeString_V2_Localized(remainingTime) : TimeUtils.GetTimeString(remainingTime);
        timerTxt.Color = remainingTime < Hurry ? timerWarning : timerNormal;
    }

    /// <summary>A turn that has just ended may still be on its way to the server.</summary>
    private void WaitForSavedProgress()
    {
        if (!Locator.Inst.GetRequiredService<IFriendChallengePendingProgressService>().PendingProgressExists() || !Manager.ProgressBeingSaved())
            return;
        Waiting!.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, DoWait());

        IEnumerator DoWait()
        {
            for (var waited = 0f; waited < LongestWait && Manager.ProgressBeingSaved(); waited += Clock.RealDelta)
                yield return null;
            Waiting!.SetActive(false);
            if (!Manager.ProgressBeingSaved())
                Refresh();
            else
                Locator.Inst.GetRequiredService<IGenericDialogManager>().Confirm("error", "timeout_msg_label", "retry", "", GoOn, true);
        }
    }

    private void GoOn(bool retry)
    {
        if (!Manager.ProgressBeingSaved())
            Refresh();
        else if (retry)
            WaitForSavedProgress();
        else
            CloseView();
    }
}
