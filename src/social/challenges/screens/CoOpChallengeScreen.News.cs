using System.Collections;

/// <summary>Tells what has happened since the player last looked, each of it once.</summary>
public partial class CoOpChallengeScreen
{
    /// <summary>Until the number of rounds goes up: a celebration, or its sign comes to the middle and back.</summary>
    private const float SecondsToCheer = 4, SecondsToVisit = 0.8f;

    public CoOpChallenge_Reward_View? reward;
    public Label? streakCount;
    public Animator? streakAnimator;
    public GameObject? bonusTitle;
    public Label? bonusTitleText;
    public GameObject? bonusTimeCappedText;

    private CoroutineHandle? news;
    private bool isTelling;
    private bool delayUpdateStreakCounter;

    /// <summary>The chest has been opened: the round counts only now.</summary>
    public void OnRewardShown()
    {
        delayUpdateStreakCounter = true;
        Refresh();
    }

    private void PlayWhatIsNew()
    {
        var isAfterReward = delayUpdateStreakCounter;
        delayUpdateStreakCounter = false;
        ReleaseTime();
        UpdateMgr.Inst.StartSequence(ref news, GameObject, DoPlayWhatIsNew(Manager.GetStreakModelForView(Challenge!)!, isAfterReward));
    }

    private IEnumerator DoPlayWhatIsNew(IFriendChallengeStreakModel round, bool isAfterReward)
    {
        var (history, id, roundId) = (CoOpChallenge_History.LoadStreakHistory(), Challenge!.GetChallengeId() ?? "", round.GetStreakInstanceId());
        var (done, next) = (round.GetTasks()?.FindLast(static task => task.IsComplete())?.GetTaskInstanceId() ?? "", round.GetOngoingTask()?.GetTaskInstanceId() ?? "");
        var isNewRound = history.IsNotSeenStreak(id, roundId);
        var isNewlyDone = done != "" && !isNewRound && history.IsNotSeenCompletedTask(id, roundId, done);
        var isNewTask = next != "" && history.IsNotSeenNewTask(id, roundId, next);
        var isRewardNews = HasReward && !history.HasSeenStreakSuccess(id, roundId);

        isTelling = true;
        yield return new RunAfterCurrentCoroutine(_ => isTelling = false);
        yield return Haste.UntilEnd();
        streak!.SetStreak(this, round);
        if (isNewTask)
            streak.Find(next)?.Cover();
        reward!.Init(this, round);
        ShowRound(round, isAfterReward);
        if (isRewardNews && Challenge.GetModelVersion() > 1 && !Challenge.IsExpired())
        {
            HoldTime();
            reward.ShowBonusTime(round.PendingBonusTime());
        }
        if (isNewRound)
        {
            history.SaveStreakHistory(id, roundId);
            yield return streak.DoArrive();
            reward.Reveal();
        }
        if (isAfterReward)
            yield return DoCountRound(round);
        if (isNewlyDone)
        {
            history.SaveLastCompletedTask(id, roundId, done);
            streak.Find(done)?.PlayComplete();
            yield return 1f;
        }
        if (isNewTask)
        {
            history.SaveNewTask(id, roundId, next);
            yield return streak.DoPassOn(next);
        }
        streak.RefreshTasks();
        if (!isRewardNews)
        {
            if (HasReward)
                reward.ShowReady();
            yield break;
        }
        history.SaveStreakSuccessSeen(id, roundId);
        yield return DoCelebrate(round);
    }

    private void ShowRound(IFriendChallengeStreakModel round, bool isAfterReward)
    {
        streakCount!.Text = $"{Challenge!.GetStreakCount() - (HasReward && Challenge.GetModelVersion() > 1 || isAfterReward ? 1 : 0)}";
        bonusTimeCappedText!.SetActive(false);
        bonusTitle!.SetActive(round.HasBonusTimeForWins() && !isAfterReward);
        bonusTitleText!.Text = Text.Inst.TranslateIfContains("fc_bonus_per_win_msg", [$"{round.BonusMinutesPerWin}"]);
    }

    private IEnumerator DoCountRound(IFriendChallengeStreakModel round)
    {
        if (round.HasBonusTimeForWins())
        {
            CoOpChallenge_Bonus_Streak_Sequence_View.LoadAndCall(view => view!.Show(Challenge!.GetStreakCount()), false, true);
            yield return SecondsToCheer;
            bonusTitle!.SetActive(true);
        }
        else
        {
            streakAnimator!.Play("Visit");
            yield return SecondsToVisit;
        }
        streakAnimator!.Play("Hit");
        Jukebox.InstNoCreate?.PlaySFX("SFX_star3");
        streakCount!.Text = $"{Challenge!.GetStreakCount()}";
        yield return 0.5f;
    }

    private IEnumerator DoCelebrate(IFriendChallengeStreakModel round)
    {
        yield return streak!.DoMeet(reward!);
        reward!.PlayReady();
        yield return 1f;
        if (heldTime != null)
        {
            reward.FlyBonusTime(timerTxt!.Transform);
            yield return 1.5f;
            CountUp();
            yield return 1f;
            bonusTimeCappedText!.SetActive(round.BonusTimeCapped());
        }
        ReleaseTime();
    }
}
