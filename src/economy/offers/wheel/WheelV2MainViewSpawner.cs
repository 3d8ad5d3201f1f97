/*
 * Opens the wheel's screen and ends its coroutine when that screen has gone. Each way in checks
 * the feature flag first and then leads to DoShow, which loads the view, lets the given delegate
 * show it and polls until it is inactive. A new wheel has its tier, level and state stored before
 * it is shown, and a recovered one reads them back.
 */
using System.Collections;
using static WheelV2ProgressionState;

/// <summary>The way to the wheel. Each operation answers a handle that ends when the wheel has closed, or null while there is no wheel.</summary>
public interface IWheelV2MainViewSpawner
{
    CoroutineHandle? ShowWheelV2MainView(Action? onWheelClosed);

    /// <summary>A new wheel from the end of the world.</summary>
    CoroutineHandle? ShowWheelV2MainView(Action? onWheelClosed, int freeTierOverride, int endOfWorldLevel);

    CoroutineHandle? ShowWheelV2MainView(WheelV2ProgressionState progressionState);

    /// <summary>Takes up a wheel that the player left, with the same prize.</summary>
    void RecoverWheelV2Session();
}

/// <inheritdoc cref="IWheelV2MainViewSpawner"/>
public class WheelV2MainViewSpawner(IWheelV2ConfigWrapper config, IWheelV2SyncDataService syncData, IWheelV2Analytics analytics, IUpdateMgrService updateMgr)
    : IWheelV2MainViewSpawner
{
    private const int PaidTier = 1;
    private const float Interval = 0.1f;

    public CoroutineHandle? ShowWheelV2MainView(Action? onWheelClosed)
    {
        if (!config.IsFeatureFlagEnabled())
            return null;
        analytics.SendFreeWheelSpawnAnalytic();
        // The callback is handed over twice, for two different cases: DoShow runs it when no view
        // comes, and otherwise the view holds it for its close.
        return updateMgr.StartSequence(DoShow(onWheelClosed, view =>
        {
            view.SetOnViewClosedCallback(onWheelClosed);
            view.Show(null);
        }));
    }

    public CoroutineHandle? ShowWheelV2MainView(Action? onWheelClosed, int freeTierOverride, int endOfWorldLevel)
    {
        if (!config.IsFeatureFlagEnabled())
            return null;
        analytics.SetEndOfWorldLevel(endOfWorldLevel);
        syncData.SetWheelV2FreeTier(freeTierOverride);
        config.FreeSpinTier = freeTierOverride;
        syncData.SetEndOfWorldLevel(endOfWorldLevel);
        // A slice left from an earlier wheel would be taken as the prize of this one, since a
        // stored index wins over a new draw.
        syncData.ResetWheelV2SpinRewardIndex();
        syncData.SetWheelV2ProgressionState(FreeSpinAvailable);
        syncData.Flush();
        return ShowWheelV2MainView(onWheelClosed);
    }

    public CoroutineHandle? ShowWheelV2MainView(WheelV2ProgressionState progressionState) =>
        config.IsFeatureFlagEnabled() ? updateMgr.StartSequence(DoShow(null, view => view.Show(progressionState))) : null;

    public void RecoverWheelV2Session()
    {
        if (!config.IsFeatureFlagEnabled())
            return;
        var state = syncData.GetWheelV2ProgressionState();
        // Without a stored slice there is no free prize to hand out, so FreeRewardsAvailable is
        // shown as FreeSpinAvailable; only the local value changes, not the stored one. A paid
        // spin gets its slice drawn here and keeps its state.
        if (!syncData.HasWheelV2SpinRewardIndex())
        {
            if (state == FreeRewardsAvailable)
                state = FreeSpinAvailable;
            else if (state == PremiumRewardsAvailable)
                DrawPaidSlice();
        }
        analytics.SetEndOfWorldLevel(syncData.GetEndOfWorldLevel());
        var reached = syncData.GetIslandTrackAndLevel();
        analytics.SetIslandTrackAndLevel(reached.trackId, reached.level);
        analytics.SendReturnDipsAnalytic();
        config.FreeSpinTier = syncData.GetWheelV2FreeTier();
        ShowWheelV2MainView(state);
    }

    /// <summary>
    /// Without a paid wheel in the config nothing is stored, and the draw is left to the start of
    /// the spin.
    /// </summary>
    private void DrawPaidSlice()
    {
        if (config.TryGetPaidWheelContentConfig(PaidTier) is not { } wheel)
            return;
        wheel.DrawRandomRewardFromContentConfig(out _, out var index, -1);
        syncData.SetWheelV2SpinRewardIndex(index);
        syncData.Flush();
    }

    /// <summary>A wheel that cannot come counts as closed, so that what waits for it goes on.</summary>
    private static IEnumerator DoShow(Action? onWheelClosed, Action<IWheelV2MainView> show)
    {
        IWheelV2MainView? shown = null;
        var isAnswered = false;
        WheelV2MainView.LoadAndCall(view =>
        {
            shown = view.OrNull();
            isAnswered = true;
            if (shown != null)
                show(shown);
        }, true, true);
        // The load calls back on failure too, with no view, so this wait ends either way.
        while (!isAnswered)
            yield return Interval;
        if (shown == null)
        {
            onWheelClosed?.Invoke();
            yield break;
        }
        while (shown.Exists() && shown.IsActiveAndEnabled)
            yield return null;
    }
}
