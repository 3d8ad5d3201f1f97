/// <summary>The day's reward, from the server's hands into the player's.</summary>
public partial class LoginStreakController
{
    private const string ChestSource = "loginstreak";

    /// <summary>The red stars' time of the claimed day hasn't begun. Whoever lost the program over his claim still has it to come.</summary>
    private bool IsTimeOwed => LoginStreakModel is { } model && GetRewardItemForRewardId(CurrentBonusStreakDay)?.rewardType == RewardType.RSB_TIMER
        && TimerSyncData.Inst.redStarBoosterTimer.begun.Data < DateTimeOffset.FromUnixTimeSeconds(model.nextCollectTime).AddDays(-1).UtcTicks;

    /// <summary>Calls back once everything is there; never after a failure.</summary>
    public void SendNetworkPostForRewardCollect(Action<bool>? callback) => _loginStreakNetwork.Post(result =>
    {
        if (result == LoginStreakNetwork.Result.FAILURE)
            LogError(" LoginStreak SendPostRequest => FAILURE ");
        if (result != LoginStreakNetwork.Result.SUCCESS)
            return;
        CheckForTimedRewardsAndUpadteInbox();
        if (_loginStreakView == null)
            LogError(" LoginStreakController => SendNetworkPostForRewardCollect => null LoginStreakView instance on server success response callback ");
        else if (_loginStreakView.IsShowing() && LoginStreakModel is { } shown)
            _loginStreakView.UpdateNextCollectTimer(shown);
        InboxManager.Inst.Refresh();
        if (LoginStreakModel is not { } model)
            LogError(" LoginStreak SendPostRequest => LoginStreakModel null, skipping syncs ");
        else if (model.rewardGiven == null)
            LogError(" LoginStreak SendPostRequest => LoginStreakModel.rewardGiven null, skipping syncs ");
        else
            Fetch(model.rewardGiven, callback);
    });

    /// <summary>Most timers are the server's; the one of the red stars runs on the client.</summary>
    public void CheckForTimedRewardsAndUpadteInbox()
    {
        if (GetRewardItemForRewardId(CurrentBonusStreakDay) is not { } reward || !IsTimedReward(reward))
            return;
        var timers = TimerSyncData.Inst;
        if (IsTimeOwed)
        {
            timers.ActivateTimer(reward.rewardSubtype, timers.redStarBoosterTimer, false);
            timers.loginStreakTimer.Reset();
            if (TimerCfgDB.Inst?.GetTimerCfgById(reward.rewardSubtype ?? "") is { } timer)
                timers.loginStreakTimer.AddMinute(timer.duration, false);
            timers.Flush();
            if (LeaderboardV2Manager.GetCurrentEvent() != null)
                Services.Of<ILeaderboardV2Manager>().TryGetOrCreateCurrentEventPlayerData()?.AddRedStarBoosterTime(true);
        }
        LorvaneSyncNamespaces.SyncName(timers, static (success, error) =>
        {
            if (!string.IsNullOrEmpty(error))
                LogError(" LoginStreak => could not fetch the timers: " + error);
            else if (success)
                InboxManager.Inst.Refresh();
        });
    }

    /// <param name="onDone">Gets the dialog in which the chest opens.</param>
    public void CollectMilestoneChestReward(LoginStreakDay day, Action<GiftBoxRewardManager?>? onDone)
    {
        if (GetRewardItemForRewardId(day) is not { } reward)
            return;
        var (id, coins) = (reward.rewardSubtype ?? "", PlayerData.GetPlayerData().GetCoins());
        var contents = GiftBoxRewardData.Inst.OrNull()?.ApplyRewards(id, ChestSource, null, decrementInventory: true);
        var type = GiftBoxDBCfg.Inst?.GetGiftBoxById(id)?.giftboxType ?? GiftBoxType.wood_box;
        GiftBoxRewardManager.LoadAndCall(dialog =>
        {
            if (dialog.Exists())
                dialog.InitializedAndShow(coins, contents, type, id, isFromLoginStreak: true, onHideFinished: GiftBoxSequenceFinishedHiding);
            else
                GiftBoxSequenceFinishedHiding();
            onDone?.Invoke(dialog);
        }, callOnFailure: true, activityIndicator: true, deferredShow: false);
    }

    public void GiftBoxSequenceFinishedHiding()
    {
        if (LoginStreakView.TriggerDipsOnHideFinished)
            DIPSCfg.Inst?.Trigger(LoginStreakView.DipsTriggerAfterHide, "", "", false, null);
    }

    private static void LogError(string text) => HOKU.Error(text, HOKU.Topic.LOGIN_STREAK);

    private static void Fetch(string rewardGiven, Action<bool>? callback)
    {
        if (rewardGiven.Contains("coin"))
            PlayerNetwork.Inst.Get(result =>
            {
                if (result == PlayerNetwork.Result.SUCCESS)
                    callback?.Invoke(true);
                else if (result == PlayerNetwork.Result.FAILURE)
                    LogError(" LoginStreakController => SendPostRequest => PlayerNetwork.Inst.Get FAILURE ");
            }, false);
        else
            LorvaneSyncNamespaces.SyncName(StoreInventory.Inst, (success, error) =>
            {
                if (!string.IsNullOrEmpty(error))
                    LogError(" LoginStreak SendPostRequest => Failure LorvaneSyncNamespaces.SyncName => StoreInventory.Inst ");
                else if (success)
                    callback?.Invoke(true);
            });
    }
}
