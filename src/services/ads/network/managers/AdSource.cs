namespace Brontal.Ads;

/// <summary>One of the two places that ads of a kind come from: the main mediator, and the network that bids beside it.</summary>
internal sealed class AdSource(MediatorAdapter adapter, AdType type)
{
    private const int MostDoublings = 6;

    public MediatorAdapter Adapter => adapter;

    /// <summary>Follows the last request.</summary>
    public LoadFunnel Load { get; private set; } = new(type, adapter.Mediator);

    /// <summary>The last show that ended; late events belong to it.</summary>
    public ShowFunnel? LastDismissed { get; set; }

    /// <summary>Since the last one that was answered with an ad.</summary>
    public int Requests { get; set; }

    public bool IsRetrying { get; set; }

    public bool IsLoading => Load.Status == LoadStatus.LOADING;

    public float RetrySeconds => 1 << Math.Min(MostDoublings, Requests);

    public LoadFunnel BeginLoad(string adUnit, double? floorPrice = null, LoadFunnel? main = null, bool fromRefresh = false)
    {
        Load = new LoadFunnel(type, adapter.Mediator) { FromRefresh = fromRefresh };
        Load.SetIsLoading(adUnit, floorPrice, main);
        return Load;
    }
}
