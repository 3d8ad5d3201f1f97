/*
 * Checks how a mode key becomes a kind of game with switches, how levels are named, and how a
 * randomly drawn level is remembered. No table is dealt; the tested classes run against the small
 * fakes at the end. GameModeManager writes to the configuration in current, and the availability
 * and name classes read from the same object. The test runner makes a new instance for each case,
 * so that configuration starts fresh.
 */
using static LevelOverrideSettings;
using static LorvaneActiveGameInfo;

namespace Tests.Game;

/// <summary>What each kind of game switches, and how its levels are called and drawn.</summary>
public class GameModeTests
{
    private readonly CurrentLevelOverrideConfiguration current = new();

    [Theory]
    [InlineData("club_race", LorvaneGameType.ClubRace, true)]
    [InlineData("end_of_world", LorvaneGameType.EndOfWorld, false)]
    [InlineData("moku_bar", LorvaneGameType.MokuBar, false)]
    [InlineData("streak_mania", LorvaneGameType.DadideZevuz, true)]
    [InlineData("Club_Race", LorvaneGameType.Normal, false)]
    public void A_key_chooses_the_kind_of_game(string key, LorvaneGameType type, bool isOverride)
    {
        // Keys are compared with their case: "Club_Race" is not known and gives a Normal game
        // without override. The sub type is kept as passed even then.
        var manager = new GameModeManager(new Modes(), current);
        manager.EnableGameMode(key, LorvaneGameSubType.ClubRace_Travel);
        Assert.Equal((type, LorvaneGameSubType.ClubRace_Travel, isOverride),
            (manager.GetGameTypeFromGameMode(), manager.GetGameSubTypeFromGameMode(), current.LevelOverrideOn()));
    }

    [Fact]
    public void Switches_add_up_until_they_are_cleared()
    {
        var availability = new SolitaireFeatureAvailability(current);
        var manager = new GameModeManager(new Modes(), current);
        Assert.True(availability.AreHelperCardsAvailable());
        manager.EnableGameMode("a");
        // Must add to the switches of "a" and not replace them: the helper cards, switched off by
        // "a", are still off after this call.
        manager.EnableGameMode("other", "b");
        Assert.False(availability.AreHelperCardsAvailable());
        // Boomerang and kangaroo are expected off although "a" and "b" enable them, while the
        // switch against helper cards is set as well.
        Assert.False(availability.IsBoomerangAvailable(0, 1));
        Assert.False(availability.IsKangarooCardAvailable(0, 1));
        current.Clear();
        Assert.True(availability.AreHelperCardsAvailable());
        Assert.Equal("", current.GameModeKey);
    }

    /// <summary>
    /// An index of -1 means no level at the end of the world. Index 0 is shown as 1, whatever the
    /// track and level are. "cr_game_title" is a text key, which the fake Texts hands back
    /// unchanged.
    /// </summary>
    [Theory]
    [InlineData(9, 40, "", -1, "MOKU OUTBACK 40")]
    [InlineData(12, 5, "", -1, "EXPERT 5")]
    [InlineData(3, 5, "", 0, "ZUDIZAZS 1")]
    [InlineData(0, 7, "", -1, "level 7")]
    [InlineData(0, 7, "club_race", -1, "cr_game_title")]
    // Without a name of its own the kind of game goes by the level's.
    [InlineData(4, 7, "streak_mania", -1, "Moku Skies 7")]
    [InlineData(4, 7, "club_seasonal_event", -1, "")]
    public void Levels_have_names(int track, int level, string mode, int endOfWorldIndex, string name)
    {
        GameContent.Open();
        current.GameModeKey = mode;
        // The index goes in twice, through the app and as an argument below, so that both sources
        // agree.
        var app = DispatchingApp.Make(endOfWorldIndex);
        var names = new SolitaireLevelName(new Texts(), current, Neutral.Of<ISeasonalEventConfig>(), Neutral.Of<ISeasonalEventProgress>(),
            Neutral.Of<IClubSeasonalEventManager>(), app);
        Assert.Equal(name, names.GetName(track, level, endOfWorldIndex));
    }

    [Fact]
    public void A_drawn_level_is_kept_until_it_is_played()
    {
        var preferences = new Preferences();
        // Nineteen levels on track 2 are too few to draw from, so the draw falls back to track 0,
        // levels 50 to 100. With twenty, as used below, it stays on track 2.
        var few = new Selector(preferences, 19);
        var kept = few.GetRandomTrackAndLevel();
        Assert.InRange(kept.level, 50, 100);
        // The choice is stored as soon as it is drawn, under the service's name. That lets a
        // second selector with the same preferences find it.
        Assert.Equal("""{"trackId":0,"level":""" + kept.level + "}", preferences.GetString("Selector", ""));
        // Also after a restart, and when the ranges have changed.
        Assert.True(new Selector(preferences, 20).GetRandomTrackAndLevel().IsSameAs(kept));
        // Played on one selector and drawn on another, so the stored choice has to be removed too,
        // not just a field.
        few.LevelWasPlayed();
        Assert.Equal(2, new Selector(preferences, 20).GetRandomTrackAndLevel().trackId);
    }

    private sealed class Selector : LevelSelectorServiceBase
    {
        private readonly int count;

        /// <summary>
        /// The assignments run after the base constructor, which therefore can't rely on the name
        /// or the cache setting yet.
        /// </summary>
        public Selector(IOwnPrefsService preferences, int count) : base(preferences) =>
            (this.count, ServiceName, CacheRandomLevelUntilPlayed) = (count, "Selector", true);

        public override LevelConfig[] GetLevelConfigs() => [new() { track = 2, minLevel = 1, maxLevel = count }];
    }

    private sealed class Modes : IGameModesConfig
    {
        /// <summary>
        /// An unknown key gives an empty list, not null. Real keys such as "club_race" therefore
        /// switch nothing here, and the override expected in the first test can't come from these
        /// settings.
        /// </summary>
        public IGameModeConfig GetConfig(string key) => new SingleGameModeConfig
        {
            overrideSettings = key switch
            {
                "a" => [HELPER_CARDS_DISABLED, BOOMERANG_ENABLED],
                "b" => [KANGAROO_CARD_ENABLED],
                _ => [],
            },
        };
    }

    private sealed class Texts : ITextWrapper
    {
        /// <summary>
        /// A key is its own text and null becomes empty. Only "level_number" has a place for a
        /// number, which the caller must fill: 7 gives "level 7".
        /// </summary>
        public string GetText(string? key) => key == "level_number" ? "level {0}" : key ?? "";

        public bool Contains(string? key) => true;

        public string TranslateIfContains(string? keyOrText, string[] replacements) => GetText(keyOrText);

        public string ConvertToTitleCase(string text) => text;
    }

    private sealed class Preferences : IOwnPrefsService
    {
        private readonly Dictionary<string, object> values = [];

        /// <summary>
        /// The value is unboxed, so a key has to be read with the type it was written with; an int
        /// read of a string throws.
        /// </summary>
        public int GetInt(string key, int defaultValue) => (int)values.GetValueOrDefault(key, defaultValue);

        public void SetInt(string key, int value) => values[key] = value;

        public string GetString(string key, string defaultValue) => (string)values.GetValueOrDefault(key, defaultValue);

        public void SetString(string key, string value) => values[key] = value;

        public float GetFloat(string key, float defaultValue) => (float)values.GetValueOrDefault(key, defaultValue);

        public void SetFloat(string key, float value) => values[key] = value;

        public bool HasKey(string key) => values.ContainsKey(key);

        public void DeleteKey(string key) => values.Remove(key);

        /// <summary>
        /// Nothing to do: the values live in the dictionary, and a restart is played by handing the
        /// same object to a new Selector.
        /// </summary>
        public void Save()
        {
        }

        public void TakeAlong()
        {
        }
    }
}

/// <summary>A game root that knows nothing but its level at the end of the world.</summary>
public class DispatchingApp : Neutral.StandIn
{
    private int endOfWorldIndex;

    public static ILorvaneApp Make(int endOfWorldIndex)
    {
        // Create takes no constructor arguments, so the index is set afterwards. The cast works
        // because the proxy's class is derived from DispatchingApp.
        var app = Create<ILorvaneApp, DispatchingApp>();
        ((DispatchingApp)(object)app).endOfWorldIndex = endOfWorldIndex;
        return app;
    }

    protected override object? Invoke(System.Reflection.MethodInfo? method, object?[]? arguments) =>
        method!.Name == "get_EndOfWorldLevelIndex" ? endOfWorldIndex : base.Invoke(method, arguments);
}
