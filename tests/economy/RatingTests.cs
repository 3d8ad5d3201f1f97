/*
 * Plays the questions about the game on a real screen, by clicking buttons and stepping frames.
 * One way leads through two questions, the other through the stars to a gift of 3,000 coins. Saved
 * data, the balance and the displayed purse show that the answer is remembered and the gift is
 * neither lost nor counted on screen too early.
 */
using Tests.Road;

namespace Tests.Rewards;

/// <summary>Questions about the game itself, after a won level.</summary>
public sealed class RatingTests : IDisposable
{
    /// <summary>
    /// Holds the saved game of one test, so a second player opened on it goes on where the first
    /// stopped.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-rating").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void WhoMissesSomethingIsHeardOnce()
    {
        using var player = RoadPlayer.AtLevel(31, folder, 3);
        var game = Lorvane.Inst!;
        // One level below the threshold nothing may be asked; at level 30 the questions come.
        Assert.True(IsSilent(game.rateLorvane!.levelThreshold - 1));
        var questions = game.AskPlayerToRateTheGame(30)!;
        player.Step(60);
        // No to the first question and yes to the second. The 60 frames before each click let the
        // question appear.
        player.Click("buttons/no");
        player.Step(60);
        player.Click("buttons/yes");
        player.StepUntil("all is said", () => questions.IsDone);
        // The whole talk counts as one prompt and as rated, which keeps both ways of asking silent
        // afterwards.
        Assert.Equal((1, true), (RateLorvaneSavedData.Load().numPrompts, RateLorvaneSavedData.Load().ratedApp));
        Assert.False(RateAppConfig.Inst!.CanSeeRateAppV2());
        Assert.True(IsSilent(30));
        player.AssertContent();

        // Asking that is over within two frames has shown nothing, as an open question would keep
        // it running.
        bool IsSilent(int level)
        {
            var asking = game.AskPlayerToRateTheGame(level)!;
            player.Step(2);
            return asking.IsDone;
        }
    }

    /// <summary>However long he looks at it.</summary>
    [Fact]
    public void ThePurseCountsTheGiftWhenItIsCollected()
    {
        using var player = RoadPlayer.AtLevel(31, folder, 3);
        var coins = RoadPlayer.Coins;
        player.TakesOffers = true;
        AnnouncementController.Inst!.ShowAnnouncementById("unpf-rate-app");
        player.Click("stars/star 5");
        player.StepUntil("the gift is shown", () => player.Find("buttons/one") != null);
        player.Step(15 * 60);
        // After 900 frames the coins are already the player's, while the display keeps the old sum
        // until he collects.
        Assert.Equal((coins + 3000, coins), (RoadPlayer.Coins, VexoHud.Inst!.CurrentlyDisplayedCoins));
        player.Click("buttons/one");
        player.StepUntil("the purse has counted it", () => VexoHud.Inst.CurrentlyDisplayedCoins == coins + 3000);
    }

    /// <summary>He is asked only once.</summary>
    [Fact]
    public void WhoRatesTheGameAndEndsItHasHisGift()
    {
        long coins;
        // The block closes the first player before the next one opens the same folder. The gift is
        // on show but not collected, so the coins must have been saved already.
        using (var player = RoadPlayer.AtLevel(31, folder, 3))
        {
            coins = RoadPlayer.Coins;
            player.TakesOffers = true;
            AnnouncementController.Inst!.ShowAnnouncementById("unpf-rate-app");
            player.Click("stars/star 5");
            player.StepUntil("the gift is shown", () => player.Find("buttons/one") != null);
        }
        using var later = new RoadPlayer(folder, 3);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.ExpectCoins(coins + 3000);
    }
}
