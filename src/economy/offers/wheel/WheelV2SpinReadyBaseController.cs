/*
 * Holds what the faces of the wheel share: reading the slices of Content for display, and the
 * frame of a spin. StartWheelSpin in a subclass calls BeginSpin, gets the slice from
 * GetSpinRewardId, lets the view turn, and has EndSpin claim the prize when the wheel has stopped.
 * The slice is stored before the wheel turns, so a spin that is broken off ends on the same one
 * next time. The view has to be registered before the info panel methods are called, as they use
 * it.
 */
using System.Globalization;

public interface IWheelV2SpinReadyBaseController
{
    void OnViewShow();

    void OnViewClosed();

    void StartWheelSpin();

    void InfoPanelOpened();

    void InfoPanelClosed();

    FastList<Sprite?> GetRewardSpritesFromConfig();

    FastList<int> GetRewardAmountsFromConfig();

    FastList<float> GetRewardOddsFromConfig();

    string ConvertConfigOddsToPercentage(float odds);

    bool IsWheelSpinning { get; }
}

/// <summary>One face of the wheel: what its slices hold, and a spin from its start to the claimed prize.</summary>
public abstract class WheelV2SpinReadyBaseController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils, IWheelV2Analytics analytics,
    IWheelV2ConfigWrapper configWrapper, IRewardCfgDB rewardCfg, IRewardVisualCfg rewardVisualCfg, IWheelV2SyncDataService syncData)
    : FullScreenViewController<IWheelV2SpinReadyBaseView>(fullScreenManager, hardwareUtils), IWheelV2SpinReadyBaseController
{
    /// <summary>The slice that every spin ends on, or -1.</summary>
    public static int RewardIndexOverride = -1;

    private const int Capacity = 64;
    private const float Rounding = 0.001f;
    private const string SourceType = "wheel_spin_v2";

    private bool hasInfoPanel;

    public bool IsWheelSpinning { get; private set; }

    protected IWheelV2Analytics Analytics => analytics;

    protected IWheelV2ConfigWrapper ConfigWrapper => configWrapper;

    protected IWheelV2SyncDataService WheelV2SyncDataService => syncData;

    protected abstract WheelV2WheelContentConfig? Content { get; }

    public abstract void OnViewShow();

    public abstract void StartWheelSpin();

    /// <summary>
    /// A view that closes with its panel open would otherwise leave its back button handler
    /// registered.
    /// </summary>
    public virtual void OnViewClosed() => InfoPanelClosed();

    public void InfoPanelOpened()
    {
        // Keeps registering and unregistering in pairs: a second open adds no second handler.
        if (hasInfoPanel)
            return;
        hasInfoPanel = true;
        _hardwareUtils.RegisterBackButtonEvent(_view!.ScreenKey, _view.ClickInfoExitButton);
    }

    public void InfoPanelClosed()
    {
        if (!hasInfoPanel)
            return;
        hasInfoPanel = false;
        _hardwareUtils.UnregisterBackButtonEvent(_view!.ScreenKey, _view.ClickInfoExitButton);
    }

    public FastList<Sprite?> GetRewardSpritesFromConfig() => ForEachSlice(slice => GetRewardVisualEntry(slice.rewardId)?.Sprite);

    /// <summary>
    /// An unknown reward counts as 0 and stays in the list, so amounts and sprites keep the same
    /// index.
    /// </summary>
    public FastList<int> GetRewardAmountsFromConfig() => ForEachSlice(slice => GetRewardItem(slice.rewardId)?.GetAmount() ?? 0);

    public FastList<float> GetRewardOddsFromConfig() => Content?.GetRewardOdds() ?? new FastList<float>(Capacity);

    public WheelV2RewardConfig[] GetWheelSliceRewardConfigs() => Content?.wheelSlices ?? [];

    /// <summary>Whole percents without decimals.</summary>
    public string ConvertConfigOddsToPercentage(float odds)
    {
        // 0.25 gives 25 and prints as 25%, while 0.125 gives 12.5, which is 0.5 off a whole
        // number, and prints as 12.50% where the culture uses a decimal point. The tolerance lets
        // a float that misses a whole number by a hair still print whole.
        var percent = odds * 100;
        return string.Format(CultureInfo.CurrentCulture, MathF.Abs(percent - MathF.Round(percent)) < Rounding ? "{0:0}%" : "{0:0.00}%", percent);
    }

    protected abstract string GetErrorMsgForWheelSliceIndex();

    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    /// <summary>The slice that is stored already, or else one that is drawn and stored now, before the wheel turns.</summary>
    protected void GetSpinRewardId(out string rewardId, out int rewardIndex)
    {
        // A stored slice wins over RewardIndexOverride, which matters only for a new draw. The
        // stored index has to lie within the slices of Content.
        if (syncData.HasWheelV2SpinRewardIndex())
        {
            rewardIndex = syncData.GetWheelV2SpinRewardIndex();
            rewardId = GetWheelSliceRewardConfigs()[rewardIndex].rewardId;
            return;
        }
        Content!.DrawRandomRewardFromContentConfig(out rewardId, out rewardIndex, RewardIndexOverride);
        syncData.SetWheelV2SpinRewardIndex(rewardIndex);
        syncData.Flush();
    }

    protected void BeginSpin() => IsWheelSpinning = true;

    protected void EndSpin(string rewardId, Action onRewardClaimed)
    {
        // Cleared before the claim, so the wheel no longer counts as spinning when the reward
        // sequence runs its callback.
        IsWheelSpinning = false;
        ClaimAndShowRewardSequence(rewardId, onRewardClaimed);
    }

    protected virtual void ClaimAndShowRewardSequence(string rewardId, Action onRewardClaimed) =>
        new RewardClaimCenterWrapper().ClaimAndShowRewardSequence(Prefixed(rewardId), SourceType, "", onRewardClaimed);

    /// <summary>
    /// Slices name their rewards without the prefix that the reward config uses: gold becomes
    /// rw_gold.
    /// </summary>
    private static string Prefixed(string rewardId) => "rw_" + rewardId;

    private FastList<T> ForEachSlice<T>(Func<WheelV2RewardConfig, T> read)
    {
        var list = new FastList<T>(Capacity);
        foreach (var slice in GetWheelSliceRewardConfigs())
            list.Add(read(slice));
        return list;
    }

    private IRewardItem? GetRewardItem(string rewardId)
    {
        // Of a reward with several items only the first is used; one without any is logged and
        // gives null.
        var found = rewardCfg.GetIRewards(Prefixed(rewardId)).FirstOrDefault();
        if (found == null)
            HOKU.Error(GetErrorMsgForWheelSliceIndex(), HOKU.Topic.WHEEL_V2, Prefixed(rewardId));
        return found;
    }

    private IRewardVisualCfgEntry? GetRewardVisualEntry(string rewardId)
    {
        // An unknown reward is logged twice: by GetRewardItem with the prefix, and here without
        // it.
        var found = GetRewardItem(rewardId) is { } item ? rewardVisualCfg.GetConfig(item) : null;
        if (found == null)
            HOKU.Error(GetErrorMsgForWheelSliceIndex(), HOKU.Topic.WHEEL_V2, rewardId);
        return found;
    }
}
