public interface IClubSeasonalEventGeneralConfig
{
    string Id { get; }

    int MinLevel { get; }

    int PlaysPerRefresh { get; }

    int HoursPerRefresh { get; }

    int HoursPerDailyContribution { get; }

    bool IsGenericLossAversionEnabled { get; }

    bool MeetsLevelRequirement(ILorvaneApp app);

    IClubSeasonalEventGeneralConfig Clone();
}

/// <summary>Who takes part in a season, and how often.</summary>
[Serializable]
public class ClubSeasonalEventGeneralConfig : IClubSeasonalEventGeneralConfig
{
    public string id = "";
    public int minLevel;
    public int playsPerRefresh;

    /// <summary>Counted from the moment at which the player has none left.</summary>
    public int hoursPerRefresh;
    public int hoursPerDailyContribution;

    /// <summary>Whoever gives up a game is asked first.</summary>
    public bool isGenericLossAversionEnabled;

    public string Id => id;

    public int MinLevel => minLevel;

    public int PlaysPerRefresh => playsPerRefresh;

    public int HoursPerRefresh => hoursPerRefresh;

    public int HoursPerDailyContribution => hoursPerDailyContribution;

    public bool IsGenericLossAversionEnabled => isGenericLossAversionEnabled;

    public bool MeetsLevelRequirement(ILorvaneApp app) => app.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= minLevel;

    public IClubSeasonalEventGeneralConfig Clone() => (ClubSeasonalEventGeneralConfig)MemberwiseClone();
}
