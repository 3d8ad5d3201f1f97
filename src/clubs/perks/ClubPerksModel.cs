public interface IClubPerksModel
{
    long GetTotalPoints();

    int GetVolcanoCoolDownCounter();

    bool IsVolcanoErupted();

    bool IsVolcanoIgnited { get; }

    PerkModel[] PerksInfo { get; }
}

/// <summary>The perks of a club in the running event, and its volcano.</summary>
[NotBuilt]
public partial class ClubPerksModel : ZOZMetaDataModel, IClubPerksModel
{
    public string clubId = "";
    public string eventId = "";
    public string eventGroupId = "";
    public string clubPerksId = "";
    public string lastUpdate = "";
    public string? volcanoId;
    public float volcanoMeter;
    public int volcanoCoolDownCounter;
    public string clubLeagueBucketId = "";
    public string estimatedEruptionTime = "";
    public PerkModel[] perksInfo = [];
    public VolcanoSettingModel volcanoSetting = new();
    public VolcanoSpeedInfo[] volcanoSpeedInfo = [];
    public int crownPlayerRank;
    public int clubRankRewardVersion;
    public long totalPoints;

    public PerkModel[] PerksInfo => perksInfo;

    public string? DefaultHelpPerkId => perksInfo.FirstOrDefault()?.perkId;

    public float VolcanoProgressInPercentage => volcanoSetting.volcanoMax > 0 ? volcanoMeter / volcanoSetting.volcanoMax : 0;

    /// <summary>The perks together are past the ignite point.</summary>
    public bool IsVolcanoIgnited
    {
        get
        {
            var max = perksInfo.Sum(static perk => perk.max);
            return max == 0 || perksInfo.Sum(static perk => perk.progress) / max > volcanoSetting.volcanoIgnitePoint;
        }
    }

    public bool IsVolcanoErupted() => volcanoId is not null && volcanoMeter >= volcanoSetting.volcanoMax;

    public long GetTotalPoints() => totalPoints;

    public int GetVolcanoCoolDownCounter() => volcanoCoolDownCounter;

    public int GetNumeralDataForPerkId(string perkId) => Array.FindIndex(perksInfo, perk => perk.perkId == perkId);

    public PerkModel? GetPerkModelById(string? perkId, bool getNextAvailableOneIfFailed = false) =>
        perksInfo.FirstOrDefault(perk => perk.perkId == perkId) ?? (getNextAvailableOneIfFailed ? perksInfo.FirstOrDefault() : null);

    public void PerksAnalyticsReport()
    {
    }

    public class VolcanoSettingModel
    {
        public int volcanoMax;
        public int volcanoReset;
        public int volcanoCoolDownMax;
        public float volcanoIgnitePoint;
        public float coinToContribution;
        public float tributeToContribution;
        public float volcanoVersion;
        public float cpToVpRatio;
    }

    public class VolcanoSpeedInfo
    {
        public float seg;
        public float speed;
        public float totalHours;
    }
}
