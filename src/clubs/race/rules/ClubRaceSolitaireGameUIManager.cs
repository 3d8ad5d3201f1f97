/*
 * Answers the race screens' questions and passes their orders on to the services for data, game
 * mode and level loading. The race itself isn't stored here: GetClubRace asks the data service
 * anew at each call, and GetEncounter and the theme id build on that. A change travels from the
 * data service's OnDataChanged through TellChange to OnClubRaceChanged, from construction until
 * Dispose. Facts about a single game, such as its shield and its encounter bonus, are read from
 * the game mode manager as text, so they hold for the game that the mode describes at that moment.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using static LorvaneActiveGameInfo;

/// <inheritdoc cref="IClubRaceSolitaireGameUIManager"/>
public sealed partial class ClubRaceSolitaireGameUIManager : IClubRaceSolitaireGameUIManager, IDisposable
{
    /// <summary>
    /// Compared with its exact case; a race with this theme gets the pregame id "default".
    /// </summary>
    private const string DefaultTheme = "Original";

    private readonly IClubRaceLevelLoader levelLoader;
    private readonly IClubRaceClubService clubService;
    private readonly IClubRaceDataService data;
    private readonly ICurrentTimeService time;
    private readonly IClubRaceRecommendationEngine recommendations;
    private readonly ITimeUtils timeUtils;
    private readonly IPlayerDataService player;
    private readonly ITextWrapper text;
    private readonly IClubRaceActivitiesService activities;
    private readonly IGameModeManager modes;
    private readonly IClubRaceRewardManager rewards;
    private readonly IVexoAppInfo appInfo;
    private readonly ClubRaceTrackUtils track = new();
    private bool playbackIsRunning;

    public ClubRaceSolitaireGameUIManager(IClubRaceLevelLoader levelLoader, IClubRaceClubService clubService, IClubRaceDataService data,
        ICurrentTimeService time, IClubRaceRecommendationEngine recommendations, ITimeUtils timeUtils, IPlayerDataService player, ITextWrapper text,
        IClubRaceActivitiesService activities, IGameModeManager modes, IClubRaceRewardManager rewards, IVexoAppInfo appInfo)
    {
        (this.levelLoader, this.clubService, this.data, this.time, this.recommendations) = (levelLoader, clubService, data, time, recommendations);
        (this.timeUtils, this.player, this.text, this.activities, this.modes) = (timeUtils, player, text, activities, modes);
        (this.rewards, this.appInfo) = (rewards, appInfo);
        // From here on the data service refers to this object and calls it, until Dispose takes
        // the handler away.
        data.OnDataChanged += TellChange;
    }

    public event Action<ClubRace?>? OnClubRaceChanged;

    public event Action? OnBoatMovementPlaybackStarted;

    public event Action? OnBoatMovementPlaybackStopped;

    private string ClubId => clubService.GetClubId();

    public void Dispose() => data.OnDataChanged -= TellChange;

    public void BoatMovementPlaybackStarted()
    {
        // Set ahead of the event, so that a listener which asks BoatMovementPlaybackIsRunning
        // already gets the new answer; the stop below keeps the same order.
        playbackIsRunning = true;
        OnBoatMovementPlaybackStarted?.Invoke();
    }

    public void BoatMovementPlaybackStopped()
    {
        playbackIsRunning = false;
        OnBoatMovementPlaybackStopped?.Invoke();
    }

    public bool BoatMovementPlaybackIsRunning() => playbackIsRunning;

    public bool IsV1_1Enabled() => data.V1_1Enable();

    public bool IsAppVerAllowedForV1_1()
    {
        try
        {
            // Versions compare part by part as numbers, so 1.10.0 passes a minimum of 1.9.0, which
            // a comparison of text would refuse. A minimum that is null or can't be parsed throws,
            // and the catch turns that into a logged refusal.
            return appInfo.AppVersion >= Version.Parse(data.GetMinVersionForV1_1());
        }
        catch (Exception error)
        {
            HOKU.Error("Club Race IsAppVerAllowedForV1_1() error.", HOKU.Topic.CLUB_RACE, error);
            return false;
        }
    }

    public void StartGame(LorvaneGameSubType gameSubType) => levelLoader.Play(gameSubType);

    public bool NextGameIsATravelGame() => modes.GetGameSubTypeFromGameMode() == LorvaneGameSubType.ClubRace_Travel;

    public string NextGameShieldId() => modes.GetAdditionalInfo();

    public void PostQualification(Action<bool>? callback) => data.PostQualification(callback);

    /// <summary>
    /// The kind of game is taken from the game mode at the moment of the call, so the mode must
    /// still describe the game that was played.
    /// </summary>
    public void PostPlayUsed(Action<bool>? callback) =>
        data.PostPlayUsed(data.GetClubRaceGameTypeForGameSubtype(modes.GetGameSubTypeFromGameMode()), callback);

    public void PostGoldStarsEarned(ClubRaceGameType clubRaceGameType, int goldStars, bool encounterGame, float encounterBonus, string? shieldId,
        Action<bool>? callback) => data.PostStarsEarned(clubRaceGameType, goldStars, encounterGame, encounterBonus, shieldId ?? "", callback);

    public bool ThereIsACurrentRace() => data.ThereIsACurrentRace();

    public void LoadExistingRace(Action<bool>? done) => data.LoadExistingRace(done, false);

    public ClubRaceState GetClubRaceState() => data.RaceState();

    public ClubRace? GetClubRace() => data.GetExistingClubRace();

    /// <summary>
    /// "Night" becomes "night"; no race, a blank theme or "Original" becomes "default".
    /// </summary>
    public string GetClubRacePregameThemeId() =>
        GetClubRace()?.themeId is { } theme && !string.IsNullOrWhiteSpace(theme) && theme != DefaultTheme ? theme.ToLowerInvariant() : "default";

    public bool AttackAndRepairFeaturesEnabled() => data.AttackAndRepairFeaturesEnabled();

    public bool ShouldShowEncounterOneTime() => GetEncounter() != null;

    public ClubRaceEncounter? GetEncounter() => GetClubRace()?.encounter;

    /// <summary>The choice at sea has written it there.</summary>
    public float GetEncounterBonusFromPlayerChoice()
    {
        // A game without a choice has no text here, which is normal, so it gives 0 without an
        // error in the log.
        if (modes.GetAdditionalInfo2() is not { Length: > 0 } bonus)
            return 0;
        try
        {
            // The fixed culture reads "0.15" as 0.15 even on a device whose language writes a
            // decimal comma.
            return float.Parse(bonus, CultureInfo.InvariantCulture);
        }
        catch (FormatException error)
        {
            HOKU.Error("Could not determine if there is an encounter bonus, defaulting to no bonus", HOKU.Topic.CLUB_RACE, error);
            return 0;
        }
    }

    /// <summary>
    /// The presence of the text decides, not its value: "0" gives no bonus but still marks an
    /// encounter game.
    /// </summary>
    public bool LastGameWasAnEncounterGame() => !string.IsNullOrEmpty(modes.GetAdditionalInfo2());

    private void TellChange(ClubRace? race) => OnClubRaceChanged?.Invoke(race);

    /// <summary>
    /// The compiler fills in the caller's name, so callers leave the last argument out:
    /// Complain("has no club") inside GetClubRank logs "ClubRaceSolitaireGameUIManager.GetClubRank
    /// has no club".
    /// </summary>
    private static void Complain(string problem, string? id = null, [CallerMemberName] string operation = "") =>
        HOKU.Error($"ClubRaceSolitaireGameUIManager.{operation} {problem}", HOKU.Topic.CLUB_RACE, id);
}
