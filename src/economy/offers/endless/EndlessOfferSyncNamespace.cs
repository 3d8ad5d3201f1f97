/// <summary>How far the player is in his endless offer.</summary>
public interface IEndlessOfferSyncNamespace
{
    /// <summary>
    /// Wipes the progress of the offer before, so call it only when a new offer begins.
    /// </summary>
    void InitializeNewEndlessOfferData(IEndlessOffer endlessOffer, string? endlessOfferCampaignId);

    string GetCurrentEndlessOfferId();

    string GetCurrentEndlessOfferCampaignInstId();

    int GetCurrentEndlessOfferNodesPurchasedCount();

    int GetCurrentEndlessOfferNodesUnlockedCount();

    int GetCurrentEndlessOfferNextGoldenNodeIndex();

    int GetCurrentEndlessOfferNextGoldenNodeSequenceIndex();

    string GetCurrentEndlessOfferGoldenNodeIndexesPurchased();

    void IncrementCurrentEndlessOfferNodesPurchasedCount(IEndlessOffer endlessOffer);

    void IncrementCurrentEndlessOfferNodesUnlockedCount();

    void ResetEndlessOfferSyncData();
}

/// <inheritdoc/>
public class EndlessOfferSyncNamespace : SyncDataPlayerNamespace, IEndlessOfferSyncNamespace
{
    /// <summary>
    /// Parts the places in the purchased list, as in "2,5". It is inside the synced text, so
    /// changing it would make lists already stored unreadable.
    /// </summary>
    public const string GOLDEN_NODES_LIST_SEPARATOR = ",";

    /// <summary>
    /// Stored when a campaign comes without an id, so the instance id isn't left empty while an
    /// offer is current.
    /// </summary>
    private const string NoCampaign = "not_found";

    private static EndlessOfferSyncNamespace? inst;

    public SyncPrimitiveData<string> currentEndlessOfferId = new();
    public SyncPrimitiveData<string> currentEndlessOfferCampaignInstId = new();

    /// <summary>Also the place of the next node to buy.</summary>
    public SyncIntData currentOfferNodesPurchasedCount = new();

    /// <summary>One more than what is bought; as much only until the panel has brought the next node.</summary>
    public SyncIntData currentOfferNodesUnlockedCount = new();
    /// <summary>
    /// Counted from 0, like the purchased count it is compared with.
    /// </summary>
    public SyncIntData currentOfferNextGoldenNodeIndex = new();
    /// <summary>
    /// Goes up each time a golden node is placed: 1 once the offer has begun, 2 after the first
    /// golden node is bought.
    /// </summary>
    public SyncIntData currentOfferNextGoldenNodeSequenceIndex = new();
    public SyncPrimitiveData<string> currentOfferGoldenNodeIndexesPurchasedList = new();

    public static EndlessOfferSyncNamespace Inst => Loaded(ref inst);

    public void InitializeNewEndlessOfferData(IEndlessOffer endlessOffer, string? endlessOfferCampaignId)
    {
        // Must come first: the delta and the golden node placement below start from the present
        // values and would build on the old offer's.
        ResetEndlessOfferSyncData();
        currentEndlessOfferId.Data = endlessOffer.Id;
        currentEndlessOfferCampaignInstId.Data = string.IsNullOrEmpty(endlessOfferCampaignId) ? NoCampaign : endlessOfferCampaignId;
        // The first node is open from the start, with 0 bought.
        currentOfferNodesUnlockedCount.ApplyDelta(1);
        PlaceNextGoldenNode(endlessOffer);
        Flush(null);
    }

    public string GetCurrentEndlessOfferId() => OrEmpty(currentEndlessOfferId.Data);

    public string GetCurrentEndlessOfferCampaignInstId() => OrEmpty(currentEndlessOfferCampaignInstId.Data);

    public int GetCurrentEndlessOfferNodesPurchasedCount() => currentOfferNodesPurchasedCount.Data;

    public int GetCurrentEndlessOfferNodesUnlockedCount() => currentOfferNodesUnlockedCount.Data;

    public int GetCurrentEndlessOfferNextGoldenNodeIndex() => currentOfferNextGoldenNodeIndex.Data;

    public int GetCurrentEndlessOfferNextGoldenNodeSequenceIndex() => currentOfferNextGoldenNodeSequenceIndex.Data;

    public string GetCurrentEndlessOfferGoldenNodeIndexesPurchased() => currentOfferGoldenNodeIndexesPurchasedList.Data ?? "";

    /// <summary>
    /// The count before the purchase is the index of the node being bought. With the next golden
    /// index at 2, the purchases at 0 and 1 only count up. The one at 2 stores "2" and places the
    /// next golden node; if that falls on 5, the purchase at 5 makes the list "2,5".
    /// </summary>
    public void IncrementCurrentEndlessOfferNodesPurchasedCount(IEndlessOffer endlessOffer)
    {
        var bought = currentOfferNodesPurchasedCount.Data;
        if (bought == currentOfferNextGoldenNodeIndex.Data)
        {
            // Above 1 means a golden node was bought before, so a separator is needed. Read it
            // before PlaceNextGoldenNode raises it.
            var before = currentOfferNextGoldenNodeSequenceIndex.Data > 1 ? GetCurrentEndlessOfferGoldenNodeIndexesPurchased() + GOLDEN_NODES_LIST_SEPARATOR : "";
            currentOfferGoldenNodeIndexesPurchasedList.Data = $"{before}{bought}";
            PlaceNextGoldenNode(endlessOffer);
        }
        currentOfferNodesPurchasedCount.ApplyDelta(1);
        Flush(null);
    }

    /// <summary>
    /// Does not compare with the purchased count, so the caller must see to it that each node is
    /// unlocked only once.
    /// </summary>
    public void IncrementCurrentEndlessOfferNodesUnlockedCount()
    {
        currentOfferNodesUnlockedCount.ApplyDelta(1);
        Flush(null);
    }

    public void ResetEndlessOfferSyncData()
    {
        currentEndlessOfferId.Data = currentEndlessOfferCampaignInstId.Data = currentOfferGoldenNodeIndexesPurchasedList.Data = "";
        foreach (var count in new[] { currentOfferNodesPurchasedCount, currentOfferNodesUnlockedCount, currentOfferNextGoldenNodeIndex,
            currentOfferNextGoldenNodeSequenceIndex })
            count.ChangeTo(0);
        Flush(null);
    }

    /// <summary>
    /// Blank ids become "", so callers have a single value to test for no offer.
    /// </summary>
    private static string OrEmpty(string? id) => string.IsNullOrWhiteSpace(id) ? "" : id;

    private void PlaceNextGoldenNode(IEndlessOffer endlessOffer)
    {
        // Both arguments are the values before this step, so the first golden node is asked for
        // with 0 and 0. Raising the sequence index earlier would skip the first entry.
        currentOfferNextGoldenNodeIndex.ChangeTo(
            endlessOffer.GetNextGoldenNodeIndex(currentOfferNextGoldenNodeIndex.Data, currentOfferNextGoldenNodeSequenceIndex.Data));
        currentOfferNextGoldenNodeSequenceIndex.ApplyDelta(1);
    }
}
