/*
 * Photographs the guide's lessons for players who began on the beach, first those at the table and
 * then those on the map. Each lesson belongs to a certain level, so each gets its own player,
 * begun by Come in a subfolder named after that level. The players follow one another in the same
 * window, each disposed before the next begins, while a single album numbers all pictures through.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>What the guide teaches those who began on the beach.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void LessonsOfTheBeach(int width, int height, string language)
    {
        using var album = OpenAlbum("lessons of the beach", width, height, language);
        // The first lesson needs a fresh start on the beach, so this player uses the folder itself
        // and not a save brought to a level.
        using (var player = new RoadPlayer(folder, 5, album.Window, beach: true))
        {
            player.StepUntil("the lesson begins", static () => RoadPlayer.IsGuideSpeaking);
            player.Step(150);
            album.Photograph("first lesson");
        }
        using (var player = Come(9))
            BeachRoad.RunOut(player, album.Photograph);
        using (var player = Come(12))
            BeachRoad.MeetPowers(player, album.Photograph);

        // Level 9 plays in the subfolder 9 and level 12 in 12, so neither finds the other's save.
        // An existing folder is simply used again.
        RoadPlayer Come(int level) => BeachRoad.AtLevel(level, Directory.CreateDirectory(Path.Combine(folder, $"{level}")).FullName, album.Window);
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void LessonsOfTheBeachOnTheMap(int width, int height, string language)
    {
        using var album = OpenAlbum("lessons of the map", width, height, language);
        using (var player = Come(6))
        {
            BeachRoad.LookAtLevel(player);
            Watch(player, "letter");
        }
        using (var player = Come(9, static () => BeachRoad.BringDog(10)))
        {
            Watch(player, "dog");
            player.FollowGuide();
            player.Step(120);
            album.Photograph("what the dog says");
        }
        using (var player = Come(10, static () =>
        {
            // Marks this category as finished and brings the dog with one find, so that the visit
            // shows a later meeting and not the first one.
            Locator.Inst.GetRequiredService<LorvaneFtueController>().FinishCategory(LorvaneFtueKeys.ISLAND0a_ZUV);
            BeachRoad.BringDog(11, found: 1);
        }))
            Watch(player, "dog again");
        using (var player = Come(13))
        {
            player.ComeHome();
            player.WinNextLevel();
            player.Click("window/close");
            // While the dialog does not exist the pattern is false, so the wait goes on without a
            // null check.
            player.StepUntil("quests are new", static () => FtueUnlockUIController.Inst is { IsShowing: true });
            player.Click("Unlocked/panel/go");
            Watch(player, "quests");
            player.FollowGuide();
            player.Step(60);
            album.Photograph("after quests");
            player.ComeHome();
            player.OpenHub();
            player.Step(120);
            album.Photograph("first day of the harbour");
            player.ComeHome();
            player.WinNextLevel();
            player.Click("window/close");
            player.Step(240);
            album.Photograph("events are open");
            // The callback may photograph more than once under this name; the album's running
            // number keeps the files apart.
            player.ComeHome(() => album.Photograph("on the way home"));
        }
        using (var player = Come(21))
        {
            player.ComeHome();
            LorvaneFtueSequenceController.Inst!.TryTriggerIslandFriendCenterFtue();
            Watch(player, "friends");
        }
        using (var player = Come(31))
        {
            player.ComeHome();
            player.WinNextLevel();
            player.Click("window/close");
            player.ComeHome();
            player.OpenScreen(nameof(LeaderboardV2UIController));
            Watch(player, "league");
            player.FollowGuide();
            Watch(player, "red star booster");
        }

        RoadPlayer Come(int level, Action? prepare = null) =>
            BeachRoad.AtLevel(level, Directory.CreateDirectory(Path.Combine(folder, $"{level}")).FullName, album.Window, prepare);

        // Photographs a lesson even if it fails to come. The failed wait is written to the error
        // stream and swallowed, so one missing lesson does not cost the pictures after it; an
        // exception of another type still ends the tour. The 100 steps let the guide's bubble
        // settle.
        void Watch(RoadPlayer player, string name)
        {
            try
            {
                player.StepUntil($"the guide speaks: {name}", static () => RoadPlayer.IsGuideSpeaking, 20);
            }
            catch (Xunit.Sdk.TrueException failure) { Console.Error.WriteLine(failure.Message); }
            player.Step(100);
            album.Photograph(name);
        }
    }
}
