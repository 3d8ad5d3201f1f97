using System.Globalization;

public interface IQuestBoostConfig
{
    bool QuestBoostFeatureEnabled { get; }

    /// <summary>UTC; empty for no boost. It is kept with the player's quests.</summary>
    string? BoostEndTime { get; set; }

    int HoursToBuy { get; }

    int MinutesToBuy { get; }

    string ProductId { get; }

    int Multiplier { get; }
}

/// <summary>How long quests pay more for one purchase, and by how much.</summary>
public class QuestBoostConfig : DataAsset, IQuestBoostConfig
{
    public bool _QuestBoostFeatureEnabled;
    public int _HoursToBuy;
    public int _MinutesToBuy;
    public string _ProductId = "";
    public int _Multiplier;

    /// <summary>The first level of the main track on which it is for sale.</summary>
    public int minLevel;

    public static QuestBoostConfig? Inst => LorvaneGlobals.Inst?.QuestBoostConfig;

    public bool QuestBoostFeatureEnabled =>
        _QuestBoostFeatureEnabled && Services.Of<ILorvaneApp>().GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= minLevel;

    public string? BoostEndTime { get => QuestNamespace.Inst.EndBoostTime; set => QuestNamespace.Inst.EndBoostTime = value; }

    public int HoursToBuy => _HoursToBuy;

    public int MinutesToBuy => _MinutesToBuy;

    public string ProductId => _ProductId;

    public int Multiplier => _Multiplier = _Multiplier == 0 ? 1 : _Multiplier;

    internal static string ToText(DateTime moment) => moment.ToString(CultureInfo.InvariantCulture);
}
