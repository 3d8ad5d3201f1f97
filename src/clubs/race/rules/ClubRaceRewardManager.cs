using System.Collections;

/// <summary>Takes the reward of a race that is over, and shows it.</summary>
public interface IClubRaceRewardManager
{
    void CollectReward(Action<bool>? callback);

    bool CanCollectReward();

    /// <summary>What was collected last.</summary>
    void ShowLastReward(Action? onShow);

    bool ServerSyncInProcess();
}

public sealed class ClubRaceRewardManager(IClubRaceClubService clubService, IClubRaceDataService data, IStoreInventory inventory, IPlayerNetwork playerNetwork,
    IUpdateMgrService updateMgr, IPlayerDataWrapper playerData, IRewardClaimCenter rewardClaim, IGenericDialogManager dialogs) : IClubRaceRewardManager
{
    private const string Source = "club_race";
    private const float SecondsBetweenLooks = 0.1f, LongestWait = 4;

    private List<ClubRaceServerRewardsToDisplayModel> rewardsToDisplay = [];
    private string lastRewardGiftBoxId = "";
    private bool serverSyncInProcess;
    private long coinsBeforeGiftBox;

    /// <summary>The race whose reward was asked for and not seen since: its answer was lost, or its goods came too late. The server repeats itself.</summary>
    private string? unseenEvent;

    public bool CanCollectReward() => data.GetParticipant() is { } me && (!me.rewarded || unseenEvent == data.GetExistingClubRace()?.eventId)
        && data.GetClub(clubService.GetClubId()) is { rank: > 0 };

    public bool ServerSyncInProcess() => serverSyncInProcess;

    public void CollectReward(Action<bool>? callback)
    {
        if (!CanCollectReward())
        {
            HOKU.Error("ClubRaceRewardManager.CollectReward player is not eligible for reward", HOKU.Topic.CLUB_RACE);
            callback?.Invoke(false);
            return;
        }
        var indicator = new ActivityIndicator();
        coinsBeforeGiftBox = playerData.GetCoins();
        unseenEvent = data.GetExistingClubRace()?.eventId;
        data.CollectReward((success, answer) =>
        {
            if (success)
                (rewardsToDisplay, lastRewardGiftBoxId) = (answer!.rewardsToDisplay, answer.giftBoxId);
            indicator.Dispose();
            callback?.Invoke(success);
        });
    }

    public void ShowLastReward(Action? onShow)
    {
        if (rewardsToDisplay.Count == 0)
            HOKU.Error("ClubRaceRewardManager.ShowLastReward does not have any rewards to show", HOKU.Topic.CLUB_RACE);
        else
            updateMgr.StartSequence(DoShowLastReward(onShow));
    }

    private IEnumerator DoShowLastReward(Action? onShow)
    {
        var indicator = new ActivityIndicator();
        yield return new RunAfterCurrentCoroutine(_ => indicator.Dispose());
        SyncWithServer();
        var waited = 0f;
        while (serverSyncInProcess && waited <= LongestWait)
        {
            yield return SecondsBetweenLooks;
            waited += Clock.Delta;
        }
        indicator.Dispose();
        if (waited >= LongestWait)
        {
            dialogs.Alert("timeout_title_label", "server_busy_msg_label");
            yield break;
        }
        unseenEvent = null;
        try
        {
            var shown = rewardsToDisplay.ConvertAll(static one => (IRewardShowCfg)new RewardShowCfg(one.rewardNum, Enum.Parse<RewardType>(one.rewardType), one.rewardSubtype));
            rewardClaim.ShowChestRewardSequenceForServerReward(coinsBeforeGiftBox, shown, lastRewardGiftBoxId, null, onShow, RewardClaimCenterWrapper.RewardSource.ClubRace);
        }
        catch (Exception error)
        {
            HOKU.Error("ClubRaceRewardManager.DoShowLastReward", HOKU.Topic.CLUB_RACE, error);
        }
    }

    private void SyncWithServer()
    {
        serverSyncInProcess = true;
        PaidByServer.Fetch(playerNetwork, inventory, Source, (what, success) =>
        {
            if (!success)
                HOKU.Error($"ClubRaceRewardManager.SyncWithServer {what} sync failed", HOKU.Topic.CLUB_RACE);
            if (what == PaidByServer.Coins)
                VexoHud.Inst.OrNull()?.UpdateCoins(playerData.GetCoins(), true);
        }, () => serverSyncInProcess = false);
    }
}
