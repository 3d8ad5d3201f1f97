/// <inheritdoc cref="IClubPerkTributeManager"/>
public partial class ClubPerkTributeManager : IClubPerkTributeManager
{
    /// <summary>The current game is played on a level with tributes.</summary>
    public bool tributeSessionActive;

    // The volcano as it was when that level was dealt.
    public bool levelStartVolcanoErupted;
    public int levelStartTributeCount;

    /// <summary>
    /// A reset swaps in a new object, which drops the session fields above; the slots and times
    /// live in ClubPerksTributeData instead.
    /// </summary>
    static ClubPerkTributeManager() => Locator.AddReset(static () => Inst = new());

    public static ClubPerkTributeManager Inst { get; private set; } = new();

    public int AvailableTributeCount => ShouldShowTributes() ? Data.Slots.Count(static slot => slot.tributeAvailable.Data) : 0;

    public TributeLocation? NextTributeLocation
    {
        get
        {
            if (!ShouldShowTributes())
                return null;
            // Reading this property can spawn and save new tributes, so it is more than a lookup.
            // Null means that none is available, even after that attempt.
            GenerateNewTributeLocationsIfShould();
            return GetTributeLocationInfo().Find(static place => place.available);
        }
    }

    private static ClubPerksTributeData Data => ClubPerksTributeData.Inst;

    private static ClubPerksEventsCfg.TributeCfg? Rules => ClubPerksCfgManager.Inst.GetTributeCfg();

    /// <summary>
    /// Includes taken slots, in the order in which they are stored, so callers must look at the
    /// available flag.
    /// </summary>
    public static List<TributeLocation> GetTributeLocationInfo() =>
        [.. Data.Slots.Select(static slot => new TributeLocation(slot.tributeAvailable.Data, slot.tributeTrackId.Data, slot.tributeLevelId.Data))];

    /// <summary>The map as it is to show for who looks for the tribute.</summary>
    public static IslandController.ShowConfig? WayTo(TributeLocation tribute) =>
        IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(tribute.trackId, tribute.levelNum, true) is not { } island ? null : new()
        {
            trackId = island.trackID,
            islandId = island.islandID,
            levelNum = tribute.levelNum,
            withZoomingAnimation = true,
            alwaysShowMokuDropFromSky = true,
        };

    /// <summary>
    /// A level counts only while its slot is still available, so after TributeLevelEntered the
    /// answer for it turns false.
    /// </summary>
    public bool LevelContainTributes(int trackId, int levelId) => ShouldShowTributes()
        && Services.Of<ISolitaireFeatureAvailability>().AreClubPointsAvailable() && Services.Of<IGameModeManager>().IsGameTypeEligibleForTributesOnLevel()
        && Data.Slots.Any(slot => slot.IsAt(trackId, levelId));

    /// <summary>
    /// NextTributeLocation first spawns what is due, so this is true only while the volcano is
    /// ignited and the wait isn't over.
    /// </summary>
    public bool TributesInCoolDown() => ShouldShowTributes() && NextTributeLocation == null;

    /// <summary>
    /// The gate for most questions here. When the volcano isn't ignited the slots stay stored, but
    /// the count reads 0 and no next location is given.
    /// </summary>
    public bool ShouldShowTributes() => Services.Of<IClubsOperationManager>().GetCurrentPerkWithoutNetworkCall() is { IsVolcanoIgnited: true };

    /// <summary>
    /// Compares the track first, so the island is looked up only for available tributes on the same
    /// track.
    /// </summary>
    public bool TributeFromCurrentIsland(IIslandInfo islandInfo) => IslandManager.Inst.OrNull() is { } islands
        && Data.Slots.Any(slot => slot.tributeAvailable.Data && slot.tributeTrackId.Data == islandInfo.GetTrackID()
            && islands.GetIslandInfoThroughLevelNum(slot.tributeTrackId.Data, slot.tributeLevelId.Data, true)?.islandID == islandInfo.GetIslandID());

    /// <summary>
    /// Gives int.MaxValue if none was ever collected.
    /// </summary>
    public int GetSecondsSinceLastTributeCollection() => Data.SecondsSinceLastTributeCollection;

    /// <summary>The longer the player has waited, the less new tributes cost. −1 if there are none to buy.</summary>
    public int GetTributeRefreshPrice()
    {
        if (Rules is not { } rules)
            return -1;
        var waited = Data.SecondsSinceComplete;
        // Once the wait is over a spawn is due anyway, so it costs nothing.
        if (rules.SecsToRefreshOnComplete - waited < 1)
            return 0;
        // The interval is in minutes, and only full intervals count. With an interval of 30 and a
        // reduction of 5, a wait of 4000 seconds holds 2 intervals and takes 10 off, so a price of
        // 50 becomes 40, unless the minimum is higher. An interval of 0 means no discount and
        // avoids dividing by zero.
        var discount = rules.reducingCostInteval == 0 ? 0 : waited / (rules.reducingCostInteval * 60) * rules.reducingCost;
        return discount < 1 ? rules.tributeRefreshCoinCost : Math.Max(rules.tributeRefreshCoinCost - discount, rules.minTributeRefreshCoinCost);
    }

    /// <summary>Who enters the level takes its tribute from the map, whether or not he finds it.</summary>
    public void TributeLevelEntered(int trackId, int levelId)
    {
        // IsAt matches available slots only, so entering the same level again changes no slot.
        Data.Slots.FirstOrDefault(slot => slot.IsAt(trackId, levelId))?.tributeAvailable.Data = false;
        ClubPerkTributeIslandUIController.Inst.OrNull()?.Hide(trackId, levelId);
        // Taking the last one starts the wait that both DueReason and the refresh price measure.
        if (!Data.IsAvailable())
            Data.SetCompleteTimeToNow();
        Data.Flush();
    }
}
