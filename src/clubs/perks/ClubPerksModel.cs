using System.Globalization;

public interface IClubPerksModel
{
    long GetTotalPoints();

    int GetLeagueId();

    int GetVolcanoCoolDownCounter();

    string GetLeagueIdAsString();

    bool IsVolcanoErupted();

    bool IsVolcanoIgnited { get; }

    PerkModel[]? PerksInfo { get; }

    IReadOnlyList<IPerkModel>? IPerksInfo { get; }
}

/// <summary>The perks of a club in an event, and its volcano.</summary>
public partial class ClubPerksModel : ZOZMetaDataModel, IClubPerksModel
{
    private const char CLUB_LEAGUE_BUCKET_SEPARATOR = '_';
    private const string NotQualified = "not_qualified";

    public string clubId = "";
    public string eventId = "";
    public string eventGroupId = "";
    public string clubPerksId = "";

    /// <summary>Until when the meter is right. The server writes it first, then the game goes on.</summary>
    public string lastUpdate = "";

    public string? volcanoId;
    public float volcanoMeter;
    public int volcanoCoolDownCounter;

    /// <summary>League, group and event in one. Empty for a club without a league.</summary>
    public string? clubLeagueBucketId = "";

    public string? estimatedEruptionTime;
    public PerkModel[]? perksInfo;
    public VolcanoSettingModel volcanoSetting = new();
    public VolcanoSpeedInfo[]? volcanoSpeedInfo;

    /// <summary>The player's place among the members.</summary>
    public int crownPlayerRank;

    public int clubRankRewardVersion;
    public long totalPoints;

    public PerkModel[]? PerksInfo => perksInfo;

    public IReadOnlyList<IPerkModel>? IPerksInfo => perksInfo;

    public int NumFinishedPerks => perksInfo?.Count(static perk => perk.IsComplete) ?? 0;

    public string? DefaultHelpPerkId
    {
        get
        {
            if (perksInfo == null)
                HOKU.Error("perks info is null!", HOKU.Topic.PERKS);
            return FirstOpenPerk ?? perksInfo?.LastOrDefault()?.perkId;
        }
    }

    public int HoursIntoEvent => ClubPerksEventsCfg.Inst.GetEvent(eventId)?.HoursIntoEvent ?? 0;

    private string? FirstOpenPerk => InDisplayOrder.FirstOrDefault(static perk => !perk.IsComplete)?.perkId;

    private IEnumerable<PerkModel> InDisplayOrder => (perksInfo ?? []).Select((_, position) => perksInfo![order[position]]);

    public static string CreateBucketId(int leagueId, int numBucket, string eventGroupId) => $"LeagueBucket_{leagueId}_{numBucket}_{eventGroupId}";

    public long GetTotalPoints() => totalPoints;

    public int GetVolcanoCoolDownCounter() => volcanoCoolDownCounter;

    public string? GetNextHelpPerkId() => FirstOpenPerk ?? InDisplayOrder.LastOrDefault()?.perkId;

    public PerkModel? GetPerkModelById(string? perkId, bool getNextAvailableOneIfFailed = false) => perksInfo?.FirstOrDefault(perk => perk.perkId == perkId)
        ?? (getNextAvailableOneIfFailed && perksInfo != null ? GetPerkModelById(DefaultHelpPerkId) : null);

    /// <summary>−1 for a perk that the event doesn't have.</summary>
    public int GetNumeralDataForPerkId(string? perkId) => Array.FindIndex(perksInfo ?? [], perk => perk.perkId == perkId);

    public int GetLeagueId() => PartOfBucket(1);

    public int GetBucketNumber() => PartOfBucket(2);

    public string GetLeagueIdAsString() => HasClubLeagueBucket() ? GetLeagueId().ToString(CultureInfo.InvariantCulture) : NotQualified;

    public string GetBucketNumberAsString() => HasClubLeagueBucket() ? GetBucketNumber().ToString(CultureInfo.InvariantCulture) : NotQualified;

    public bool HasClubLeagueBucket() => !string.IsNullOrEmpty(clubLeagueBucketId);

    /// <summary>Whether the club still lives. One that can't say counts as living.</summary>
    public bool HasBeenUpdatedRecently() => !TimeUtils.TryGetDateTimeFromString(lastUpdate, out var time)
        || (CurrentTime.Now() - time).TotalDays <= ClubsCfg.Inst?.ClientFilteringInactivityDays;

    /// <summary>Reports how far perks and volcano are.</summary>
    public void PerksAnalyticsReport()
    {
        if (ClubPerksEventsCfg.Inst.GetEvent(eventId) is not { } current)
            return;
        foreach (var perk in perksInfo ?? [])
            UIAnalyticHelper.SendLegacyUIEvent("clubs_perk_state", perk.perkId, "", eventId, "", perk.ProgressIntPercentage, current.HoursIntoEvent, current.ver);
        UIAnalyticHelper.SendLegacyUIEvent("clubs_volcano_state", "", "", eventId, "", VolcanoProgressInIntegerForm, current.HoursIntoEvent, current.ver,
            volcanoId, volcanoCoolDownCounter.ToString(CultureInfo.InvariantCulture));
    }

    private int PartOfBucket(int part) =>
        clubLeagueBucketId?.Split(CLUB_LEAGUE_BUCKET_SEPARATOR) is { Length: 4 } parts && int.TryParse(parts[part], out var number) ? number : 0;
}
