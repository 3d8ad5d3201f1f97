/// <summary>Offers whose variants the server chooses, to learn which one players like.</summary>
public interface IMultiArmBanditService
{
    /// <summary>The callback isn't called if the same is being asked already.</summary>
    void ReLoadBandits(Action? callback);

    MultiArmBanditModel[]? GetBandits();

    MultiArmBanditModel? GetBandit(string banditGuid);

    void OfferImpression(MultiArmBanditModel? bandit, int offerNumber, Action? successCallback);

    void OfferAccepted(MultiArmBanditModel? bandit, int offerNumber);

    bool HasFirstTimeLoadCompleted();
}

/// <inheritdoc/>
public sealed class MultiArmBanditService : IMultiArmBanditService
{
    private readonly IMultiArmBanditNetworkService network;
    private MultiArmBanditModel[]? bandits;
    private bool firstTimeLoadComplete;
    private bool getInProgress;

    public MultiArmBanditService(IMultiArmBanditNetworkService network)
    {
        this.network = network;
        ReLoadBandits(null);
    }

    public void ReLoadBandits(Action? callback)
    {
        if (getInProgress)
            return;
        getInProgress = true;
        try
        {
            network.Get((loaded, _) =>
            {
                if (loaded == null)
                    HOKU.Error("MultiArmBanditService.LoadBandits - Error getting bandits", HOKU.Topic.MULTI_ARM_BANDIT);
                bandits = loaded ?? bandits;
                (firstTimeLoadComplete, getInProgress) = (true, false);
                callback?.Invoke();
            });
        }
        catch (Exception exception)
        {
            HOKU.Error("WarmCache", HOKU.Topic.MULTI_ARM_BANDIT, exception);
            getInProgress = false;
        }
    }

    public MultiArmBanditModel[]? GetBandits() => bandits;

    public MultiArmBanditModel? GetBandit(string banditGuid) => bandits == null ? null : Array.FindLast(bandits, bandit => bandit.guid == banditGuid);

    /// <summary>The server hears what was shown, even if it wanted something else.</summary>
    public void OfferImpression(MultiArmBanditModel? bandit, int offerNumber, Action? successCallback)
    {
        const string Place = "MultiArmBanditService.OfferImpression";
        if (bandit == null)
        {
            Complain($"{Place}- Error, called with a null bandit", offerNumber);
            return;
        }
        if (offerNumber != bandit.currentArmForTrial)
            Complain($"{Place} - Error, client presented the wrong offer, still updating bandit with results", offerNumber, bandit.guid);
        Guard(Place, offerNumber, () => network.OfferImpression(bandit, successCallback));
    }

    public void OfferAccepted(MultiArmBanditModel? bandit, int offerNumber)
    {
        const string Place = "MultiArmBanditService.OfferAccepted";
        if (bandit == null)
        {
            Complain($"{Place}- Error, called with a null bandit", offerNumber);
            return;
        }
        bandit.currentArmForTrial = offerNumber;
        Guard(Place, offerNumber, () => network.OfferAccepted(bandit, () => ReLoadBandits(null)));
    }

    public bool HasFirstTimeLoadCompleted() => firstTimeLoadComplete;

    private static void Complain(string what, int offerNumber, string? guid = null) => HOKU.Error(what, HOKU.Topic.MULTI_ARM_BANDIT, $"{offerNumber}", guid);

    private static void Guard(string place, int offerNumber, Action tell)
    {
        try
        {
            tell();
        }
        catch (Exception exception)
        {
            HOKU.Error(place, HOKU.Topic.MULTI_ARM_BANDIT, exception, $"{offerNumber}");
        }
    }
}
