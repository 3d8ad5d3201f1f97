/// <summary>Shows one reward on a full screen. Callers wait for the callbacks, so they run also where there is nothing to show.</summary>
public static class SingleRewardAssetLoader
{
    /// <summary>
    /// Looks the reward up by id and goes on to the next overload, where a null from the database
    /// ends with the callbacks run.
    /// </summary>
    public static void LoadSingleRewardAsset(string rewardId, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback, bool showFccBg, bool showBetupV2Day, bool showBetupV2Night) =>
        LoadSingleRewardAsset(RewardCfgDB.Inst.GetSingleReward(rewardId), didStartHideCallback, didFinishHideCallback, didFinishShowCallback,
            showFccBg, showBetupV2Day, showBetupV2Night);

    public static void LoadSingleRewardAsset(IRewardItem? rewardItem, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback, bool showFccBg, bool showBetupV2Day, bool showBetupV2Night)
    {
        if (rewardItem == null)
        {
            HOKU.Error("There is no reward to show", HOKU.Topic.REWARDS);
            // Runs before this method returns, so a caller must be ready for its callbacks at
            // once.
            EndAtOnce(didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
            return;
        }
        // RewardVisualCfgWrapper gives null for a decoration. The screen then comes with its texts
        // but without sprite and material.
        var looks = Services.Of<IRewardVisualCfg>().GetConfig(rewardItem);
        LoadSingleRewardAsset(new SingleRewardSequenceData(rewardItem, rewardItem.GetLocalizedName(),
            rewardItem.DisplayText(useIcon: false, useItemName: false, showXPrefix: true), rewardItem.GetLocalizedDescrption(),
            rewardItem.GetRewardItemForAnalytic(), looks?.Sprite, looks?.GetMaterial(RewardMaterialSetting.Normal), showFccBg, showBetupV2Day,
            showBetupV2Night), didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
    }

    /// <summary>
    /// The other overloads end here once they have a reward. The view arrives in a callback, so the
    /// screen need not be there when this returns; what a caller wants to do afterwards belongs in
    /// the three callbacks.
    /// </summary>
    public static void LoadSingleRewardAsset(SingleRewardSequenceData rewardData, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback) =>
        Sole<SingleRewardSequence>.UseInTurn(view =>
        {
            // callOnFailure lets this callback run without a view too; otherwise the caller would
            // wait for ever.
            if (!view.Exists())
            {
                HOKU.Error("The screen for a single reward could not be loaded", HOKU.Topic.REWARDS);
                EndAtOnce(didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
                return;
            }
            view.controller = new SingleRewardSequenceController(view);
            view.controller.ShowSingleRewardSequence(rewardData, didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
        }, callOnFailure: true, activityIndicator: true);

    /// <summary>For callers that wait for a screen which cannot come.</summary>
    public static void EndAtOnce(Action? hideStarted, Action? hideFinished, Action? showFinished)
    {
        // The same order as on a real screen: shown, hiding begun, hidden. Steps of a caller that
        // build on one another can rely on it.
        showFinished?.Invoke();
        hideStarted?.Invoke();
        hideFinished?.Invoke();
    }
}

/// <summary>
/// Offers the static loader's three entries through an instance, so a caller can be given another
/// implementation.
/// </summary>
public interface ISingleRewardAssetLoaderWrapper
{
    void LoadSingleRewardAsset(string rewardId, Action? didStartHideCallback, Action? didFinishHideCallback, Action? didFinishShowCallback,
        bool showFccBg, bool showBetupV2Day, bool showBetupV2Night);

    void LoadSingleRewardAsset(IRewardItem? rewardItem, Action? didStartHideCallback, Action? didFinishHideCallback, Action? didFinishShowCallback,
        bool showFccBg, bool showBetupV2Day, bool showBetupV2Night);

    /// <summary>
    /// Takes the finished data as it is, with no lookup of reward or picture.
    /// </summary>
    void LoadSingleRewardAsset(SingleRewardSequenceData rewardData, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback);
}

/// <summary>
/// Holds no state and adds no steps, so behaviour is changed in SingleRewardAssetLoader and not
/// here.
/// </summary>
public sealed class SingleRewardAssetLoaderWrapper : ISingleRewardAssetLoaderWrapper
{
    public void LoadSingleRewardAsset(string rewardId, Action? didStartHideCallback, Action? didFinishHideCallback, Action? didFinishShowCallback,
        bool showFccBg, bool showBetupV2Day, bool showBetupV2Night) => SingleRewardAssetLoader.LoadSingleRewardAsset(rewardId, didStartHideCallback,
        didFinishHideCallback, didFinishShowCallback, showFccBg, showBetupV2Day, showBetupV2Night);

    public void LoadSingleRewardAsset(IRewardItem? rewardItem, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback, bool showFccBg, bool showBetupV2Day, bool showBetupV2Night) => SingleRewardAssetLoader.LoadSingleRewardAsset(
        rewardItem, didStartHideCallback, didFinishHideCallback, didFinishShowCallback, showFccBg, showBetupV2Day, showBetupV2Night);

    public void LoadSingleRewardAsset(SingleRewardSequenceData rewardData, Action? didStartHideCallback, Action? didFinishHideCallback,
        Action? didFinishShowCallback) =>
        SingleRewardAssetLoader.LoadSingleRewardAsset(rewardData, didStartHideCallback, didFinishHideCallback, didFinishShowCallback);
}
