/// <summary>
/// Decides whether a list of rewards fits a layout, by a range of item counts and by how coins are
/// treated. The settings are edited on the layout's component; the announcement check and the
/// view's controller both ask ValidateRewards, so they agree on what can be shown.
/// </summary>
public interface IOfferRewardUpdateViewOptionRule
{
    OfferRewardUpdateViewOptionRule.ValidationResult ValidateRewards(List<IRewardItem> items);

    string Name { get; }
}

/// <summary>How many rewards a layout has room for, and whether coins have a place of their own in it.</summary>
[Serializable]
public class OfferRewardUpdateViewOptionRule : IOfferRewardUpdateViewOptionRule
{
    public string Name = "";
    public int MinItemsInclusive;
    public int MaxItemsInclusive;
    public bool SupportsCoins;
    public bool CountCoinsForMaxItems;

    /// <summary>
    /// Needed beside the other constructor, because a layout creates its rule without arguments.
    /// </summary>
    public OfferRewardUpdateViewOptionRule()
    {
    }

    public OfferRewardUpdateViewOptionRule(int minItemsInclusive, int maxItemsInclusive, bool supportsCoins, bool countCoinsForMaxItems) =>
        (MinItemsInclusive, MaxItemsInclusive, SupportsCoins, CountCoinsForMaxItems) =
            (minItemsInclusive, maxItemsInclusive, supportsCoins, countCoinsForMaxItems);

    public enum ValidationResult
    {
        IsValid = 0,
        NotEnoughItems = 1,
        TooManyItems = 2,
        DoesNotSupportCoins = 3,
    }

    string IOfferRewardUpdateViewOptionRule.Name => Name;

    public ValidationResult ValidateRewards(List<IRewardItem> items)
    {
        var hasCoins = items.Exists(static item => item.GetRewardType() == RewardType.COIN);
        // With room for 3, coins and three cards count as 3 and fit, but as 4 and too many if
        // CountCoinsForMaxItems is set. The reduced count is held against the minimum too, so
        // coins do not help to reach it.
        var count = hasCoins && !CountCoinsForMaxItems ? items.Count - 1 : items.Count;
        return hasCoins && !SupportsCoins ? ValidationResult.DoesNotSupportCoins
            : count < MinItemsInclusive ? ValidationResult.NotEnoughItems
            : count > MaxItemsInclusive ? ValidationResult.TooManyItems
            : ValidationResult.IsValid;
    }
}
