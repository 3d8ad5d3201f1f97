/*
 * Follows the guide through the first levels and photographs what he says, once with lessons
 * exchanged for others and once with the usual ones. Both tours start with a fresh road player and
 * wait for the guide's state before they act, since a lesson decides when cards may be played. In
 * the longer tour the local functions Watch and GoOn do the repeated work of taking pictures and
 * moving on to the next level.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    public void LessonsThatTheBackendNames(int width, int height, string language)
    {
        using var album = OpenAlbum("lessons", width, height, language);
        using var player = new RoadPlayer(folder, 5, album.Window);
        // Comes before the first step, so the exchanged lessons are in place when the level opens.
        FirstLessonTests.ExchangeLessons();
        player.StepUntil("the guide speaks", static () => RoadPlayer.CanPlay && RoadPlayer.IsGuideSpeaking);
        player.Step(90);
        album.Photograph("other first lesson");
        // While the guide speaks the table may be playable and still refuse cards, so the lesson's
        // own flag is awaited before the first one is played.
        player.StepUntil("cards may be taken", static () => LorvaneFtueSequenceController.Inst!.checkPlayablePFCardInput);
        // Plays down to 18 cards that must be cleared, where the guide turns to the stock.
        while (Lorvane.Inst!.MustClearCardCount() > 18)
            player.PlayCard();
        player.StepUntil("he speaks of the stock", static () => RoadPlayer.IsGuideSpeaking);
        player.Step(90);
        album.Photograph("other first lesson's stock");
        player.WinLevel();
        player.ReturnToMap();
        player.ChooseLevel();
        player.BeginLevel();
        player.HearLessonsOut();
        album.Photograph("other second lesson");
        player.AssertContent();
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "de")]
    [View(960, 600, "fr")]
    public void LessonsOfTheFirstLevels(int width, int height, string language)
    {
        using var album = OpenAlbum("lessons", width, height, language);
        using var player = new RoadPlayer(folder, 5, album.Window);
        player.StepUntil("the first level opens by itself", static () => RoadPlayer.CanPlay);
        Watch("first lesson", 8);
        player.Clear(1);
        Watch("first card", 4);
        player.PlayLevel();
        GoOn();
        player.BeginLevel();
        player.StepUntil("the guide speaks of the stars", static () => RoadPlayer.IsGuideExplaining);
        // Three explanations follow one another, and each goes on only when its ok is pressed.
        for (var star = 0; star < 3; star++)
        {
            Watch("stars", 2);
            player.Click("speaker/bubble/ok");
        }
        Watch("the game goes on", 2);
        player.PlayLevel();
        GoOn();
        for (var words = 0; words < 2; words++)
        {
            player.StepUntil("the guide speaks of coins", static () => RoadPlayer.IsGuideSpeaking);
            Watch("coins", 2);
            player.FollowGuide();
            Watch("more coins", 3);
        }
        player.HearGuideOut();
        player.BeginLevel();
        Watch("third level", 3);
        player.Clear(1);
        // The story is started directly instead of being reached by play, with the text of
        // "welcome_tutorial".
        Locator.Inst.GetRequiredService<LorvaneStoryFtueController>().TriggerStoryFtue(Text.Inst["welcome_tutorial"], null, true);
        Watch("story", 2);
        player.Click("window/go on");
        player.Step(60);
        player.AssertContent();

        // Takes a picture after every 45 frames and counts its own parameter down, so Watch("first
        // lesson", 8) covers 360 frames.
        void Watch(string name, int pictures)
        {
            for (; pictures > 0; pictures--)
            {
                player.Step(45);
                album.Photograph(name);
            }
        }

        // Stops after choosing the level without beginning it, because the guide may have
        // something to say first, as he does about the coins.
        void GoOn()
        {
            player.ReturnToMap();
            player.ChooseLevel();
            player.Step(60);
        }
    }
}
