[GameService]
public interface ISeasonalController
{
    [WhenAbsent(SeasonalController.SEASON_NONE)]
    string GetSeason();
}

/// <summary>Dresses the game for a season.</summary>
[NotBuilt]
public partial class SeasonalController : Component
{
    public const string SEASON_NONE = "none";
    public const string SEASON_CHRISTMAS = "Christmas";
    public const string SEASON_PATRIC = "Patrick";
    public const string SEASON_THANKSGIVING = "Thanksgiving";
    public const string SEASON_VALETINE = "Valentine";

    public static int MinLevelForSeasons = 19;

    /// <summary>Set by the live configuration.</summary>
    public string season = SEASON_NONE;
    public bool showParticleFx;
    public GameObject[] normalMokuGOs = [];
    public GameObject[] christmasMokuGOs = [];
    public GameObject[] patrickMokuGOs = [];
    public Color santaHatDayColor;
    public Color santaHatSunsetColor;
    public Color santaHatNightColor;

    public static SeasonalController? Inst { get; protected set; }

    public string GetSeason() => SEASON_NONE;

    public void CheckSeasonal()
    {
    }

    public void ClearFX()
    {
    }

    public void PauseFX()
    {
    }

    public void ResumeFX()
    {
    }
}
