/// <summary>The endless offers as they are configured. Nothing before the live configuration has been applied.</summary>
public interface IEndlessOfferConfigDB
{
    /// <summary>
    /// Comes from the cached flag, so the answer stays the same until ClearCache.
    /// </summary>
    bool IsFeatureEnabled();

    /// <summary>
    /// Null for a blank or unknown id, for a feature that is off, and for an offer without valid
    /// nodes or a usable golden rule. The flag only adds error logs for what wasn't found; it
    /// doesn't change the result.
    /// </summary>
    IEndlessOffer? TryGetEndlessOffer(string? endlessOfferId, bool reportConfigNotFound);

    void ClearCache();
}

public interface IEndlessOfferConfigAccess
{
    EndlessOfferMainConfig? TryGetEndlessOfferConfig(IEndlessOfferConfigDBSO db, string endlessOfferId, bool reportNotFound);
}

public interface IEndlessOfferNodeConfigAccess
{
    /// <summary>
    /// Gives an empty array, not null, when nothing fits.
    /// </summary>
    EndlessOfferNodeConfig[] TryGetNodeConfigs(IEndlessOfferConfigDBSO db, string endlessOfferId, bool reportConfigNotFound);
}

public interface IEndlessOfferGoldenNodeConfigAccess
{
    EndlessOfferGoldenNodeBasicConfig? TryGetGoldenNodeBasicConfig(IEndlessOfferConfigDBSO db, string goldenNodeId);

    EndlessOfferGoldenNodeRandomizedConfig? TryGetGoldenNodeRandomizedConfig(IEndlessOfferConfigDBSO db, string goldenNodeId);

    EndlessOfferGoldenNodeSequenceConfig? TryGetGoldenNodeSequenceConfig(IEndlessOfferConfigDBSO db, string goldenNodeId);
}

public sealed class EndlessOfferConfigAccess(IEndlessOfferConfigValidator validator) : IEndlessOfferConfigAccess
{
    public EndlessOfferMainConfig? TryGetEndlessOfferConfig(IEndlessOfferConfigDBSO db, string endlessOfferId, bool reportNotFound)
    {
        // A row that fails validation counts as absent: with an invalid and then a valid row of
        // one id, the second is found. Of two valid rows the first wins.
        var found = Array.Find(db.EndlessOfferMainConfigs, config => config != null && validator.IsValid(config) && config.id == endlessOfferId);
        if (found == null && reportNotFound)
            HOKU.Error("EndlessOfferConfigAccess.TryGetEndlessOfferConfig could not find valid config for endlessOfferId = [info1]", HOKU.Topic.ENDLESS_OFFER,
                endlessOfferId);
        return found;
    }
}

public sealed class EndlessOfferNodeConfigAccess(IEndlessOfferConfigValidator validator) : IEndlessOfferNodeConfigAccess
{
    public EndlessOfferNodeConfig[] TryGetNodeConfigs(IEndlessOfferConfigDBSO db, string endlessOfferId, bool reportConfigNotFound)
    {
        // Array.FindAll keeps the order of the table, and the offer is handed its nodes in that
        // order.
        var found = Array.FindAll(db.EndlessOfferNodeConfigs, config => config != null && validator.IsValid(config) && config.parentId == endlessOfferId);
        if (found.Length == 0 && reportConfigNotFound)
            HOKU.Error("EndlessOfferNodeConfigAccess.TryGetNodeConfigs could not find any valid node configs for endlessOfferId = [info1]",
                HOKU.Topic.ENDLESS_OFFER, endlessOfferId);
        return found;
    }
}

/// <summary>
/// Misses are not logged here: one id is looked up in all three tables, so a miss in one says
/// nothing yet. The wrapper reports when no placement type comes out.
/// </summary>
public sealed class EndlessOfferGoldenNodeConfigAccess(IEndlessOfferConfigValidator validator) : IEndlessOfferGoldenNodeConfigAccess
{
    public EndlessOfferGoldenNodeBasicConfig? TryGetGoldenNodeBasicConfig(IEndlessOfferConfigDBSO db, string goldenNodeId) =>
        Find(db.EndlessOfferGoldenNodeBasicConfigs, goldenNodeId, validator.IsValid);

    public EndlessOfferGoldenNodeRandomizedConfig? TryGetGoldenNodeRandomizedConfig(IEndlessOfferConfigDBSO db, string goldenNodeId) =>
        Find(db.EndlessOfferGoldenNodeRandomizedConfigs, goldenNodeId, validator.IsValid);

    public EndlessOfferGoldenNodeSequenceConfig? TryGetGoldenNodeSequenceConfig(IEndlessOfferConfigDBSO db, string goldenNodeId) =>
        Find(db.EndlessOfferGoldenNodeSequenceConfigs, goldenNodeId, validator.IsValid);

    /// <summary>
    /// The null check has to come before isValid, which is handed the row.
    /// </summary>
    private static T? Find<T>(T[] configs, string id, Predicate<T> isValid) where T : OfferRow<T> =>
        Array.Find(configs, config => config != null && isValid(config) && config.id == id);
}

/// <summary>
/// Joins the tables into one offer: the main row gives the id for its nodes and the id for its
/// golden rule. The lookups read through one cache, so they work on the same copied rows until
/// ClearCache.
/// </summary>
public sealed class EndlessOfferConfigDbWrapper(IEndlessOfferConfigAccess offers, IEndlessOfferNodeConfigAccess nodes,
    IEndlessOfferGoldenNodeConfigAccess goldenNodes, IEndlessOfferConfigValidator validator)
    : LiveOpsScriptableObjectConfigWrapper<IEndlessOfferConfigDBSO>, IEndlessOfferConfigDB
{
    private readonly EndlessOfferConfigDbCache cache = new();

    protected override IEndlessOfferConfigDBSO GlobalConfigObject => cache;

    public bool IsFeatureEnabled() => cache.IsEnabled;

    /// <summary>
    /// Builds a new object on each successful call, so two results for one offer have to be
    /// compared by id and not by reference.
    /// </summary>
    public IEndlessOffer? TryGetEndlessOffer(string? endlessOfferId, bool reportConfigNotFound)
    {
        // IsLoaded stands first, so that this call doesn't fill the cache before the configuration
        // is there. The main row comes before the nodes, because their parentId is matched against
        // its id.
        if (!IsLoaded(true) || !IsFeatureEnabled() || string.IsNullOrWhiteSpace(endlessOfferId)
            || offers.TryGetEndlessOfferConfig(cache, endlessOfferId, reportConfigNotFound) is not { } offer
            || nodes.TryGetNodeConfigs(cache, offer.id, reportConfigNotFound) is not { Length: > 0 } offerNodes)
            return null;
        var goldenId = offer.goldenNodesConfigId;
        // Any of the three rows may be null. The helper settles the placement type from them, and
        // INVALID means that no offer is built.
        var helper = new EndlessOfferNextGoldenNodeIndexHelper(offer.id, goldenNodes.TryGetGoldenNodeBasicConfig(cache, goldenId),
            goldenNodes.TryGetGoldenNodeRandomizedConfig(cache, goldenId), goldenNodes.TryGetGoldenNodeSequenceConfig(cache, goldenId));
        if (helper.PlacementType != EndlessOfferGoldenNodePlacementType.INVALID)
            return new EndlessOffer(offer, offerNodes, helper.PlacementType, helper);
        if (reportConfigNotFound)
            HOKU.Error("TryCreateEndlessOffer could not find valid Golden Nodes Config for endlessOfferId = [info1], GoldenNodesConfigId = [info2]",
                HOKU.Topic.ENDLESS_OFFER, endlessOfferId, goldenId);
        return null;
    }

    public void ClearCache()
    {
        // Cleared together, so that what the validator keeps doesn't outlive the rows it was
        // handed.
        cache.ClearCache();
        validator.ClearCache();
    }
}
