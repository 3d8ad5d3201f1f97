/// <summary>One offer without an end: parcels, free and paid in turn, some of them golden.</summary>
public interface IEndlessOffer
{
    string Id { get; }

    string NodeThemeId { get; }

    string CharacterThemeId { get; }

    EndlessOfferNodeConfig GetNodeConfig(int index);

    /// <param name="goldenNodeSequenceIndex">How many golden nodes there were before; 0 asks for the first.</param>
    int GetNextGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex);

    bool IsGoldenNodeIndex(int index, int currentGoldenNodeIndex, int goldenNodeSequenceIndex);
}

/// <inheritdoc/>
public sealed class EndlessOffer(EndlessOfferMainConfig endlessOfferConfig, EndlessOfferNodeConfig[] endlessOfferNodeConfigs,
    EndlessOfferGoldenNodePlacementType goldenNodePlacementType, IEndlessOfferNextGoldenNodeIndexHelper goldenNodeHelper) : IEndlessOffer
{
    public string Id => endlessOfferConfig.id;

    public string NodeThemeId => endlessOfferConfig.nodeThemeId;

    public string CharacterThemeId => endlessOfferConfig.characterThemeId;

    /// <summary>
    /// Indexes run on while the configs repeat: with 5 configs, index 7 gives config 2. The array
    /// must not be empty, or the remainder divides by zero.
    /// </summary>
    public EndlessOfferNodeConfig GetNodeConfig(int index) => endlessOfferNodeConfigs[index % endlessOfferNodeConfigs.Length];

    public int GetNextGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex)
    {
        switch (goldenNodePlacementType)
        {
            case EndlessOfferGoldenNodePlacementType.BASIC:
                return goldenNodeHelper.GetNextBasicGoldenNodeIndex(currentGoldenNodeIndex, goldenNodeSequenceIndex);
            case EndlessOfferGoldenNodePlacementType.RANDOM:
                return goldenNodeHelper.GetNextRandomizedGoldenNodeIndex(currentGoldenNodeIndex, goldenNodeSequenceIndex);
            case EndlessOfferGoldenNodePlacementType.SEQUENCE:
                return goldenNodeHelper.GetNextSequenceGoldenNodeIndex(currentGoldenNodeIndex, goldenNodeSequenceIndex);
            default:
                // A type outside the three is logged and answered with -1, as the helper does for
                // a missing row, so IsGoldenNodeIndex finds no further golden node.
                HOKU.Error("GetNextGoldenNodeIndex does not support EndlessOfferGoldenNodePlacementType [info1]", HOKU.Topic.ENDLESS_OFFER,
                    $"{goldenNodePlacementType}");
                return -1;
        }
    }

    /// <summary>
    /// Walks from one golden node to the next until it reaches or passes the index, using its
    /// parameters as counters. With steps of 4 from golden node 3, index 11 is met by way of 7,
    /// while 9 is passed over and gives false. An index below the current golden node is false
    /// without a step.
    /// </summary>
    public bool IsGoldenNodeIndex(int index, int currentGoldenNodeIndex, int goldenNodeSequenceIndex)
    {
        while (currentGoldenNodeIndex < index)
        {
            var next = GetNextGoldenNodeIndex(currentGoldenNodeIndex, goldenNodeSequenceIndex++);
            // Without a rule that leads on there are no more.
            if (next <= currentGoldenNodeIndex)
                return false;
            currentGoldenNodeIndex = next;
        }
        return index == currentGoldenNodeIndex;
    }
}

public interface IEndlessOfferNextGoldenNodeIndexHelper
{
    int GetNextBasicGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex);

    int GetNextRandomizedGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex);

    int GetNextSequenceGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex);
}

/// <summary>Where the golden parcels lie. Without a row for a rule it answers -1, which is no place.</summary>
public sealed class EndlessOfferNextGoldenNodeIndexHelper(string endlessOfferId, EndlessOfferGoldenNodeBasicConfig? endlessOfferGoldenNodeBasicConfig,
    EndlessOfferGoldenNodeRandomizedConfig? endlessOfferGoldenNodeRandomizedConfig,
    EndlessOfferGoldenNodeSequenceConfig? endlessOfferGoldenNodeSequenceConfig) : IEndlessOfferNextGoldenNodeIndexHelper
{
    /// <summary>
    /// Answers the type written in the first row that exists, in the order basic, randomized,
    /// sequence.
    /// </summary>
    public EndlessOfferGoldenNodePlacementType PlacementType => endlessOfferGoldenNodeBasicConfig?.goldenNodePlacementType
        ?? endlessOfferGoldenNodeRandomizedConfig?.goldenNodePlacementType
        ?? endlessOfferGoldenNodeSequenceConfig?.goldenNodePlacementType
        ?? EndlessOfferGoldenNodePlacementType.INVALID;

    /// <summary>
    /// The first golden node has a fixed place whatever the current index; later ones lie a
    /// constant step on. A first index of 2 and a step of 5 give 2, 7, 12.
    /// </summary>
    public int GetNextBasicGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex) => endlessOfferGoldenNodeBasicConfig is not { } rule ? -1
        : goldenNodeSequenceIndex == 0 ? rule.firstGoldenNodeIndex
        : currentGoldenNodeIndex + rule.nextGoldenNodeCount;

    /// <summary>The same parcel is golden whenever one looks: what was shown as golden must be it when it is bought.</summary>
    public int GetNextRandomizedGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex) =>
        endlessOfferGoldenNodeRandomizedConfig is not { } rule ? -1
        : goldenNodeSequenceIndex == 0 ? rule.firstGoldenNodeIndex
        : currentGoldenNodeIndex + new Random(Seed(goldenNodeSequenceIndex)).Next(rule.nextGoldenNodeCountLowerBound, rule.nextGoldenNodeCountUpperBound);

    /// <summary>
    /// The first entry counts parcels from 1, hence the - 1; later ones are distances, and the list
    /// starts over at its end. Steps 3, 4, 5 give 2, 6, 11 and then 14, where the 3 is added whole.
    /// A missing or empty list gives -1.
    /// </summary>
    public int GetNextSequenceGoldenNodeIndex(int currentGoldenNodeIndex, int goldenNodeSequenceIndex) =>
        endlessOfferGoldenNodeSequenceConfig?.nextGoldenNodeCountSequence is not { Length: > 0 } steps ? -1
        : goldenNodeSequenceIndex == 0 ? steps[0] - 1
        : currentGoldenNodeIndex + steps[goldenNodeSequenceIndex % steps.Length];

    /// <summary>
    /// Folds the offer id into the sequence index, so the same offer and index give the same random
    /// step. For the id "ab" at 1 that is 1 * 31 + 97 = 128, then 128 * 31 + 98 = 4066; overflow
    /// wraps. string.GetHashCode would not do, as it can differ between runs. Changing this sum
    /// would move the golden nodes of offers under way.
    /// </summary>
    private int Seed(int goldenNodeSequenceIndex) => endlessOfferId.Aggregate(goldenNodeSequenceIndex, static (seed, letter) => unchecked(seed * 31 + letter));
}
