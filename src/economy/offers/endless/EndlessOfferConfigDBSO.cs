/// <summary>
/// Holds the configuration of the endless offers as tables of rows: main offers, their parcels and
/// three kinds of golden rules. A parcel points to its offer by parentId, and an offer to its
/// golden rule by goldenNodesConfigId. The asset serves the live tables, and
/// EndlessOfferConfigDbCache serves the same interface from copies, each taken on its first read. A
/// change in the asset therefore reaches the cache's readers only after ClearCache.
/// </summary>
public enum EndlessOfferGoldenNodePlacementType
{
    /// <summary>
    /// No usable rule for golden parcels; an offer that ends up with this type is not built.
    /// </summary>
    INVALID = -1,
    BASIC = 0,
    RANDOM = 1,
    SEQUENCE = 2,
    /// <summary>
    /// Not a type but the number of the real ones, 0 to 2, so a new type goes before it and moves
    /// it up.
    /// </summary>
    COUNT = 3,
}

/// <summary>The tables of the endless offers. A row's copy is its own.</summary>
public interface IEndlessOfferConfigDBSO
{
    bool IsEnabled { get; }

    EndlessOfferMainConfig[] EndlessOfferMainConfigs { get; }

    EndlessOfferNodeConfig[] EndlessOfferNodeConfigs { get; }

    EndlessOfferGoldenNodeBasicConfig[] EndlessOfferGoldenNodeBasicConfigs { get; }

    EndlessOfferGoldenNodeRandomizedConfig[] EndlessOfferGoldenNodeRandomizedConfigs { get; }

    EndlessOfferGoldenNodeSequenceConfig[] EndlessOfferGoldenNodeSequenceConfigs { get; }
}

public partial class EndlessOfferConfigDBSO : DataAsset, IEndlessOfferConfigDBSO
{
    /// <summary>Where its purchases and rewards say they come from.</summary>
    public static readonly string SOURCE_ID = "endless_offer";

    public bool isEnabled;
    public List<EndlessOfferMainConfig> endlessOfferMainConfigs = [];
    public List<EndlessOfferNodeConfig> endlessOfferNodeConfigs = [];
    public List<EndlessOfferGoldenNodeBasicConfig> endlessOfferGoldenNodeBasicConfigs = [];
    public List<EndlessOfferGoldenNodeRandomizedConfig> endlessOfferGoldenNodeRandomizedConfigs = [];
    public List<EndlessOfferGoldenNodeSequenceConfig> endlessOfferGoldenNodeSequenceConfigs = [];

    public bool IsEnabled => isEnabled;

    /// <summary>
    /// A new array on each read, but with the asset's own rows in it; a null list gives an empty
    /// array. The same holds for the four tables below.
    /// </summary>
    public EndlessOfferMainConfig[] EndlessOfferMainConfigs => [.. endlessOfferMainConfigs ?? []];

    public EndlessOfferNodeConfig[] EndlessOfferNodeConfigs => [.. endlessOfferNodeConfigs ?? []];

    public EndlessOfferGoldenNodeBasicConfig[] EndlessOfferGoldenNodeBasicConfigs => [.. endlessOfferGoldenNodeBasicConfigs ?? []];

    public EndlessOfferGoldenNodeRandomizedConfig[] EndlessOfferGoldenNodeRandomizedConfigs => [.. endlessOfferGoldenNodeRandomizedConfigs ?? []];

    public EndlessOfferGoldenNodeSequenceConfig[] EndlessOfferGoldenNodeSequenceConfigs => [.. endlessOfferGoldenNodeSequenceConfigs ?? []];
}

/// <summary>One offer. Its campaign and its announcement have the same id.</summary>
public partial class EndlessOfferMainConfig : OfferRow<EndlessOfferMainConfig>
{
    /// <summary>
    /// Looked up in all three golden tables; if no usable rule comes out, the whole offer is
    /// refused.
    /// </summary>
    public string goldenNodesConfigId = "";
    public string nodeThemeId = "";
    public string characterThemeId = "";
}

/// <summary>One parcel. After the last of an offer the first comes again.</summary>
public partial class EndlessOfferNodeConfig : OfferRow<EndlessOfferNodeConfig>
{
    /// <summary>The offer.</summary>
    public string parentId = "";
    /// <summary>
    /// Taken for an ordinary parcel, and goldenRewardId when the place is golden. The button's
    /// controller passes either through OfferRewards.WithPrefix before it claims or buys.
    /// </summary>
    public string rewardId = "";
    public string goldenRewardId = "";

    /// <summary>What it is sold as; <see cref="AnnouncementPanel.FREE_OFFER_ID"/> for a gift.</summary>
    public string specialOfferGroupId = "";
}

/// <summary>Which parcels are golden. Their places count from 0.</summary>
public abstract class EndlessOfferGoldenNodeConfig<T> : OfferRow<T> where T : OfferRow<T>
{
    public EndlessOfferGoldenNodePlacementType goldenNodePlacementType;
}

public partial class EndlessOfferGoldenNodeBasicConfig : EndlessOfferGoldenNodeConfig<EndlessOfferGoldenNodeBasicConfig>
{
    public int firstGoldenNodeIndex;
    public int nextGoldenNodeCount;
}

public partial class EndlessOfferGoldenNodeRandomizedConfig : EndlessOfferGoldenNodeConfig<EndlessOfferGoldenNodeRandomizedConfig>
{
    public int firstGoldenNodeIndex;
    public int nextGoldenNodeCountLowerBound;

    /// <summary>Never reached itself.</summary>
    public int nextGoldenNodeCountUpperBound;
}

public partial class EndlessOfferGoldenNodeSequenceConfig : EndlessOfferGoldenNodeConfig<EndlessOfferGoldenNodeSequenceConfig>
{
    /// <summary>Distances, over and over; the first counts from one before the offer's beginning.</summary>
    public int[] nextGoldenNodeCountSequence = [];
}

/// <summary>The rows as they were when somebody first asked, so that an offer doesn't change below an open panel.</summary>
public sealed class EndlessOfferConfigDbCache : IEndlessOfferConfigDBSO
{
    /// <summary>
    /// Null means not asked yet. A stored false is an answer too, also when it came from a missing
    /// source, and stays until ClearCache.
    /// </summary>
    private bool? isEnabled;
    /// <summary>
    /// Null until the first read; a table that was empty is kept as such and not read again.
    /// </summary>
    private EndlessOfferMainConfig[]? endlessOfferMainConfigs;
    private EndlessOfferNodeConfig[]? endlessOfferNodeConfigs;
    private EndlessOfferGoldenNodeBasicConfig[]? endlessOfferGoldenNodeBasicConfigs;
    private EndlessOfferGoldenNodeRandomizedConfig[]? endlessOfferGoldenNodeRandomizedConfigs;
    private EndlessOfferGoldenNodeSequenceConfig[]? endlessOfferGoldenNodeSequenceConfigs;

    public bool IsEnabled => isEnabled ??= Source?.IsEnabled == true;

    /// <summary>
    /// Copied, so that later changes to the asset's rows don't show here. Each table is taken at
    /// its own first read, not all at one moment.
    /// </summary>
    public EndlessOfferMainConfig[] EndlessOfferMainConfigs => endlessOfferMainConfigs ??= EndlessOfferMainConfig.Copy(Source?.EndlessOfferMainConfigs);

    public EndlessOfferNodeConfig[] EndlessOfferNodeConfigs => endlessOfferNodeConfigs ??= EndlessOfferNodeConfig.Copy(Source?.EndlessOfferNodeConfigs);

    public EndlessOfferGoldenNodeBasicConfig[] EndlessOfferGoldenNodeBasicConfigs =>
        endlessOfferGoldenNodeBasicConfigs ??= EndlessOfferGoldenNodeBasicConfig.Copy(Source?.EndlessOfferGoldenNodeBasicConfigs);

    public EndlessOfferGoldenNodeRandomizedConfig[] EndlessOfferGoldenNodeRandomizedConfigs =>
        endlessOfferGoldenNodeRandomizedConfigs ??= EndlessOfferGoldenNodeRandomizedConfig.Copy(Source?.EndlessOfferGoldenNodeRandomizedConfigs);

    public EndlessOfferGoldenNodeSequenceConfig[] EndlessOfferGoldenNodeSequenceConfigs =>
        endlessOfferGoldenNodeSequenceConfigs ??= EndlessOfferGoldenNodeSequenceConfig.Copy(Source?.EndlessOfferGoldenNodeSequenceConfigs);

    /// <summary>
    /// Looked up for each filling and not stored, so after ClearCache the tables come from whatever
    /// asset is set by then.
    /// </summary>
    private static IEndlessOfferConfigDBSO? Source => LorvaneGlobals.Inst?.endlessOffersCfg;

    /// <summary>
    /// The flag and the tables have to be let go together, or offers would be built from old and
    /// new rows mixed; a new table needs its line here too. Arrays already handed out are not
    /// touched.
    /// </summary>
    public void ClearCache()
    {
        isEnabled = null;
        endlessOfferMainConfigs = null;
        endlessOfferNodeConfigs = null;
        endlessOfferGoldenNodeBasicConfigs = null;
        endlessOfferGoldenNodeRandomizedConfigs = null;
        endlessOfferGoldenNodeSequenceConfigs = null;
    }
}
