/// <summary>Puts special cards among those of a purchase, by a table of chances.</summary>
public sealed class MoreCardsService(IMoreCards_CfgDB_Wrapper config, IBarrierService barrierService) : IMoreCardsService
{
    /// <summary>
    /// Positions in the configuration run from 1 to this number.
    /// </summary>
    private const int CardsOfASet = 5;

    /// <summary>
    /// Before the barrier the configuration is not read: the feature counts as off and an error is
    /// logged.
    /// </summary>
    public bool HelperCardsFeatureEnabled()
    {
        if (barrierService.AfterBarrier)
            return config.HelperCardsFeatureEnabled();
        HOKU.Error("HelperCardsFeatureEnabled is being accessed before AfterBarrier", HOKU.Topic.NONE);
        return false;
    }

    /// <summary>
    /// A new array holds only Regular, the enum's zero value, and matching rows then overwrite
    /// single places. Without a table, a matching row or a lucky draw, the purchase is five regular
    /// cards.
    /// </summary>
    public MoreCardTypes[] HelperCards(int moreCardsUsageCount, int playFieldCardCount)
    {
        var cards = new MoreCardTypes[CardsOfASet];
        try
        {
            if (config.MoreCardsHelperCardsConfig() is not { Length: > 0 } rows)
                return cards;
            // Purchases beyond the table repeat its last one.
            var use = Math.Min(moreCardsUsageCount, rows.Max(static row => row.moreCardsUseCount));
            // With a table that ends at purchase 3, the fifth purchase uses the rows for 3. Rows
            // apply in table order, each with its own draw, and if two succeed for the same
            // position the later one stays.
            foreach (var row in rows)
                if (row.moreCardsUseCount == use && playFieldCardCount >= row.minPlayFieldCards)
                    Apply(row, cards);
            return cards;
        }
        catch (Exception exception)
        {
            // The answer is a fresh array, since the first may be partly filled when a row throws.
            HOKU.Error("HelperCards", HOKU.Topic.NONE, exception);
            return new MoreCardTypes[CardsOfASet];
        }
    }

    /// <summary>
    /// Null is accepted and counts as no special card.
    /// </summary>
    public bool CardsCointainsAHelperCard(MoreCardTypes[]? cards) => cards != null && cards.Any(static card => card != MoreCardTypes.Regular);

    /// <summary>
    /// A row with an unknown type or a position out of range is logged and skipped before its draw,
    /// and the other rows still apply.
    /// </summary>
    private static void Apply(MoreCardsHelperCardsConfig row, MoreCardTypes[] cards)
    {
        if (!MoreCardsUtils.CardTypeStringToEnum.TryGetValue(row.cardType, out var type))
            HOKU.Error($"HelperCardsForUsageSet card type in LiveOps of:{row.cardType} does NOT exist, ignoring it", HOKU.Topic.NONE);
        else if (row.position > cards.Length)
            HOKU.Error($"HelperCardsForUsageSet position of:{row.position} is greater than length of cardTypes array:{cards.Length}", HOKU.Topic.NONE);
        else if (row.position <= 0)
            HOKU.Error($"HelperCardsForUsageSet position is less than or equla to zero for:{row.cardType}", HOKU.Topic.NONE);
        else if (row.probability * 100 >= Chance.Range(1, 101))
            cards[row.position - 1] = type;
    }
}

/// <summary>
/// Names match by exact case, and Apply skips a row whose name is missing here.
/// </summary>
public static class MoreCardsUtils
{
    /// <summary>The names that configuration uses.</summary>
    public static readonly IReadOnlyDictionary<string, MoreCardTypes> CardTypeStringToEnum = new Dictionary<string, MoreCardTypes>
    {
        ["Split"] = MoreCardTypes.ForcedSplitCard,
        ["MokuRed"] = MoreCardTypes.ForcedMokuRed,
        ["MokuBlack"] = MoreCardTypes.ForcedMokuBlack,
        ["Plus3"] = MoreCardTypes.ForcedPlus3,
        ["Wild"] = MoreCardTypes.ForcedWild,
    };
}

public interface IMoreCards_CfgDB_Wrapper
{
    bool HelperCardsFeatureEnabled();

    MoreCardsHelperCardsConfig[]? MoreCardsHelperCardsConfig();
}

/// <summary>
/// Goes through Inst at each call, so a configuration that arrives later is seen without a new
/// wrapper.
/// </summary>
public sealed class MoreCards_CfgDB_Wrapper : IMoreCards_CfgDB_Wrapper
{
    public bool HelperCardsFeatureEnabled() => MoreCards_CfgDB.Inst.helperCardsFeatureEnabled;

    public MoreCardsHelperCardsConfig[]? MoreCardsHelperCardsConfig() => MoreCards_CfgDB.Inst.MoreCardsHelperCardsConfigs;
}
