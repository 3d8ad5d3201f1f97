/*
 * Plays a bar event in which card games earn ingredients, guests are served with them and the
 * ninth guest leaves a gift. One game is really played, then FillCooler provides the rest, so that
 * the tests can go from guest to guest. Serve, TakeReward and OpenGift each wait for the screen
 * the next step needs. Several players in turn open the same folder, which shows what outlasts a
 * closed window.
 */
namespace Tests.Road;

/// <summary>The beach bar as players live it, from its first guest to the gift.</summary>
public sealed class BeachBarRoadTests : IDisposable
{
    private const string Button = "bar button/panel/button";
    private const string Play = "Bar Main/panel/play";
    private const string Results = "Bar Results/panel/window/content/go";
    private const string Reward = "reward/panel/exit";
    private const string Gift = "chest/panel/exit";
    private const int FirstLevel = 46;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-bar").FullName;
    /// <summary>
    /// Handed to each player and moved by no test here, so the later visits fall into the same
    /// event.
    /// </summary>
    private readonly SetClock clock = new(new DateTimeOffset(2026, 12, 31, 18, 0, 0, TimeSpan.Zero));

    private static IMokuBarCustomerSyncService Customers => Services.Of<IMokuBarCustomerSyncService>();

    /// <summary>
    /// Read from the service at each use. Needs a running event, otherwise there is no list to
    /// count.
    /// </summary>
    private static int Served => Customers.GetRewardedCustomers()!.Count;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void NineGuestsAreServedAndLeaveAGift()
    {
        // The save is made once. The players below open it without going through the levels again.
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            Enter(player);
            player.Click("content/ok");
            var coins = RoadPlayer.Coins;
            // Tapped twice, but only one entry of 500 may be paid.
            player.Click(Play, 2);
            player.StepUntil("the cards lie there", static () => RoadPlayer.CanPlay);
            Assert.Equal(coins - 500, RoadPlayer.Coins);
            // Ends with the results, whether the game is won or lost.
            while (player.Find(Results) == null)
            {
                player.StepUntil("a card can be played", () => RoadPlayer.CanPlay || player.Find(Results) != null);
                // The wait also ends when the results come, and then there is no card to play.
                if (RoadPlayer.CanPlay)
                    player.PlayCard();
            }
            // Escape on the results has to lead back to the bar and may not count as a pause.
            player.PressBack();
            player.StepUntil("the bar is there again", () => player.Find(Play) != null);
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();

            // So much for one game. Players need a dozen.
            FillCooler();
            // Who leaves before his game is there doesn't play it.
            MokuBarGameHudView.Unload();
            player.Click(Play);
            player.PressBack();
            player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
            player.Step(60);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            // The window with the OK is tapped on the first visit only and isn't expected here.
            Enter(player);
            // Eight of nine: Serve waits for a next guest, and after the ninth there is none but a
            // gift instead.
            for (var guest = 0; guest < 8; guest++)
                Serve(player);
            player.Step(60);
            Assert.Equal((8, 0), (Served, RoadPlayer.BackButtonPauses));

            player.Click("bubble/serve");
            TakeReward(player);
            OpenGift(player);
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
    }

    [Fact]
    public void WhoeverLeavesBeforeTheGiftFindsItOnTheMap()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(FirstLevel), folder, 3, clock: clock);
        using (var player = new RoadPlayer(folder, 3, clock: clock))
        {
            Enter(player);
            player.Click("content/ok");
            FillCooler();
            // Serves eight guests through the service, without their windows. Position 0 is
            // replaced from the queue each time, and the ninth is left to be served by a tap.
            for (var guest = 0; guest < 8; guest++)
                Customers.RemoveRewardedCustomerAndReplaceWithNextInQueue(Customers.GetActiveCustomersConfigForEvent(), 0, null);
            player.Click("Bar Main/panel/meter");
            player.Click("Bar Prizes/panel/close");
            player.Click("bubble/serve");
            TakeReward(player);
            // The player is closed shortly after the last reward, before the gift has been taken.
            player.Step(20);
        }
        using (var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true })
        {
            player.StepUntil("the gift waits", () => player.Find(Gift) != null);
            OpenGift(player);
            player.AssertContent();
        }
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.Step(300);
            // Null only if neither the gift nor the bar's button is found: what was taken on the
            // last visit isn't offered again.
            Assert.Null(player.Find(Gift) ?? player.Find(Button));
        }
    }

    private static void Enter(RoadPlayer player)
    {
        // Being on the map isn't enough, as a window above it could take the tap meant for the
        // button.
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.Click(Button);
    }

    /// <summary>
    /// 99 of each ingredient there is, since the map is built from the enum's own values.
    /// </summary>
    private static void FillCooler() => Services.Of<IMokuBarInventorySyncService>().UpdateInventoryStorageFromIngredientMap(
        Enum.GetValues<IngredientType>().ToDictionary(static type => type, static _ => 99));

    private static void Serve(RoadPlayer player)
    {
        // Remembered before the tap, so the wait can ask for exactly one guest more.
        var served = Served;
        player.Click("bubble/serve");
        TakeReward(player);
        player.StepUntil("the next guest sits down", () => Served == served + 1 && player.Find(Play) != null);
    }

    /// <summary>
    /// Takes the reward with Escape instead of its button, so the tests also see that the key isn't
    /// mistaken for a pause.
    /// </summary>
    private static void TakeReward(RoadPlayer player)
    {
        player.StepUntil("a reward comes", () => player.Find(Reward) != null);
        player.Step(60);
        player.PressBack();
        player.StepUntil("Escape has taken it", () => player.Find(Reward) == null);
    }

    private static void OpenGift(RoadPlayer player)
    {
        // The condition taps the gift whenever it finds it, so it also acts while it waits. It
        // ends only when the gift is gone and nothing lies over the map.
        player.StepUntil("the gift is opened and the map is back", () =>
        {
            if (player.Find(Gift) is { } gift)
                player.Click(gift);
            return RoadPlayer.IsOnMap && player.IsUndisturbed && player.Find(Gift) == null;
        });
        player.Step(120);
        // With the gift taken the event is over for this player, and its button has to leave the
        // map.
        Assert.Null(player.Find(Button));
    }
}
