/// <inheritdoc/>
[Serializable]
public partial class RewardItem : IRewardItem, IEquatable<RewardItem>
{
    /// <summary>
    /// GetLocalizedDescrptionKey puts this before each type name, so the translation keys have to
    /// begin with exactly this text.
    /// </summary>
    public const string DESCRPTION_LOCALIZATION_KEY_PREFIX = "single_item_reward_description_";

    public RewardType rewardType;
    public string? rewardSubtype;
    public int amount;

    /// <summary>Stands for a booster that is only drawn when it is claimed.</summary>
    public bool isWrappedRandom;
    public string? visualKeyOverride;
    public string? localizedNameKeyOverride;

    /// <summary>
    /// Worked out from the subtype at each use. Null becomes an empty string, and the text is put
    /// in lower case before the lookup.
    /// </summary>
    private PowerUp.PowerUpType Booster => PowerUp.GetTypeFromProductId((rewardSubtype ?? "").ToLowerInvariant());

    public void ClaimOnClientAndShow(string sourceType, string sourceId) =>
        new RewardClaimCenterWrapper().ClaimAndShowRewardItems([this], sourceType, sourceId, "", "");

    public void ClaimedOnServer(string sourceType, string sourceId, bool showResultsPopup = true)
    {
        // Nothing is granted on either path, as the server has done that. Both send the analytics
        // event; the flag decides only whether the message opens.
        if (showResultsPopup)
            new RewardClaimCenterWrapper().ShowClaimResultsAndSendAnalytics([this], sourceType, sourceId, "");
        else
            new RewardClaimCenterWrapper().SendClaimedAnalytic(this, sourceType, sourceId, "");
    }

    public void ChangeAmount(int amount) => this.amount = amount;

    public int GetAmount() => amount;

    public RewardType GetRewardType() => rewardType;

    public bool IsWrappedRandom() => isWrappedRandom;

    /// <summary>
    /// A shallow copy is enough here, as the fields are plain values and immutable strings.
    /// ChangeAmount on the copy leaves this item alone. A mutable reference field would be shared
    /// by both.
    /// </summary>
    public IRewardItem DeepCopy() => (IRewardItem)MemberwiseClone();

    public string GetVisualCfgKey() => string.IsNullOrEmpty(visualKeyOverride) ? rewardType.ToString() : visualKeyOverride;

    public string? GetSubType() => rewardSubtype;

    public string GetRewardItemForAnalytic()
    {
        var kind = rewardType.ToString().ToLowerInvariant();
        // Without a subtype there is no suffix, not even for a booster. With one, a booster that
        // resolves to Hook gives booster_hook, and other types ignore their subtype.
        if (string.IsNullOrEmpty(rewardSubtype))
            return kind;
        return rewardType switch
        {
            RewardType.BOOSTER => $"{kind}_{Booster.ToString().ToLowerInvariant()}",
            RewardType.BOOSTER_CARD => $"{kind}_{rewardSubtype.ToLowerInvariant()}",
            _ => kind,
        };
    }

    /// <summary>The amount doesn't matter: equal items are added up.</summary>
    public bool Equals(RewardItem? other) =>
        other is not null && other.rewardType == rewardType && other.rewardSubtype == rewardSubtype;

    /// <summary>
    /// Compared as plain objects, two items are equal only if they are the same instance, in step
    /// with the identity hash below. Code that holds both as RewardItem gets the comparison by type
    /// and subtype.
    /// </summary>
    public override bool Equals(object? other) => ReferenceEquals(this, other);

    /// <summary>
    /// Depends on the instance, not on its fields, so changing an item does not lose it in a hash
    /// table.
    /// </summary>
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    /// <summary>Purchase records keep this form.</summary>
    public override string ToString() =>
        $"{{rewardType:{rewardType}, rewardSubType:{rewardSubtype}, amount: {amount}, wrapped random: {isWrappedRandom}}}";
}
