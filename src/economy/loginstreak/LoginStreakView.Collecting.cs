using System.Collections;

/// <summary>The reward comes out of its crate once the server has said that it is the player's.</summary>
public partial class LoginStreakView
{
    private const float ClaimPatience = 10;

    private bool isChestOpening;

    private LoginStreakBonusItem? TodaysBlock => !IsNewBonusDayView ? block1ItemCtrl
        : loginStreakController.LoginStreakModel?.bonusDay switch { >= 3 => block3ItemCtrl, 2 => block2ItemCtrl, _ => block1ItemCtrl };

    private IEnumerator DoCollectButtonSequence()
    {
        var day = loginStreakController.CurrentBonusStreakDay;
        var waiting = new ActivityIndicatorHelper();
        yield return new RunAfterCurrentCoroutine(_ => waiting.HideIndicator());
        if (!succesPostOnShow)
            waiting.ShowIndicator();
        for (var deadline = Clock.Time + ClaimPatience; !succesPostOnShow;)
        {
            if (Clock.Time > deadline)
            {
                Services.Of<IGenericDialogManager>().Alert(postErrorTitle, postErrorMessage, "OK");
                Hide();
                HOKU.Error(" LoginStreak DoCollectButtonSequence => Failed POST timeout on reward collect sequence ", HOKU.Topic.LOGIN_STREAK);
                yield break;
            }
            yield return 0.1f;
        }
        waiting.HideIndicator();
        if (day == null)
        {
            HOKU.Error("LoginStreakView => DoCollectButtonSequence => loginStreakDay is NULL ", HOKU.Topic.LOGIN_STREAK);
            Hide();
            yield break;
        }
        SendEvent("collect", (loginStreakController.LoginStreakModel?.recordStreak ?? 1) - 1);
        if (day.isMilestone)
        {
            Jukebox.InstNoCreate?.PlaySFX("SFX_collectibleReveal");
            isChestOpening = true;
            loginStreakController.CollectMilestoneChestReward(day, null);
            Hide();
            yield break;
        }
        startDustFx.OrNull()?.SetActive(false);
        Jukebox.InstNoCreate?.PlaySFX("SFX_dogBarkFast");
        if (TodaysBlock is { } block && block.Exists())
            yield return block.ProcessNewBonusDayCollectSequence(loginStreakController.GetRewardTextForRewardId(day));
        yield return 0.5f;
        Hide();
    }
}
