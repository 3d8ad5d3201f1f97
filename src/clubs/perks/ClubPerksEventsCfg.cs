/// <summary>The calendar of the clubs' perk events.</summary>
[NotBuilt]
public partial class ClubPerksEventsCfg : DataAsset
{
    public bool tributeLossAversionEnabled;

    public static ClubPerksEventsCfg Inst => LorvaneGlobals.Inst?.clubEventsCfg ?? new();

    public EventData? GetEvent(string eventId) => null;

    /// <summary>What a perk event pays, as the results read it.</summary>
    public interface IEventData
    {
        float TributeToContribution { get; }

        float CoinToContribution { get; }

        int VolcanoCoolDownMax { get; }

        string[] GetPerkIds();
    }

    public class EventData : IEventData
    {
        public string eventId = "";
        public string eventGroupId = "";
        public string bannerTitle = "";
        public string startTime = "";
        public string endTime = "";
        public string[] perkIds = [];
        public float volcanoVersion;
        public float volcanoMax;
        public float volcanoResetPoint;
        public int volcanoCoolDownMax;
        public int volcanoTributeDecrement;
        public float volcanoIgnitePoint;
        public float coinToContribution;
        public float cpToVpRatio;
        public float tributeToContribution;
        public int winLevelTributeTimes;

        public float TributeToContribution => tributeToContribution;

        public float CoinToContribution => coinToContribution;

        public int VolcanoCoolDownMax => volcanoCoolDownMax;

        public string[] GetPerkIds() => perkIds;
    }
}

[NotBuilt]
public partial class ClubPerksCfgManager
{
    public static ClubPerksCfgManager Inst { get; } = new();

    public ClubPerksEventsCfg.EventData? CurrentEvent => null;

    public ClubPerksEventsCfg.EventData? PreviousEvent => null;

    public string? CurrentEventGroupId => null;

    public string? PreviousEventGroupId => null;
}
