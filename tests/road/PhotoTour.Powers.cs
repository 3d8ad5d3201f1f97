/*
 * Shows special cards and piles, each on a level of its own. Powers passes Visit a level and a
 * piece of play; Visit starts a player there, begins the level and takes a picture before and
 * after that play. The pieces of play therefore hold just what is particular to their level, and
 * leave the closing picture and the content check to Visit.
 */
namespace Tests.Road;

/// <summary>The cards that fly, and what stands beside the waste pile on some islands.</summary>
public sealed partial class PhotoTour
{
    /// <summary>
    /// The play written for a level relies on what that level offers, such as the hold button or a
    /// second waste pile. Another number fits only if the same things are found there.
    /// </summary>
    private const int FlyingLevel = 144;
    private const int BoomerangLevel = 166;
    private const int HoldLevel = 106;
    private const int TwoPilesLevel = 196;

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "de")]
    public void Powers(int width, int height, string language)
    {
        using var album = OpenAlbum("powers", width, height, language);
        Visit(album, FlyingLevel, player =>
        {
            player.Clear(1);
            player.Step(28);
            album.Photograph("a card flies");
            player.Step(60);
            album.Photograph("and covers the gap");
        });
        Visit(album, BoomerangLevel, player =>
        {
            var game = Lorvane.Inst!;
            var boomerang = Locator.Inst.GetRequiredService<BoomerangCardCtrl>();
            // Charges the boomerang directly instead of playing three cards. The first playable
            // card is read anew each time, so the table must offer at least one.
            for (var i = 0; i < 3; i++)
                boomerang.SetCurrentLevelBoomerangStreak(game.PlayfieldCards().GetPlayableCards()[0], 1);
            player.Step(30);
            album.Photograph("charged");
            player.Click("boomerang/panel/button");
            player.Step(15);
            album.Photograph("on its way to the card");
            player.Step(40);
            album.Photograph("armed");
            player.Clear(1);
            for (var i = 0; i < 12; i++)
            {
                player.Step(20);
                album.Photograph("thrown");
            }
        });
        Visit(album, HoldLevel, player =>
        {
            player.Click("hold/panel/button");
            player.Step(60);
            album.Photograph("held");
        });
        Visit(album, TwoPilesLevel, player =>
        {
            player.Clear(1);
            // The top cards of both piles are read next, so no card may still be on its way.
            player.StepUntil("all cards lie", static () => !Lorvane.Inst!.IsCardInMotion());
            album.Photograph("two piles");
            // Derives the main pile's top value from the top of the second pile, so the swap
            // starts from a known pair whatever was dealt. Both piles must hold a card.
            Lorvane.Inst!.WastePileCards().TopWasteCard()!.faceValue = Card.IncreaseFaceValue(Lorvane.Inst.WastePileTwoCards().TopWasteCard()!.faceValue);
            player.Click("swap/panel/piles/main");
            player.Step(60);
        });
    }

    private void Visit(PhotoAlbum album, int level, Action<RoadPlayer> play)
    {
        // The player lives until the end of this method, so one visit is closed before the next
        // begins.
        using var player = RoadPlayer.AtLevel(level, folder, level, album.Window);
        player.ChooseLevel();
        player.BeginLevel();
        player.Step(90);
        album.Photograph($"level {level}");
        play(player);
        album.Photograph($"level {level}");
        player.AssertContent();
    }
}
