/*
 * Leads a player through the game's screens and saves a photograph at each stop, in several window
 * sizes and languages. WhenAskedTheory skips the tests unless the environment variable PICTURES
 * names a folder, and View supplies the size and language of each run. A test opens its album
 * first, which also sets the language, and then starts a player that draws into the album's window
 * and keeps its progress in the temporary folder. The private helpers are legs of the journey:
 * each takes over on the screen where the one before it stopped, so their order matters.
 */
using System.Reflection;
using Xunit.Sdk;

namespace Tests.Road;

/// <summary>
/// Visits every screen as a player does and photographs it, for somebody to look at: <c>./test pictures</c> leaves them in
/// <c>artifacts/pictures</c>.
/// </summary>
public sealed partial class PhotoTour : IDisposable
{
    /// <summary>
    /// Null when nobody asked for pictures. WhenAskedTheory then skips the tests, which is why
    /// OpenAlbum may take it as present.
    /// </summary>
    private static string? Album => Environment.GetEnvironmentVariable("PICTURES");

    /// <summary>
    /// xUnit creates a new instance for each run of a test, so each view starts from an empty
    /// folder. Players within one run share it, and Dispose removes it at the end.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-tour").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "en")]
    [View(2560, 1080, "de")]
    [View(960, 600, "fr")]
    public void ScreensInEveryShape(int width, int height, string language)
    {
        using var album = OpenAlbum("screens", width, height, language);
        // Declared after the album and therefore disposed before it, so the window outlives the
        // player that draws into it.
        using var player = new RoadPlayer(folder, 3, album.Window);
        player.Step(60);
        album.Photograph("welcome");
        player.StepUntil("the first level opens by itself", static () => RoadPlayer.CanPlay);
        PlayFirstLevel(player, album);
        // Starts on the map that PlayFirstLevel ends on and stops at the window before the next
        // level, where PlaySecondLevel presses play.
        VisitHome(player, album);
        PlaySecondLevel(player, album);
        LoseLevel(player, album);
        player.AssertContent();
    }

    /// <summary>Of all worlds.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    public void EveryIsland(int width, int height, string language)
    {
        using var album = OpenAlbum("islands", width, height, language);
        // Islands count from 1, so the last one is included. Each gets its own player, disposed
        // before the next one opens the same folder.
        for (var island = 1; island <= Server.Islands.Count; island++)
        {
            using var player = VisitIsland(album, island);
            player.Step(120);
            album.Photograph($"map {island}");
            player.ChooseLevel();
            player.BeginLevel();
            player.HearLessonsOut();
            album.Photograph($"table {island}");
            player.AssertContent();
        }
    }

    /// <summary>The lessons about boosters, wild and volcano cards, and what they look like for rich and poor.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "de")]
    public void CardsAndBoosters(int width, int height, string language)
    {
        using var album = OpenAlbum("helpers", width, height, language);
        foreach (var level in new[] { 2, 3, 13, 21 })
        {
            using var player = RoadPlayer.AtLevel(level, folder, level, album.Window);
            player.ChooseLevel();
            player.Step(120);
            album.Photograph($"before level {level}");
            player.Click("boosters/first/slot/button");
            player.Step(40);
            album.Photograph($"first booster of level {level}");
            // The offer does not come up for everybody: a player who has the booster or can pay
            // may see none. It is closed only if it is there, because it would cover the play
            // button.
            if (player.Find("BoosterOffer/panel/window/close") is { } close)
                player.Click(close);
            player.BeginLevel();
            player.HearLessonsOut(() => album.Photograph($"guide in level {level}"));
            album.Photograph($"after the lesson of level {level}");
            player.Step(600);
            album.Photograph($"table of level {level}");
            player.AssertContent();
        }
    }

    /// <summary>The levels that introduce a hazard, their booster in use, and what comes of waiting.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(2560, 1080, "de")]
    public void Hazards(int width, int height, string language)
    {
        using var album = OpenAlbum("hazards", width, height, language);
        // The third value is how many seconds to wait at the open table. Zero skips the waiting
        // loop, and 31 also marks the level that ends after it.
        foreach (var (name, level, seconds) in new[] { ("trap", 21, 0), ("sharks", 52, 0), ("dynamite", 68, 31), ("wave", 84, 20), ("ice", 124, 0) })
        {
            using var player = RoadPlayer.AtLevel(level, folder, level, album.Window);
            // One of each booster is put in the inventory, so the slot clicked below has something
            // to use. Marking the tutorials as seen keeps their lessons from cutting into the
            // pictures.
            foreach (var booster in Enum.GetValues<PowerUp.PowerUpType>())
            {
                StoreInventory.Inst.ApplyBoosterDelta($"{booster}", 1, "tour", false);
                BoosterTutorials.MarkBoosterTutorialSeen(booster);
            }
            player.ChooseLevel();
            player.Step(90);
            album.Photograph($"before {name}");
            player.BeginLevel();
            player.HearLessonsOut();
            album.Photograph(name);
            player.UncoverAll();
            player.Step(60);
            player.FollowGuideOn();
            album.Photograph($"{name} in the open");
            // A round is 15 frames and counts as a quarter of a second, so 20 seconds make 80
            // rounds and i / 4 is the time in the picture's name.
            for (var i = 0; i < seconds * 4; i++)
            {
                player.Step(15);
                // Pictures are taken only in the telling moments. With 31 seconds it is once a
                // second, for i = 84, 88 up to 120, named 21.0 s to 30.0 s. With 20 seconds it is
                // each round for i from 9 to 19 and from 61 to 79. The pattern binds as (over 8
                // and under 20) or over 60, and && binds tighter than ||.
                if (i % 4 == 0 && seconds == 31 && i > 80 || seconds == 20 && i is > 8 and < 20 or > 60)
                    album.Photograph($"{name} after {i / 4f:0.0} s");
            }
            // This level ends with the waiting: neither the booster nor the content check below is
            // reached. The player is still disposed, as continue leaves its scope.
            if (seconds == 31)
                continue;
            player.FollowGuideOn();
            player.Click("third/slot/button");
            foreach (var frames in new[] { 30, 45, 15, 15, 60 })
            {
                player.Step(frames);
                album.Photograph($"{name} and its booster");
            }
            player.AssertContent();
        }
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "en")]
    [View(960, 600, "fr")]
    public void ChartOfIslands(int width, int height, string language)
    {
        using var album = OpenAlbum("chart", width, height, language);
        using var player = RoadPlayer.AtLevel(45, folder, 3, album.Window);
        player.Step(60);
        album.Photograph("map");
        Open(player, album, "back/panel/button", "islands");
        Open(player, album, "shortcut(Clone)", "the first islands");
        player.Click("island(Clone)/face/card");
        player.Step(70);
        album.Photograph("the journey");
        // The journey is still under way in the picture before, so the next one waits for the map
        // and not for a number of frames.
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        album.Photograph("the first island");
        player.AssertContent();
        LeaveIsland(player, album);
    }

    private static PhotoAlbum OpenAlbum(string name, int width, int height, string language)
    {
        // The language is a global setting, so it has to be set before a player starts. The folder
        // is named after the whole view, such as "screens 1280x720 en", which keeps the runs
        // apart.
        Device.LanguageCode = language;
        return new PhotoAlbum(Path.Combine(Album!, $"{name} {width}x{height} {language}"), width, height);
    }

    /// <summary>
    /// Gives a level well inside the island: island 1 leads to level 8, and island 2 to 8 levels
    /// beyond the first LevelsOfEach.
    /// </summary>
    private RoadPlayer VisitIsland(PhotoAlbum album, int island) =>
        RoadPlayer.AtLevel((island - 1) * Server.Islands.LevelsOfEach + 8, folder, island, album.Window);

    /// <summary>The last level of an island opens the next one.</summary>
    private static void LeaveIsland(RoadPlayer player, PhotoAlbum album)
    {
        player.OpenChart();
        // Several cards can match, and the last in the order of Buttons is taken. Last throws if
        // there is none, so the chart must be open.
        player.Click(player.Buttons().Last(static button => RoadPlayer.NameOf(button).EndsWith("island(Clone)/face/card")));
        // The old map must go first. Without this wait the next one would be met at once by the
        // map the player is leaving.
        player.StepUntil("the map goes", static () => !RoadPlayer.IsOnMap);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.ChooseLevel();
        player.BeginLevel();
        // Who loses tries again.
        while (true)
        {
            player.PlayLevel();
            player.StepUntil("the results offer a way on", () => player.Find("buttons/next") != null || player.Find("buttons/retry") != null);
            if (player.Find("buttons/next") != null)
                break;
            player.Click("buttons/retry");
            // The piggy bank may lead to the map first.
            var quiet = 0;
            player.StepUntil("the level or the map comes", () =>
            {
                // Event progress can step in between and would hold up the wait, so it is clicked
                // away from within the condition.
                if (player.Find("Event Progress/panel/on") is { } on)
                    player.Click(on);
                quiet = RoadPlayer.IsOnMap ? quiet + 1 : 0;
                return quiet > 120 || player.Find("play/button") != null;
            });
            // Without a play button the wait has ended on the map, and the level has to be chosen
            // there first.
            if (player.Find("play/button") == null)
                player.ChooseLevel();
            player.BeginLevel();
        }
        player.Click("buttons/next");
        // Follows whatever way is marked, for at most 60 rounds of 45 frames. Running out of
        // rounds is no failure here: the wait below decides whether the map has come.
        for (var i = 0; i < 60 && !RoadPlayer.IsOnMap; i++)
        {
            player.Step(45);
            album.Photograph("the next island opens");
            if (player.Find(RoadPlayer.MarkedWay) is { } way)
                player.Click(way);
        }
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        album.Photograph("the next island");
        player.AssertContent();
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    public void NewWorld(int width, int height, string language)
    {
        using var album = OpenAlbum("world", width, height, language);
        using var player = RoadPlayer.AtLevel(20, folder, 3, album.Window);
        // The offer is replaced before the dialog opens, so that the world costs 50,000 coins
        // whatever the configuration said.
        LorvaneWorldPurchaseConfigDB.Inst!.worldPurchaseConfigs = [new LorvaneWorldPurchaseConfig { useTokenPrice = true, worldTokenPrice = 50_000 }];
        LorvaneWorldPurchaseAnnouncementButtonController.GoToWorldPurchaseDialog(PlayfieldDataDB.MOKUSKIES_TRACK_ID);
        player.Step(90);
        album.Photograph("a world for coins");
        player.Click("content/buy");
        player.Step(150);
        album.Photograph("a new world");
        player.Click("window/close");
        player.Step(60);
        // Buying must leave the player on a map with nothing lying over it.
        Assert.True(RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.AssertContent();
    }

    private static void PlayFirstLevel(RoadPlayer player, PhotoAlbum album)
    {
        player.Step(240);
        album.Photograph("lesson");
        // Only two cards are cleared first, so there is a picture of a level under way before
        // PlayLevel finishes it.
        player.Clear(2);
        album.Photograph("two cards");
        player.PlayLevel();
        PhotographResults(player, album);
        player.Click("window/close");
        player.Step(40);
        album.Photograph("on the way to the map");
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(120);
        album.Photograph("map");
    }

    private static void VisitHome(RoadPlayer player, PhotoAlbum album)
    {
        Open(player, album, "UI_FreeCoinsButton/panel/button", "free coins");
        player.Click("window/close");
        player.Step(60);
        Open(player, album, "Home Top/Coins/panel/menu", "menu");
        Open(player, album, "options/language", "languages");
        // The languages lie over the menu, so they are closed first and the menu after them.
        player.Click("Languages/panel/window/close");
        player.Step(60);
        player.Click("window/close");
        player.Step(60);
        player.ChooseLevel();
        player.Step(90);
        album.Photograph("before the level");
        Open(player, album, "first/slot/button", "booster");
        if (player.Find("BoosterOffer/panel/window/close") is { } close)
            player.Click(close);
        player.Step(60);
    }

    private static void PlaySecondLevel(RoadPlayer player, PhotoAlbum album)
    {
        player.Click("play/button");
        player.Step(60);
        album.Photograph("the level begins");
        player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay);
        player.Step(60);
        album.Photograph("level 2");
        // He takes his time before he explains the stars.
        player.Step(180);
        // The guide may have several things to say. Each is followed in turn, as the menu is
        // opened only once he is silent.
        while (RoadPlayer.IsGuideSpeaking)
        {
            player.FollowGuide();
            player.Step(60);
        }
        Open(player, album, "panel/menu", "menu of the table");
        Open(player, album, "options/quit", "leaving the level");
        player.Click("content/confirm");
    }

    private static void LoseLevel(RoadPlayer player, PhotoAlbum album)
    {
        // Opens no level of its own, so the table of PlaySecondLevel must still be in play.
        player.WasteStock();
        player.Step(90);
        album.Photograph("no cards left");
        player.PlayLevel();
        PhotographResults(player, album);
    }

    private static void PhotographResults(RoadPlayer player, PhotoAlbum album)
    {
        // The results build up bit by bit, so five pictures follow them, at 30, 90, 150, 210 and
        // 330 frames.
        foreach (var frames in new[] { 30, 60, 60, 60, 120 })
        {
            player.Step(frames);
            album.Photograph("results");
        }
    }

    private static void Open(RoadPlayer player, PhotoAlbum album, string button, string name)
    {
        // Leaves open what it has opened; closing it is up to the caller.
        player.Click(button);
        player.Step(60);
        album.Photograph(name);
    }

    /// <summary>Takes minutes, and most of it needs somebody who looks.</summary>
    private sealed class WhenAskedTheoryAttribute : TheoryAttribute
    {
        /// <summary>
        /// A null Skip lets the test run, and any text skips it and is shown as the reason.
        /// </summary>
        public WhenAskedTheoryAttribute() => Skip = Album == null ? "only for ./test pictures" : null;
    }

    /// <summary>The window and language of a visit. Where nobody looks, one of them tells whether the tour still leads to its end.</summary>
    private sealed class ViewAttribute(int width, int height, string language) : DataAttribute
    {
        /// <summary>
        /// Names the one view to run, written like "1280x720 en". When it is not set, no view is
        /// skipped.
        /// </summary>
        private static readonly string? Only = Environment.GetEnvironmentVariable("PICTURES_ONLY");
        /// <summary>
        /// Replaces size and language of the views that run: "640x360 de" splits into 640, 360 and
        /// de.
        /// </summary>
        private static readonly string[]? As = Environment.GetEnvironmentVariable("PICTURES_AS")?.Split('x', ' ');

        /// <summary>
        /// Compares the view as written at the test and not what PICTURES_AS makes of it, so the
        /// two variables can be combined.
        /// </summary>
        public override string? Skip => Only is null || Only == $"{width}x{height} {language}" ? null : "only for ./test pictures";

        /// <summary>
        /// The replacement counts only if it has exactly three pieces. Otherwise, also when the
        /// variable is missing, the view keeps its own values.
        /// </summary>
        public override IEnumerable<object[]> GetData(MethodInfo testMethod) => [As is [var w, var h, var l] ? [int.Parse(w), int.Parse(h), l] : [width, height, language]];
    }
}
