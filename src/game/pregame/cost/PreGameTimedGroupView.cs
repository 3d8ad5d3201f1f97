/*
 * Takes one plate in turn through the timed rewards that are still running. ShowTimers resets the
 * position and starts CycleTimers, which picks a reward, flips to it if it differs from the last,
 * and rewrites its time until its turn or the reward itself ends. The icon changes only in
 * AnimationEvent_ChangeTimedReward, which is called directly for the first reward. When nothing is
 * left to show, the cycle switches the object off.
 */
using System.Collections;

/// <summary>Shows the gifts that run by the clock, one after the other.</summary>
public sealed class PreGameTimedGroupView : Component
{
    private const float interval = 0.4f;
    private const float FlipTime = 1;

    public Label timerText = null!;
    public Animator animator = null!;
    public float delayBetweenTimerChange = 4;
    public PreGameTimedReward[] timedRewards = [];

    private CoroutineHandle? cycleCoro;
    private PreGameTimedReward? currentTimedReward;
    /// <summary>
    /// Minus one, because the search steps before it looks and so begins with element 0.
    /// </summary>
    private int currentIdx = -1;

    public void ShowTimers()
    {
        GameObject.SetActive(true);
        currentTimedReward = null;
        currentIdx = -1;
        UpdateMgr.Inst.StartSequence(ref cycleCoro, GameObject, CycleTimers());
    }

    public void HideTimers()
    {
        cycleCoro?.Stop();
        GameObject.SetActive(false);
    }

    /// <summary>The animation calls it when the plate is on its edge.</summary>
    public void AnimationEvent_ChangeTimedReward()
    {
        foreach (var reward in timedRewards)
            reward.icon.SetActive(reward == currentTimedReward);
        SetText();
    }

    public void ShowInfo()
    {
        if (currentTimedReward is { } reward)
            InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubble(Transform, reward.infoBubbleText, new Vector3(0, 24, 0),
                InfoBubbleBase.anchorPoints.BottomCenter, null);
    }

    private IEnumerator CycleTimers()
    {
        while (NextNonExpiredTimedReward() is { } next)
        {
            var isFirst = currentTimedReward == null;
            // False when a sole running reward comes round again; then neither branch below runs,
            // and the plate doesn't flip onto itself.
            var isOther = next != currentTimedReward;
            currentTimedReward = next;
            if (isFirst)
            {
                AnimationEvent_ChangeTimedReward();
            }
            else if (isOther)
            {
                animator.Play("Flip");
                yield return FlipTime;
            }
            // With the defaults of 4 and 0.4 a turn takes about ten steps. Expiry is checked
            // between steps, so it is noticed up to one step late.
            for (var elapsed = 0f; elapsed < delayBetweenTimerChange && !next.IsExpired; elapsed += interval)
            {
                yield return interval;
                SetText();
            }
            // A reward whose turn is merely over, or whose end no visible screen can act on, just
            // gives way to the next.
            if (!next.IsExpired || LorvanePreGame.Inst is not { } screen || !screen.Exists() || !screen.IsShowing())
                continue;
            // What stands beside it may have counted on it. The refresh begins this anew.
            screen.UpdatePreGameScreen();
            yield break;
        }
        GameObject.SetActive(false);
    }

    private PreGameTimedReward? NextNonExpiredTimedReward()
    {
        // Begins one past the last position and ends on it, so the current reward is chosen again
        // only when no other runs. With three rewards and index 1 the order is 2, 0, 1. An empty
        // array skips the loop and with it a modulo by zero.
        for (var i = 0; i < timedRewards.Length; i++)
        {
            currentIdx = (currentIdx + 1) % timedRewards.Length;
            if (!timedRewards[currentIdx].IsExpired)
                return timedRewards[currentIdx];
        }
        return null;
    }

    private void SetText() => timerText.Text = TimeUtils.GetTimeString_V2_Localized(currentTimedReward!.TimeLeft, true);

    public enum PreGameTimedRewardType
    {
        None = 0,
        FreePlay = 1,
        VuRuCard = 2,
        GoldenMoku = 3,
        RedStarTime = 4,
    }

    [Serializable]
    public sealed class PreGameTimedReward
    {
        public PreGameTimedRewardType type;
        public GameObject icon = null!;
        public string infoBubbleText = "";

        public bool IsExpired => TimeLeft <= TimeSpan.Zero;

        /// <summary>
        /// None and FreePlay fall to zero and so count as expired; the cycle passes over entries of
        /// these types.
        /// </summary>
        public TimeSpan TimeLeft => type switch
        {
            PreGameTimedRewardType.VuRuCard => Left(TimerSyncData.Inst.vuruCardTimer),
            PreGameTimedRewardType.GoldenMoku => Left(TimerSyncData.Inst.goldenMokuTimer),
            PreGameTimedRewardType.RedStarTime => RedStarTimeLeft,
            _ => TimeSpan.Zero,
        };

        private static TimeSpan RedStarTimeLeft => Services.Of<IRedStarAvailability>().AvailableForGamePlay() && LeaderboardV2Manager.IsAnEventRunning()
            && LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is { } player && player.IsRedStarBoosterActive() ? player.GetRedStarBoosterTimeRemaining() : TimeSpan.Zero;

        private static TimeSpan Left(SyncTimer timer) => timer.IsExpired ? TimeSpan.Zero : timer.TimeRemaining;
    }
}
