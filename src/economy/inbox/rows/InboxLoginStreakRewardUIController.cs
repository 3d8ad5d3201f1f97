using System.Collections;
using System.Globalization;

/// <summary>Says that the daily bonus comes with the login streak, what today's was, and how long it still works.</summary>
public class InboxLoginStreakRewardUIController : InboxListItemChildUi
{
    public Label? normalGrpTitle;
    public Label? normalGrpMsg;
    public GameObject? collectedStampObj;
    public GameObject? activeGroupObjV1;
    public GameObject? activeGroupObjV2;
    public Image? timedRewardImg;
    public Label? activeTimeLeftTextV1;
    public Label? activeTimeLeftTextV2;

    private InboxLoginStreakModel? _msg;
    private CoroutineHandle? countdown;

    private static bool DailyBonusConsolidationOn() =>
        InboxManager.LoginStreak("InboxLoginStreakRewardUIController.DailyBonusConsolidationOn")?.dailyBonusConsolidationOn ?? false;

    private static string TimeLeft(TimeSpan diff) => TimeUtils.GetTimeString_V2_Localized(diff < TimeSpan.Zero ? TimeSpan.Zero : diff, true);

    public override void Init(IInboxMsgModel data)
    {
        _msg = (InboxLoginStreakModel)data;
        if (_msg.streakDay is { } day)
            Initialize(day);
    }

    public override void ResetListItem()
    {
        countdown?.Stop();
        base.ResetListItem();
    }

    private void Initialize(LoginStreakDay streakDay)
    {
        if (RewardCfgDB.Inst.GetRewards(streakDay.rewardId) is not [var reward, ..])
            return;
        var (isMoved, isTimed) = (DailyBonusConsolidationOn(), reward.rewardType is RewardType.FREEPLAY_TIMER or RewardType.HOLD_CARD_TIMER
            or RewardType.GOLDEN_MOKU_TIMER or RewardType.MORE_CARD_TIMER or RewardType.RSB_TIMER);
        var isRunning = isTimed && _msg!.isTimerActive;
        collectedStampObj.OrNull()?.SetActive(!isRunning);
        activeGroupObjV1.OrNull()?.SetActive(isRunning && !isMoved);
        activeGroupObjV2.OrNull()?.SetActive(isRunning && isMoved);
        Switch(timedRewardImg, isRunning && isMoved);
        if (isRunning)
        {
            timedRewardImg.OrNull()?.Sprite = Services.Of<LoginStreakRewardVisuals>().GetIconForRewardType(reward);
            UpdateMgr.Inst.StartSequence(ref countdown, GameObject,
                DoUpdateRewardTimer(TimerSyncData.Inst.loginStreakTimer.LocalTime, isMoved ? activeTimeLeftTextV2 : activeTimeLeftTextV1));
        }
        var words = reward.DisplayText(useIcon: false, useItemName: true);
        if (isTimed)
            words += "\n" + Translate(Services.Of<LoginStreakController>().GetTimedRewardDesc(reward));
        normalGrpTitle.OrNull()?.Text = Translate("inbox_daily_login_streak_moved_title");
        normalGrpMsg.OrNull()?.Text = isMoved ? Translate("inbox_daily_login_streak_moved_msg")
            : string.Format(CultureInfo.CurrentCulture, Translate(isTimed ? "daily_bonus_inbox_message_short" : "daily_bonus_inbox_message"), streakDay.day, words);
    }

    private IEnumerator DoUpdateRewardTimer(DateTime endTime, Label? timerText)
    {
        while (this.Exists())
        {
            timerText.OrNull()?.Text = TimeLeft(endTime - CurrentTime.Now().ToLocalTime());
            yield return 1f;
        }
    }
}

/// <summary>Shows its template as it is.</summary>
public class InboxDripSequenceRewardUIController : InboxListItemChildUi
{
    private InboxDripSequenceModel? model;

    public override void Init(IInboxMsgModel data) => model = data as InboxDripSequenceModel;

    protected override void OnClickAcceptSubCtrl()
    {
        base.OnClickAcceptSubCtrl();
        okBtn.OrNull()?.Interactable = model == null;
    }
}
