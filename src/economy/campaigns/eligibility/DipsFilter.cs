/// <summary>
/// Decides whether a player is still new enough to be spared campaigns, and which ones.
/// DipsFilterEligibilityRule asks ShouldCheck first and ShouldFilterOutDips only if that is true.
/// Both read the config anew, so nothing is kept between calls.
/// </summary>
public interface IDipsFilter
{
    bool ShouldCheck();

    bool ShouldFilterOutDips(string campaignId, bool isEventOptinDip);
}

/// <summary>Spares new players most campaigns.</summary>
public sealed class DipsFilter(IDIPSCfg dips, IPlayerData playerData, ILorvaneApp app) : IDipsFilter
{
    /// <summary>
    /// Either limit ends the filtering, and a limit below 1 doesn't count. With 7 days and level
    /// 20, it stops on day 7 or at level 20, whichever comes first.
    /// </summary>
    public bool ShouldCheck() => dips.GetDipsFilteringConfig() is { } config
        && !(config.daysToStopFiltering >= 1 && playerData.GetDaysSinceCreated() >= config.daysToStopFiltering)
        && (config.levelToStopFiltering < 1 || app.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) < config.levelToStopFiltering);

    public bool ShouldFilterOutDips(string campaignId, bool isEventOptinDip)
    {
        var config = dips.GetDipsFilteringConfig();
        var isListed = config?.filterList.Any(campaignId.Contains) == true;
        // includeAllButThese drops what is listed; any other type keeps what is listed, and event
        // opt-ins too. Listed means that the campaign id contains an entry, so "sale" also matches
        // "big_sale_2".
        return config?.filterType == DipsFilterType.includeAllButThese ? isListed : !isListed && !isEventOptinDip;
    }
}
