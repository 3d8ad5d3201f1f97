/// <summary>
/// Carry the state of the daily inbox rows from InboxDailyRewardMgr, which fills them, to the UI
/// controller whose type each model names. They hold plain values and decide nothing themselves. A
/// freshly made model reads as "nothing to take", which is what shows until the manager has its
/// answers.
/// </summary>
public class InboxDailyCoinModel : IInboxMsgModel
{
    public IBenefitEffect? dailyBonusCoinsBenefit;

    /// <summary>Today's coins were not taken yet.</summary>
    public bool isReady;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxDailyBonusCoinsUIController);
}

/// <summary>Tells that the daily coins come with the login streak now.</summary>
public class InboxDailyCoinConsolidationModel : IInboxMsgModel
{
    public bool isReady;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxDailyCoinConsolidationUIController);
}

public class InboxDailyPerkModel : IInboxMsgModel
{
    /// <summary>
    /// Null until the current perk was asked for, and empty when that answer came but the perks are
    /// not ready.
    /// </summary>
    public BenefitEffect[]? perkBenefits;
    public bool isEnabled;
    public bool isPerkReady;
    public bool notInAClub;
    /// <summary>
    /// Starts true, so that a model whose club is still being looked up is not mistaken for a
    /// player without a club.
    /// </summary>
    public bool networkNotReady = true;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxDailyPerksRewardsUIController);
}

public class InboxRewardVideoModel : IInboxMsgModel
{
    public bool isReady;
    public bool isDismissed;
    public bool isInCoolDown;
    public bool isCapped;
    public int rewardAmount;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxRewardVideoUIController);
}

public class InboxLoginStreakModel : IInboxMsgModel
{
    public bool isReady;
    public bool isTimerActive;
    /// <summary>
    /// Set together with isReady, so it is not null once that is true.
    /// </summary>
    public LoginStreakDay? streakDay;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxLoginStreakRewardUIController);
}

public class InboxDripSequenceModel : IInboxMsgModel
{
    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxDripSequenceRewardUIController);
}
