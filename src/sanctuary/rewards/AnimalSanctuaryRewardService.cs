/*
 * Claims rewards and shows their celebrations; those that aren't for the sanctuary are passed on
 * to the claim center. A decoration has to be claimed before it is shown: the claim notes the
 * habitat's level and progress under the reward's subtype and posts the decoration. The showing
 * waits for the answer, reads the progress again, and gives the view both states to animate
 * between. A showing that can't take place is logged and still calls onFinishCallback, so the flow
 * behind it goes on.
 */
using System.Collections;

/// <inheritdoc cref="IAnimalSanctuaryRewardService"/>
public sealed class AnimalSanctuaryRewardService(IAnimalSanctuaryManager _manager, IAnimalSanctuaryCfgDbWrapper _sanctuaryCfgDb, IAnimalSanctuaryUtils _utils,
    IAnimalSanctuaryAnalytics _analytics, IRewardClaimCenter _rewardClaimCenter, IRewardVisualCfg _rewardVisualCfg, IGenericDialogManager _genericDialogManager,
    ITextWrapper _text, ICustomLogger _logger, IUpdateMgrService _updateMgr) : IAnimalSanctuaryRewardService
{
    private const string ERROR_ALREADY_OWN_DECO_KEY = "as_deco_already_own";
    private const string ERROR_LOG_ALREADY_CLAIMED_AND_REWARDED = "Already claimed this reward and has seen the reward sequence.";
    private const string ERROR_LOG_NOT_CLAIMED_TRYING_TO_REWARD = "Did not claim the reward and is trying to see the reward sequence";
    private const string Name = nameof(AnimalSanctuaryRewardService);

    /// <summary>The habitat's level and progress before a decoration came, until its celebration has shown.</summary>
    private readonly Dictionary<string, (int Level, float Xp)> _decosToReward = [];
    /// <summary>
    /// Lowered by each decoration claim and raised by its answer; DoShowDecoration waits on it. It
    /// isn't kept per decoration, unlike the dictionary.
    /// </summary>
    private bool _decoResponseReceived;

    public static bool IsAnimalSanctuaryRewardItem(RewardType rewardType) => rewardType is RewardType.ANIMAL_SANCTUARY_DECO or RewardType.ANIMAL_SANCTUARY_INVENTORY;

    public void ClaimRewardItem(IRewardItem? rewardItem, string sourceType, string sourceId)
    {
        if (rewardItem == null)
        {
            _logger.ErrorLog($"{Name}.ClaimRewardItem() - reward item is null");
            return;
        }
        // A missing subtype becomes an empty text, so one comparison covers both null and empty.
        var (type, subtype) = (rewardItem.GetRewardType(), rewardItem.GetSubType() ?? "");
        if (subtype == "" && IsAnimalSanctuaryRewardItem(type))
            _logger.ErrorLog($"{Name}.ClaimRewardItem() - itemId/rewardItem subtype is null for an animal sanctuary item. RewardType: {type}");
        else if (type == RewardType.ANIMAL_SANCTUARY_INVENTORY)
            _manager.PostInventoryEarned(_manager.GetSanctuary()?.SanctuaryId, subtype, rewardItem.GetAmount(), sourceId, null);
        else if (type == RewardType.ANIMAL_SANCTUARY_DECO)
            ClaimDecoration(subtype);
        else
            _rewardClaimCenter.ClaimRewardItem(rewardItem, sourceType, sourceId);
    }

    /// <summary>
    /// False for null, for other reward types and for a subtype that can't be parsed.
    /// </summary>
    public bool IsOwnedDecoration(IRewardItem? rewardItem) => rewardItem?.GetRewardType() == RewardType.ANIMAL_SANCTUARY_DECO
        && _utils.CreateDecoModelFromString(rewardItem.GetSubType()) is { } deco && IsOwned(deco);

    /// <summary>
    /// Claims nothing itself. Rewards outside the sanctuary are shown "without claim", because
    /// ClaimRewardItem has already passed them on. For a decoration, the subtype must be the same
    /// text that was claimed, as it is the key to the noted progress.
    /// </summary>
    public void ShowRewardSequence(IRewardItem? rewardItem, string sourceType, string sourceId, Action? onFinishCallback)
    {
        if (rewardItem == null)
        {
            Give("ClaimRewardItem() - reward item is null");
            return;
        }
        var (type, subtype) = (rewardItem.GetRewardType(), rewardItem.GetSubType() ?? "");
        if (!IsAnimalSanctuaryRewardItem(type))
            _rewardClaimCenter.ShowRewardsSequenceWithoutClaim(subtype, sourceType, sourceId, null, onFinishCallback);
        else if (subtype == "")
            Give($"ShowRewardSequence() - itemId/rewardItem subtype is null for an animal sanctuary item. RewardType: {type}");
        else if (type == RewardType.ANIMAL_SANCTUARY_INVENTORY)
            AnimalSanctuaryPurchaseCelebrationView.LoadAndShow(InventoryData(rewardItem, onFinishCallback));
        else if (_utils.CreateDecoModelFromString(subtype) is not { } deco)
            Give("ShowRewardSequence() - could not get purchase celebration data for " + subtype);
        else if (!_decosToReward.ContainsKey(subtype))
            Give($"ShowRewardSequence() - DecosToReward does not contain item id: {subtype}. Context: "
                + (IsOwned(deco) ? ERROR_LOG_ALREADY_CLAIMED_AND_REWARDED : ERROR_LOG_NOT_CLAIMED_TRYING_TO_REWARD));
        else
            _manager.GetDecoIconPrefab(deco, icon => _updateMgr.StartSequence(DoShowDecoration(rewardItem, deco, icon.OrNull()?.Sprite, onFinishCallback)));

        // Every way out without a celebration ends here, as the caller may be waiting for the
        // callback.
        void Give(string problem)
        {
            _logger.ErrorLog($"{Name}.{problem}");
            onFinishCallback?.Invoke();
        }
    }

    /// <summary>
    /// Ownership is looked up on the manager's model. The one parsed from a subtype carries neither
    /// dates nor prices, which are what IsDecoOwned judges by.
    /// </summary>
    private bool IsOwned(IAnimalSanctuaryDecoModel deco) =>
        _manager.GetSpecificDeco(deco.DecoId, deco.HabitatType, deco.SlotId) is { } known && _utils.IsDecoOwned(known);

    /// <summary>
    /// A habitat that the manager doesn't know counts as level 0.
    /// </summary>
    private (int Level, float Xp) ProgressOf(IAnimalSanctuaryDecoModel deco) =>
        (_manager.GetHabitat(deco.HabitatType)?.HabitatLevel ?? 0, _manager.GetHabitatLevelProgress(deco.HabitatType));

    private void ClaimDecoration(string text)
    {
        // CreateDecoModelFromString has already logged a warning for a text it can't read.
        if (_utils.CreateDecoModelFromString(text) is not { } deco)
            return;
        // An owned decoration is neither noted nor posted; the player gets an alert instead.
        if (IsOwned(deco))
        {
            _genericDialogManager.Alert("error", ERROR_ALREADY_OWN_DECO_KEY);
            _logger.ErrorLog($"{Name}.ClaimRewardItem() - player tried to claim a deco they already own: {text}");
            return;
        }
        // Must come before the post, which may raise the habitat's progress; read later, the meter
        // would have nothing left to climb.
        _decosToReward[text] = ProgressOf(deco);
        // Lowered before the post and not after it, or an answer that comes back at once would be
        // wiped out and the celebration would wait on.
        _decoResponseReceived = false;
        // The answer's content is ignored: a failure raises the flag as well, so that the showing
        // doesn't hang on it.
        _manager.PostDecoEarned(text, _manager.GetSanctuary()?.SanctuaryId, deco.HabitatId, deco.SlotId, deco.DecoId, (_, _) => _decoResponseReceived = true);
        _analytics.DecoInventoryChange(0, 0, "rewarded", deco.HabitatType, deco.DecoId, deco.ProductId, deco.DecoRarity.ToString(), deco.SlotId, deco.DecoGainHabitatXp);
    }

    private IEnumerator DoShowDecoration(IRewardItem item, IAnimalSanctuaryDecoModel deco, Sprite? picture, Action? onFinishCallback)
    {
        // Looks again at each step of the sequence until the claim's answer is in; before that the
        // manager may still hold the old progress.
        while (!_decoResponseReceived)
            yield return null;
        // Taken out as it is read, so each claim is celebrated once. A second showing finds no
        // entry and ends in Give. The subtype can't be null here, because ShowRewardSequence has
        // turned such rewards away.
        _decosToReward.Remove(item.GetSubType()!, out var before);
        // Read after the answer. If the habitat stood at level 2 when claimed and is at 3 now, the
        // meter runs from 2 to 3.
        var after = ProgressOf(deco);
        var look = _sanctuaryCfgDb.DecoRewardIconsConfig;
        AnimalSanctuaryPurchaseCelebrationView.LoadAndShow(new AnimalSanctuaryPurchaseCelebrationData
        {
            titleText = _text.TranslateIfContains("as_deco_purchase_title", []), rewards = [(RewardItem)item.DeepCopy()], onStartHide = onFinishCallback,
            habitatType = deco.HabitatType, decoId = deco.DecoId, slotId = deco.SlotId, rarity = deco.DecoRarity, decoXp = deco.DecoGainHabitatXp,
            rewardSprite = picture, rewardMat = look.DecoIconEmptyMaterial, habitatTypeSprite = look.GetHabitatIconSpriteByHabitatType(deco.HabitatType),
            xpBefore = before.Xp, xpAfter = after.Xp, levelBefore = before.Level, levelAfter = after.Level,
        });
    }

    /// <summary>
    /// Sets no decoXp, so it stays 0 and the view closes without flight or meter. The item's name
    /// is already the title, which is why it is hidden below the picture.
    /// </summary>
    private AnimalSanctuaryPurchaseCelebrationData InventoryData(IRewardItem item, Action? onFinishCallback) => new()
    {
        titleText = _text.TranslateIfContains("as_" + item.GetSubType(), []), rewards = [(RewardItem)item.DeepCopy()], onStartHide = onFinishCallback,
        rewardSprite = _rewardVisualCfg.GetConfig(item)?.Sprite, hideRewardName = true,
    };
}
