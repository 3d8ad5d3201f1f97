/*
 * Builds the wheel's analytics events and sends them through the analytics service. Each Send
 * method describes its event in a delegate, which the private Send runs inside Guard.Run. Phase,
 * tier and island are worked out when the event is built, from the stored progression state, the
 * config and the levels set beforehand. Callers must therefore set the island or end-of-world
 * level first, and send an event before they move the state on.
 */
using System.Runtime.CompilerServices;

/// <summary>Reports what the player does at the wheel. Reward ids come without "rw_".</summary>
public interface IWheelV2Analytics
{
    void SendFreeWheelSpawnAnalytic();

    void SendLetsGoClickAnalytic();

    void SendFreeSpinStartAnalytic(string rewardId);

    void SendRewardCollectedAnalytic(string rewardId);

    void SendInfoClickAnalytic();

    void SendPaidWheelShowAnalytic();

    void SendPurchaseClickAnalytic();

    void SendPaidSpinStartAnalytic(string rewardId);

    void SendExitClickAnalytic(bool exit);

    void SendReturnDipsAnalytic();

    void SetEndOfWorldLevel(int level);

    void SetIslandTrackAndLevel(int track, int level);
}

/// <inheritdoc cref="IWheelV2Analytics"/>
public class WheelV2Analytics(ILorvaneAnalyticsV2Service analytics, IWheelV2ConfigWrapper config, IWheelV2SyncDataService syncData) : IWheelV2Analytics
{
    public const string WHEEL_V2_ACTION = "wheel_spin_v2";

    private const string PaidTier = "1";

    /// <summary>
    /// Stays in force until it is set again; 0 or less hands over to the island track and level.
    /// </summary>
    private int _endOfWorldLevel;
    private int _islandTrack;
    private int _islandLevel;

    /// <summary>
    /// Rests on the numeric order of the states: 0 to 2 are free, so Unavailable counts as free
    /// too, and 3 to 5 are paid.
    /// </summary>
    private bool IsFree => syncData.GetWheelV2ProgressionState() <= WheelV2ProgressionState.FreeRewardsAvailable;

    private string Phase => IsFree ? "free" : "paid";

    private string FreeTier => $"{config.FreeSpinTier}";

    /// <summary>
    /// The end-of-world level goes first. With 12 there the result is "zudizaz,12", whatever the
    /// island; with 0, track 1 and level 40 it is "1,40".
    /// </summary>
    private string Island => _endOfWorldLevel > 0 ? $"zudizaz,{_endOfWorldLevel}" : $"{_islandTrack},{_islandLevel}";

    public void SendFreeWheelSpawnAnalytic() => Send(() => Event("free_wheel_spawn").value_varchar6(Island));

    public void SendLetsGoClickAnalytic() => Send(static () => Event("lets_go_click"));

    public void SendFreeSpinStartAnalytic(string rewardId) =>
        Send(() => Event("free_spin_start").value_varchar3(rewardId).value_varchar4(FreeTier).value_varchar6(Island));

    public void SendRewardCollectedAnalytic(string rewardId) =>
        Send(() => Event("reward_collected").value_varchar3(rewardId).value_varchar4(Phase).value_varchar6(Island));

    /// <summary>
    /// The phase takes value_varchar4 here, so the tier moves to value_varchar5, while the spin
    /// start events have the tier in value_varchar4.
    /// </summary>
    public void SendInfoClickAnalytic() => Send(() => Event("info_click").value_varchar4(Phase).value_varchar5(IsFree ? FreeTier : PaidTier));

    public void SendPaidWheelShowAnalytic() => Send(() => Event("paid_wheel_show").value_varchar6(Island));

    public void SendPurchaseClickAnalytic() => Send(() =>
    {
        // The product may be unknown. The event is still sent then, with a null currency and a
        // price of 0.
        var product = IAPProducts.GetProduct(config.GetPaidSpinSku());
        return Event("purchase_click").value_varchar3(config.GetPaidSpinSku()).value_varchar4(product?.LocalCurrencyCode).value_int(product?.PriceInCents ?? 0);
    });

    public void SendPaidSpinStartAnalytic(string rewardId) =>
        Send(() => Event("paid_spin_start").value_varchar3(rewardId).value_varchar4(PaidTier).value_varchar6(Island));

    public void SendExitClickAnalytic(bool exit) => Send(() => Event("exit_click").value_varchar3(exit ? "exit" : "continue"));

    public void SendReturnDipsAnalytic() => Send(() => Event("return_dips").value_varchar4(Phase).value_varchar6(Island));

    public void SetEndOfWorldLevel(int level) => _endOfWorldLevel = level;

    public void SetIslandTrackAndLevel(int track, int level) => (_islandTrack, _islandLevel) = (track, level);

    private static IUIEventBuilder Event(string what) => new UIEventBuilder().action(WHEEL_V2_ACTION).value_varchar2(what);

    /// <summary>
    /// The delegate is run inside the guarded action, so an exception while reading state, config
    /// or product is handled just like one while sending. The compiler fills in the name of the
    /// calling method for the error text, so callers leave that argument out.
    /// </summary>
    private void Send(Func<IUIEventBuilder> build, [CallerMemberName] string name = "") =>
        Guard.Run($"{nameof(WheelV2Analytics)}.{name} exception", HOKU.Topic.WHEEL_V2, () => analytics.SendUIEvent(build().Build()));
}
