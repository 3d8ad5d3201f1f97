namespace Brontal.Ads;

/// <summary>
/// Says what a bid must pay to take the place of the mediator's ad: what that ad is worth, as far as the network or a forecast knows, and some
/// percent more. All prices are for a thousand impressions.
/// </summary>
internal sealed class RtbManager(ProviderManager bidder, DemandConfig mediator, VormundConfig forecasts, RtbAdUnitsLoader loader)
{
    public const string EngineVersion = "2.0.0";

    private const double SmallestPrice = 1e-7;

    private readonly DemandConfig demand = bidder.Adapter.Demand;

    /// <summary>A network that could bid, but isn't allowed to.</summary>
    public bool ShouldTrackDisabled => forecasts.IsEnabled && (bidder.IsInitialized || !demand.IsProviderEnabled);

    /// <summary>Forecasts must be configured, but nobody waits for them.</summary>
    public bool IsRtbEnabled(AdType type) => bidder.IsInitialized && forecasts.IsEnabled && demand.IsAdTypeEnabled(type);

    public int? GetCompetitionsLimit(AdType type) => demand[type]?.CompetitionsLimit;

    public void FetchRtbAdUnitsInfo(string country)
    {
        if (forecasts.IsEnabled)
            loader.LoadAdUnits([mediator[AdType.INTERSTITIAL]?.AdUnit ?? "", mediator[AdType.REWARDED]?.AdUnit ?? ""], country);
    }

    /// <summary>Null where nobody knows what the main ad is worth; then nobody bids. Without a main ad, any bid will do.</summary>
    public double? CalculateFloorPrice(LoadFunnel main)
    {
        var forecast = loader.GetLineItem(main.AdUnitId, main.Data);
        return GetBaseCpm(main, forecast) is { } price
            ? price + price * (GetPaddingPercent(main.AdType, price) + GetExtraPercent(main, forecast)) / 100
            : null;
    }

    private static double? GetBaseCpm(LoadFunnel main, LineItem? forecast)
    {
        if (main.Status != LoadStatus.LOADED)
            return 0;
        var precision = MaxImpressionData.ToImpressionPrecision(main.Data.Precision);
        var isSure = precision is ImpressionPrecision.EXACT or ImpressionPrecision.PUBLISHER_DEFINED && main.Data.Revenue > SmallestPrice;
        double? live = isSure ? main.Data.Cpm : null;
        if (forecast == null)
            return live;
        if (forecast.shouldIgnore)
            return null;
        if (forecast.isBackfill)
            return 0;
        if (precision == ImpressionPrecision.EXACT)
            return live;
        return Math.Max(live ?? 0, forecast.estimatedCpm) is > SmallestPrice and var best ? best : null;
    }

    private static double GetExtraPercent(LoadFunnel main, LineItem? forecast) =>
        forecast?.paddingPercentage ?? AdsInternalConfig.GetRtbExtraPaddingPercent(main.AdType, main.AdUnitId, main.Data.Network);

    /// <summary>Bands below a price go before those between two, and these before those above one.</summary>
    private double GetPaddingPercent(AdType type, double price)
    {
        var bands = demand[type]?.Paddings.Where(band => band.Covers(price)).ToArray() ?? [];
        PaddingType[] order = [PaddingType.BELOW, PaddingType.BETWEEN, PaddingType.ABOVE];
        return bands.MinBy(band => Array.IndexOf(order, band.Type))?.Percent ?? 0;
    }
}
