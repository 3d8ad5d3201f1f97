/// <summary>Whether the day's coins and the club's perks are still to be had. They lie in the inbox, unless the login streak pays the coins.</summary>
public partial class DailyBonusNetwork
{
    public string rewardTitle = "daily_return_bonus_title";
    public string rewardMsg = "daily_bonus_combo_message";
    public string rewardTitleBtn = "collect_text";
    public int rewardAmt = 3000;
    public float checkTimeout = 900;
    public int maxNumRetries = 3;

    private const float Day = 86400;

    private double lastDailyCoinsRewardedTime;
    private double lastDailyClubBonusRewardedTime;
    private double lastCheckTime;
    private double lastShowTime;
    private double lastLocalNotifTime;
    private bool inProgress;

    /// <summary>The same from the first question until something is claimed.</summary>
    private string? networkCacheBust;
    private int numRetries;

    static DailyBonusNetwork() => Locator.AddReset(static () => Inst = new());

    public static DailyBonusNetwork Inst { get; private set; } = new();

    public bool IsDailyBonusReady { get; private set; }

    public bool IsPerksReady { get; private set; }

    private static IIntegratedNetwork Network => Services.Of<IIntegratedNetwork>();

    private static ClaimBook Claims => ClaimBook.Inst;

    private static ZOZNetworkError Taken => new() { code = ZOZNetworkError.NOT_QUALIFIED };

    private static string CoinsOfTheDay => $"coins of the day, {PlayerData.GetPlayerData().userId}";

    private static string PerksOfTheDay => $"perks of the day, {PlayerData.GetPlayerData().userId}";

    private bool IsNothingNew => IsWithin(Day, lastDailyCoinsRewardedTime) && IsWithin(Day, lastDailyClubBonusRewardedTime) && !IsInboxRewardVideoInWatchCoolDown
        || IsWithin(checkTimeout, lastCheckTime);

    /// <param name="handle">Hears whether to show the dialog, whether to send the notification, and what to say.</param>
    public void CheckDailyBonus(bool forceCheck, Action<bool, bool, string?>? handle)
    {
        if (!forceCheck && (inProgress || IsNothingNew))
        {
            handle?.Invoke(false, false, null);
            return;
        }
        HOKU.Info("Checking Daily Bonus", HOKU.Topic.PLAYERDATA);
        (inProgress, lastCheckTime) = (true, Clock.Time);
        networkCacheBust ??= Guid.NewGuid().ToString();
        UIAnalyticHelper.SendLegacyUIEvent("daily_bonus_check", networkCacheBust);
        Network.Api<lorvane.player.dailybonus>().Post(new()
        {
            uuid = PlayerData.GetPlayerData().userId, dailyBonusTimeZone = TimeUtils.CurrentTimeZone.StandardName, error = networkCacheBust,
        }).Call(reply =>
        {
            inProgress = false;
            if (reply is { Success: true, response: { } today })
                Answer(today, handle);
            else
                Fail(handle);
        }, RetryPolicy.ZOZ_NOTIMEOUT);
    }

    public void ClaimDailyCoins(Action<ZOZNetworkError?>? handler)
    {
        var claim = CoinsOfTheDay;
        Claims.Ask(claim, number => Request(
            Network.Api<lorvane.player.dailybonus.claim>().Post(PlayerData.GetPlayerData().userId ?? "", TimeUtils.CurrentTimeZone, number), (_, error) =>
            {
                if (error == null)
                    (IsDailyBonusReady, lastDailyCoinsRewardedTime, networkCacheBust, numRetries) = (false, Clock.Time, null, 0);
                if ((error == null || ZOZNetworkError.IsRefusal(error.code)) && !Claims.Close(claim))
                    error ??= Taken;
                handler?.Invoke(error);
            }));
    }

    public void ClaimDailyPerks(Action<ClubsOperationError?>? handler)
    {
        var (clubs, claim) = (ClubsOperationManager.Inst, PerksOfTheDay);
        Claims.Ask(claim, number => clubs.ClaimDailyPerkReward(clubs.GetMyCachedClubIdWithoutNetworkCall(), number, (_, error) =>
        {
            if (error == null)
                (IsPerksReady, lastDailyClubBonusRewardedTime, networkCacheBust, numRetries) = (false, Clock.Time, null, 0);
            if ((error == null || ZOZNetworkError.IsRefusal(error.code)) && !Claims.Close(claim))
                error ??= new ClubsOperationError(Taken);
            handler?.Invoke(error);
        }));
    }

    public void Request(IEndpointExecutor<ZOZMetaDataModel> endpointExecutor, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) =>
        Network.Ask(endpointExecutor, handler);

    /// <summary>Only until the player knows the inbox.</summary>
    public void ShowDailyBonusDialog(string? msg)
    {
        if (IsWithin(checkTimeout, lastShowTime) || FlagInventory.Inst.InboxTutorialDone)
            return;
        Services.Of<IGenericDialogManager>().Alert(rewardTitle, msg ?? "", rewardTitleBtn, () =>
        {
            lastShowTime = Clock.Time;
            InboxHudButtonUIController.Inst.OrNull()?.EnableGreenArrow();
            FlagInventory.Inst.InboxTutorialDone = true;
        });
    }

    public void SendDailyBonusLocalNotification()
    {
        if (IsWithin(checkTimeout, lastLocalNotifTime))
            return;
        lastLocalNotifTime = Clock.Time;
        LocalNotificationManager.Inst.OrNull()?.SendNotificationByType(LocalNotificationType.DAILY_BONUS, 0);
    }

    /// <summary>Zero is never.</summary>
    private static bool IsWithin(double seconds, double time) => time > 0 && Clock.Time - time < seconds;

    private void Answer(lorvane.player.dailybonus.DailyBonusModel today, Action<bool, bool, string?>? handle)
    {
        (IsDailyBonusReady, IsPerksReady) = (!today.dailyCoinClaimed || Claims.IsUnanswered(CoinsOfTheDay),
            !today.dailyPerkClaimed || Claims.IsUnanswered(PerksOfTheDay));
        UIAnalyticHelper.SendLegacyUIEvent("daily_bonus_check_result", IsDailyBonusReady.ToString(), IsPerksReady.ToString());
        // A video that can be watched is something to collect, too.
        var isReady = IsDailyBonusReady || IsPerksReady || !IsInboxRewardVideoInWatchCoolDown && !IsInboxRewardVideoInDismissedCooldown;
        var isSilent = InboxCfg.Inst.suppressDailyBonusDialog || LoginStreakCfgDB.Inst is { dailyBonusConsolidationOn: true };
        handle?.Invoke(isReady && !isSilent, isReady, isReady ? rewardMsg : null);
    }

    /// <summary>Who asked isn't kept waiting for the next try.</summary>
    private void Fail(Action<bool, bool, string?>? handle)
    {
        UIAnalyticHelper.SendLegacyUIEvent("daily_bonus_check_result", "daily bonus request failed");
        HOKU.Warn("daily bonus request failed");
        if (++numRetries <= maxNumRetries)
            CheckDailyBonus(true, null);
        else
        {
            numRetries = 0;
            HOKU.Warn("daily bonus retry stopped");
        }
        handle?.Invoke(false, false, null);
    }
}
