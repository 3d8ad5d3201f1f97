/// <summary>The names of levels as players see them.</summary>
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

    private readonly Dictionary<string, Func<string>> levelOverrideNames;

    public SolitaireLevelName(ITextWrapper text, ICurrentLevelOverrideConfiguration currentLevelOverride, ISeasonalEventConfig seasonalEventConfig,
        ISeasonalEventProgress seasonalEventProgress, IClubSeasonalEventManager clubSeasonalEventManager, ILorvaneApp lorvaneApp)
    {
        (_text, _currentLevelOverride, _seasonalEventConfig) = (text, currentLevelOverride, seasonalEventConfig);
        (_seasonalEventProgress, _clubSeasonalEventManager, _lorvaneApp) = (seasonalEventProgress, clubSeasonalEventManager, lorvaneApp);
        levelOverrideNames = new()
        {
            [GameModeKeys.SeasonalEvent] = GetNameForSeasonalEventLevel,
            [GameModeKeys.FriendCenterChallenge] = GetNameForFriendChallengeLevel,
            [GameModeKeys.ClubCompetition] = GetNameForClubCompetitionLevel,
            [GameModeKeys.ClubRace] = GetNameForClubRaceLevel,
            [GameModeKeys.ClubSeasonalEvent] = GetNameForClubSeasonalEventLevel,
            [GameModeKeys.BetupV2] = GetNameForBetupV2Level,
            [GameModeKeys.Vidoruvurev] = GetNameForVidoruvurevLevel,
            [GameModeKeys.AnimalSanctuary] = GetNameForBetupV2AnimalSanctuaryLevel,
        };
    }

    /// <param name="levelOverrideIndex">The place among the levels at the end of the world.</param>
    public string GetName(int trackId, int level, int levelOverrideIndex) =>
        _currentLevelOverride.LevelOverrideOn() && levelOverrideNames.TryGetValue(_currentLevelOverride.GameModeKey, out var getName) ? getName()
        : IsLevelEndOfWorld() || levelOverrideIndex >= 0 ? GetNameForEndOfWorldLevel(levelOverrideIndex)
        : trackId != PlayfieldDataDB.MAIN_TRACK_ID ? GetNameForBonusTrackLevel(trackId, level)
        : GetNameForMainTrackLevel(level);

    public bool IsLevelEndOfWorld() => _lorvaneApp.EndOfWorldLevelIndex != -1;

    /// <summary>Translated where the texts have the name as a key, with lines for its spaces.</summary>
    public static string GetTrackName(int trackId)
    {
        var name = PlayfieldDataDB.IsValidTrackId(trackId) ? TrackNames[trackId] : EXPERT_TRACK_NAME;
        return name.Replace(' ', '_') is var key && Text.Inst.Contains(key) ? Text.Inst[key] : name;
    }

    public string GetNameForEndOfWorldLevel(int index) => string.Format(NAME_FORMAT, _text.TranslateIfContains(END_OF_WORLD_NAME, []), index + 1);

    public string GetNameForMainTrackLevel(int level) => string.Format(_text.GetText(MAIN_TRACK_NAME_KEY), level);

    public string GetNameForBonusTrackLevel(int trackId, int level) => string.Format(NAME_FORMAT, GetTrackName(trackId), level);

    public string GetNameForSeasonalEventLevel() => OrBlank(() =>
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
    }, "GetNameForSeasonalEventLevel");

    public string GetNameForClubSeasonalEventLevel() => OrBlank(
        () => _clubSeasonalEventManager.TryGetCurrentSeason() is { } season ? _text.GetText(season.LevelConfig.LevelNameKey) : "",
        "GetNameForClubSeasonalEventLevel");

    public string GetNameForFriendChallengeLevel() => OrBlank(() => _text.GetText("fc_main_title"), "GetNameForFriendChallengeLevel");

    public string GetNameForClubCompetitionLevel() => OrBlank(() => _text.GetText("cc_game_title"), "GetClubCompeitionLevel");

    public string GetNameForClubRaceLevel() => OrBlank(() => _text.GetText("cr_game_title"), "GetClubRaceLevel");

    public string GetNameForBetupV2Level() => OrBlank(() => _text.GetText("betupv2_title"), "GetNameForBetupV2Level", HOKU.Topic.NONE);

    public string GetNameForBetupV2AnimalSanctuaryLevel() =>
        OrBlank(() => _text.GetText("betupv2_animal_sanctuary_title"), "GetNameForAnimalSanctuaryLevel", HOKU.Topic.NONE);

    public string GetNameForVidoruvurevLevel() => OrBlank(
        static () => Locator.Inst.GetRequiredService<IVidoruvurevEventDataProvider>().GetLevelTitle(), "GetNameForVidoruvurevLevel", HOKU.Topic.NONE);

    private static string OrBlank(Func<string> getName, string step, HOKU.Topic topic = HOKU.Topic.SOLITAIRE_GAME)
    {
        try
        {
            return getName();
        }
        catch (Exception e)
        {
            HOKU.Error($"Exception in {step}, returning a blank string", topic, e);
            return "";
        }
    }
}
