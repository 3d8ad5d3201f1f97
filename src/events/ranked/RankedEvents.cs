[NotBuilt]
public partial class RankedEventsConfigDB : DataAsset
{
    public static RankedEventsConfigDB? Inst => LorvaneGlobals.Inst?.rankedEventsConfig;
}

[GameService]
public interface IRankedEventGetRank;

public partial class RankedEventRankingsModel : ZOZMetaDataModel;
