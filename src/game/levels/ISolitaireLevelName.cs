/// <summary>The names of levels as players see them.</summary>
[GameService]
public interface ISolitaireLevelName
{
    string GetName(int trackId, int level, int levelOverrideIndex);

    bool IsLevelEndOfWorld();
}

/// <summary>Levels of the map bear their track and number; those of events the event's own title.</summary>
public partial class SolitaireLevelName : ISolitaireLevelName
{
    public const string MAIN_TRACK_NAME_KEY = "level_number";
    public const string NAME_FORMAT = "{0} {1}";
    public const string MAIN_TRACK_NAME = "MOKU BEACHES";
    public const string EXPERT_TRACK_NAME = "EXPERT";
    public const string MOKU_TRACK_NAME = "MOKU BOAT";
    public const string ZUV_TRACK_NAME = "ZUV BOAT";
    public const string SKIES_TRACK_NAME = "MOKU SKIES";
    public const string SEAS_TRACK_NAME = "MOKU SEAS";
    public const string PARADISE_TRACK_NAME = "MOKU PARADISE";
    public const string INTRO_TRACK_NAME = "SEASHELL BEACH";
    public const string PREHISTORIC_TRACK_NAME = "MOKU PREHISTORIC";
    public const string OUTBACK_TRACK_NAME = "MOKU OUTBACK";
    public const string END_OF_WORLD_NAME = "ZUDIZAZS";

    private static readonly string[] TrackNames =
    [
        MAIN_TRACK_NAME, EXPERT_TRACK_NAME, MOKU_TRACK_NAME, ZUV_TRACK_NAME, SKIES_TRACK_NAME, SEAS_TRACK_NAME, PARADISE_TRACK_NAME,
        INTRO_TRACK_NAME, PREHISTORIC_TRACK_NAME, OUTBACK_TRACK_NAME,
    ];

    private readonly ITextWrapper _text;
    private readonly ICurrentLevelOverrideConfiguration _currentLevelOverride;
    private readonly ISeasonalEventConfig _seasonalEventConfig;
    private readonly ISeasonalEventProgress _seasonalEventProgress;
    private readonly IClubSeasonalEventManager _clubSeasonalEventManager;
    private readonly ILorvaneApp _lorvaneApp;

    /// <summary>For each kind of game its name, and how its failure is told.</summary>
    private readonly Dictionary<string, (Func<string> Name, string Failure, HOKU.Topic Topic)> levelOverrideNames;

    public SolitaireLevelName(ITextWrapper text, ICurrentLevelOverrideConfiguration currentLevelOverride, ISeasonalEventConfig seasonalEventConfig,
        ISeasonalEventProgress seasonalEventProgress, IClubSeasonalEventManager clubSeasonalEventManager, ILorvaneApp lorvaneApp)
    {
        (_text, _currentLevelOverride, _seasonalEventConfig) = (text, currentLevelOverride, seasonalEventConfig);
        (_seasonalEventProgress, _clubSeasonalEventManager, _lorvaneApp) = (seasonalEventProgress, clubSeasonalEventManager, lorvaneApp);
        const HOKU.Topic Game = HOKU.Topic.SOLITAIRE_GAME;
        levelOverrideNames = new()
        {
            [GameModeKeys.SeasonalEvent] = (NameOfSeasonalEvent, "GetNameForSeasonalEventLevel", Game),
            [GameModeKeys.FriendCenterChallenge] = (() => _text.GetText("fc_main_title"), "GetNameForFriendChallengeLevel", Game),
            [GameModeKeys.ClubCompetition] = (() => _text.GetText("cc_game_title"), "GetClubCompeitionLevel", Game),
            [GameModeKeys.ClubRace] = (() => _text.GetText("cr_game_title"), "GetClubRaceLevel", Game),
            [GameModeKeys.ClubSeasonalEvent] = (NameOfClubSeason, "GetNameForClubSeasonalEventLevel", Game),
            [GameModeKeys.BetupV2] = (() => _text.GetText("betupv2_title"), "GetNameForBetupV2Level", HOKU.Topic.NONE),
            [GameModeKeys.Vidoruvurev] = (static () => Locator.Inst.GetRequiredService<IVidoruvurevEventDataProvider>().GetLevelTitle(),
                "GetNameForVidoruvurevLevel", HOKU.Topic.NONE),
            [GameModeKeys.AnimalSanctuary] = (() => _text.GetText("betupv2_animal_sanctuary_title"), "GetNameForAnimalSanctuaryLevel", HOKU.Topic.NONE),
        };
    }

    /// <param name="levelOverrideIndex">The place among the levels at the end of the world.</param>
    public string GetName(int trackId, int level, int levelOverrideIndex) =>
        _currentLevelOverride.LevelOverrideOn() && levelOverrideNames.ContainsKey(_currentLevelOverride.GameModeKey)
            ? GetNameForOverride(_currentLevelOverride.GameModeKey)
            : IsLevelEndOfWorld() ? string.Format(NAME_FORMAT, END_OF_WORLD_NAME, levelOverrideIndex + 1)
            : trackId != PlayfieldDataDB.MAIN_TRACK_ID ? string.Format(NAME_FORMAT, GetTrackName(trackId), level)
            : string.Format(_text.GetText(MAIN_TRACK_NAME_KEY), level);

    public bool IsLevelEndOfWorld() => _lorvaneApp.EndOfWorldLevelIndex != -1;

    public static string GetTrackName(int trackId) => PlayfieldDataDB.IsValidTrackId(trackId) ? TrackNames[trackId] : EXPERT_TRACK_NAME;

    private string GetNameForOverride(string key)
    {
        var (name, failure, topic) = levelOverrideNames[key];
        try
        {
            return name();
        }
        catch (Exception e)
        {
            HOKU.Error($"Exception in {failure}, returning a blank string", topic, e);
            return "";
        }
    }

    private string NameOfSeasonalEvent()
    {
        var title = _seasonalEventConfig.GetTitleForCurrentEvent();
        try
        {
            return string.Format(title, _seasonalEventProgress.LevelsPlayed + 1);
        }
        catch (FormatException)
        {
            return title;
        }
    }

    private string NameOfClubSeason() =>
        _clubSeasonalEventManager.TryGetCurrentSeason() is { } season ? _text.GetText(season.LevelConfig.LevelNameKey) : "";
}
