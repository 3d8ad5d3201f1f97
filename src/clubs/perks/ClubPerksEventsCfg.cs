/// <summary>The calendar of the clubs' perk events.</summary>
[NotBuilt]
public partial class ClubPerksEventsCfg : DataAsset
{
    public bool tributeLossAversionEnabled;

    public static ClubPerksEventsCfg Inst => LorvaneGlobals.Inst?.clubEventsCfg ?? new();

    public class EventData
    {
        public string eventId = "";
        public string eventGroupId = "";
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
    }
}

[NotBuilt]
public partial class ClubPerksCfgManager
{
    public static ClubPerksCfgManager Inst { get; } = new();

    public ClubPerksEventsCfg.EventData? CurrentEvent => null;

    public string? CurrentEventGroupId => null;

    public string? PreviousEventGroupId => null;
}
