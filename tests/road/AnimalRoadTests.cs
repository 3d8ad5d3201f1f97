/*
 * Plays the animal sanctuary through a simulated player and checks what its service, its windows
 * and the music say afterwards. Most tests call Arrive, which brings a save to a level and opens
 * it again, let Keeper settle a habitat, and then alternate taps with waits until a screen has
 * come. A test can put its own answer in the network's place through RoadPlayer.OnTheWay, which is
 * static and stays set until it is assigned again. The folder holds the save, so a second player
 * on the same folder shows what has been kept.
 */
using Halcyra.Networking;

namespace Tests.Road;

/// <summary>What an animal eats and becomes, also if the window closes in between.</summary>
public sealed class AnimalRoadTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each case, so each has a folder of its own and no save
    /// passes from one to the next.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-meals").FullName;
    /// <summary>
    /// Shared by the test and the players that are given it: moving Ahead moves their time, too.
    /// The test of the meal passes no clock and doesn't depend on it.
    /// </summary>
    private readonly Watch clock = new(2026, 12, 28);

    private const string Alert = "SanctuaryAlert/panel/window/content/buttons/ok";

    /// <summary>
    /// In the order in which they are tapped. Take(steps) cuts a beginning from it: 0 gives none, 1
    /// the goodbye, 2 and 3 both, since Take stops at the end.
    /// </summary>
    private static readonly string[] Farewell = ["farewell/bye", "gifts/collect"];

    /// <summary>What an animal leaves behind, and a habitat that has grown by it.</summary>
    private static readonly string[] News = ["Celebration/panel/collect/button", "reward/panel/exit", "level up(Clone)/panel/ok"];

    /// <summary>
    /// Asked for anew at each use, so no test holds on to a service from a player that has been
    /// closed.
    /// </summary>
    private static IAnimalSanctuaryManager Sanctuary => Services.Of<IAnimalSanctuaryManager>();

    /// <summary>
    /// Needs the panda habitat with at least one animal, otherwise the index throws. The tuple
    /// holds plain values, so one taken before a meal doesn't change with it.
    /// </summary>
    private static (int Kibbles, string Name, float Growth) State =>
        (Sanctuary.GetInventory("kibbles"), Sanctuary.GetHabitat("panda")!.Animals[0].AnimalName, Sanctuary.GetHabitat("panda")!.Animals[0].GrowthProgress);

    /// <summary>
    /// xUnit calls this after the test method has returned. By then the method's own using has
    /// closed the player, and only then the folder goes.
    /// </summary>
    public void Dispose() => TestFolder.Remove(folder);

    /// <param name="frames">After the second tap on the bowl the window closes.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(200)]
    public void AMealIsEatenOnceAndCounts(int frames)
    {
        (int Kibbles, string Name, float Growth) before;
        // The level is reached by one call and the game is opened by the next, so the meal begins
        // from a saved state.
        RoadPlayer.Reach(36, folder, 3);
        using (var player = RoadPlayer.Return(folder))
        {
            Keeper.Settle(player, 1);
            Keeper.EnterHabitat(player);
            // Taken before the bowl is touched, so whatever the meal costs falls between this and
            // the later visits.
            before = State;
            player.Click("feeding hud/feed");
            player.StepUntil("the animal has its plate", () => player.Find("/plate(Clone)") != null);
            player.Step(30);
            player.Click(SceneManager.FindComponents<AnimalView>().First());
            player.Step(30);
            // Two taps for one meal: the stock may fall by one only.
            player.Click("/feed_confirm_button", 2);
            // With 0 the using block closes the player straight after the taps, with 5 shortly
            // after them, with 200 much later. The expected result is the same for all three.
            player.Step(frames);
        }
        // The first visit shows that the meal was kept, the second that opening the game again
        // doesn't count it once more. From 10 kibbles both must find 9, not 8.
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = new RoadPlayer(folder, 3);
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && Sanctuary.GetSanctuary() != null);
            Assert.Equal((before.Kibbles - 1, before.Name), (State.Kibbles, State.Name));
            // Growth is only compared, since how much a meal gives isn't this test's matter.
            Assert.True(State.Growth > before.Growth);
            player.AssertContent();
        }
    }

    /// <summary>From the sanctuary the events lead back to it, or to a level and the map behind that.</summary>
    [Fact]
    public void TheSanctuarysMusicEndsWhereTheEventsBegin()
    {
        RoadPlayer.Reach(47, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.JoinEvent();
        player.Click(Keeper.Door);
        player.StepUntil("the events can be reached", static () => Keeper.IsInSanctuary);
        player.OpenHub();
        Assert.Equal("Music_mokuMenu", Jukebox.Inst.LastPlayedMusic);
        player.Click("Event Hub/panel/close");
        // Both must hold: the place alone could be there while the hub's music is still the last
        // one played.
        player.StepUntil("the sanctuary comes back", static () => Keeper.IsInSanctuary && Jukebox.Inst.LastPlayedMusic == "Music_sunrise");
        player.OpenHub();
        player.Click("buttons/go");
        player.StepUntil("its level can be begun", static () => RoadPlayer.IsBeforeLevel);
        // On this way the sanctuary is left for a level, so its own music must not have come after
        // the hub's.
        Assert.Equal("Music_mokuMenu", Jukebox.Inst.LastPlayedMusic);
        player.AssertContent();
    }

    /// <summary>He is told that it failed and is sent home. When he comes again he hears whether he has bought it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void FoodIsPaidOnceThoughTheAnswerWasLost(bool isBought)
    {
        const string celebration = "SanctuaryCelebration/panel/collect/button";
        using var player = Arrive();
        Keeper.Settle(player, 1);
        // Amounts from before the first purchase. Every sum below is counted from here, so a pack
        // paid twice would show in each later comparison.
        var (pack, paws, kibbles) = (Sanctuary.GetAnimalSanctuaryShopItemConfig()[0], Sanctuary.GetInventory("paws"), Sanctuary.GetInventory("kibbles"));
        EnterShop();
        // Null lets a request pass, so only the purchase itself is hit. With LostReply the backend
        // has booked it and just the answer is missing, with NoConnection nothing is booked. The
        // player can't tell them apart and gets the same alert.
        RoadPlayer.OnTheWay = request => request.Method != "POST" || !request.Path.EndsWith("animal-sanctuary/inventory", StringComparison.Ordinal) ? null
            : isBought ? Server.Trouble.LostReply : Server.Trouble.NoConnection;
        Buy(Alert);
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        EnterShop();
        // Without this wait a missing celebration could merely mean that no answer has come yet.
        player.StepUntil("the backend has said whether it is bought", static () => ClaimBook.Inst.requests.Count == 0);
        player.Step(60);
        Assert.Equal(isBought, player.Find(celebration) != null);
        if (isBought)
            player.Click(celebration);
        player.Step(240);
        // Counts the packs paid so far, the one with the lost answer included. If that was bought
        // the loop buys the second and third, otherwise all three, so both cases end at three
        // packs.
        for (var packs = isBought ? 2 : 1; packs <= 3; packs++)
        {
            Buy(celebration);
            // At packs = 2 the paws must be down by two prices and the kibbles up by two amounts,
            // whichever way the first attempt went.
            Assert.Equal((paws - packs * pack.PawsToPurchase, kibbles + packs * pack.Amount), (Sanctuary.GetInventory("paws"), Sanctuary.GetInventory("kibbles")));
        }

        // Needs the map on the screen. The shop is opened by calling the feeding view, not by
        // emptying the bowl first.
        void EnterShop()
        {
            Keeper.EnterHabitat(player);
            AnimalHabitatView.Inst!.feedingView.CreateKibbleShopPopup(false);
            player.Step(60);
        }

        // The argument is the button of the window expected as the outcome, the alert or the
        // celebration. It is tapped away at the end, so that the next purchase can begin.
        void Buy(string news)
        {
            player.Click("/packs/pack(Clone)/buy");
            player.Step(60);
            player.Click("question/window/buy");
            player.StepUntil("he hears of it", () => player.Find(news) != null);
            player.Step(60);
            player.Click(news);
            player.Step(240);
        }
    }

    [Fact]
    public void WhoLacksPawsIsLedToTheQuests()
    {
        using var player = Arrive();
        Keeper.Settle(player, 1);
        // Leaves exactly one paw, whatever Settle has given: with 250 the argument is -249.
        Keeper.GivePaws(player, 1 - Sanctuary.GetInventory("paws"));
        Keeper.EnterHabitat(player);
        player.Click(AnimalHabitatView.Inst!.MapView!.FindDecoSlotById("slot3")!.DecoView!);
        player.StepUntil("there is a choice", () => player.Find("/1/face/deco_icon_button") != null);
        player.Step(60);
        player.Click("/1/face/deco_icon_button");
        player.Click("/yes");
        player.Click("content/way");
        // The state machine is asked instead of a button, so the test sees that the game has
        // really changed its place.
        player.StepUntil("the events come", static () => Services.Of<IGameStateMachine>().GetState() == GameStateMachine.State.EventHubMain);
        player.Step(120);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        player.AssertContent();
    }

    /// <summary>The backend tells of its meals while he thinks of a name.</summary>
    [Fact]
    public void WhatItsHappinessEarnsTheClubShowsAtOnceAndDisturbsNobody()
    {
        using var player = Arrive(40);
        ClubMember.Join(player);
        Keeper.Settle(player, 1);
        Keeper.EnterHabitat(player);
        player.Step(60);
        // True makes the search include inactive objects. The view is still hidden here, as the
        // next line checks, and would not be found without it.
        var points = AnimalHabitatView.Inst!.GameObject.GetComponentInChildren<AnimalHabitatClubPointBonusView>(true)!;
        Assert.False(points.GameObject.ActiveSelf);
        player.Click(SceneManager.FindComponents<AnimalView>().First());
        player.Step(60);
        var name = SceneManager.FindComponents<AnimalSanctuaryAnimalStatsView>().Single().animalNameText!;
        name.Activate();
        // A name only half typed. The meals that follow refresh the habitat while the field is
        // open, and must not write the old name over it.
        name.Text = "Dumpl";
        for (var meal = 0; meal < 3; meal++)
            Keeper.Feed(player, clock);
        Assert.True(points.GameObject.ActiveSelf);
        Assert.Equal("Dumpl", name.Text);
    }

    /// <summary>It goes by itself, too, and then Escape closes what it belongs to.</summary>
    [Fact]
    public void EscapeClosesWhatAnAnimalsMoodMeansBeforeTheAnimalsPage()
    {
        using var player = Arrive();
        Keeper.Settle(player, 1);
        Keeper.EnterHabitat(player);
        player.Step(60);
        player.Click(SceneManager.FindComponents<AnimalView>().First());
        player.Step(60);
        var page = SceneManager.FindComponents<AnimalSanctuaryAnimalStatsView>().Single();
        // The first round closes the bubble with Escape and allows two frames, the second touches
        // nothing and waits 300 for it to go alone. Both must leave the page open.
        foreach (var isHurried in (bool[])[true, false])
        {
            player.Click("panel/mood");
            player.Step(60);
            Assert.True(page.infoBubble!.ActiveInHierarchy);
            if (isHurried)
                player.PressBack();
            player.Step(isHurried ? 2 : 300);
            Assert.Equal((false, true), (page.infoBubble.ActiveInHierarchy, page.rootPanel!.GameObject.ActiveInHierarchy));
        }
        // With no bubble left, the same key now closes the page.
        player.PressBack();
        player.StepUntil("the page is closed", () => !page.Exists());
    }

    [Fact]
    public void WhoseKeeperNeverNamedItHasANameAllTheSame()
    {
        using var player = Arrive();
        Keeper.Settle(player, 0);
        Keeper.Search(player);
        // Has to lie between the search and the adoption: the clock goes ahead nine hours before
        // the animal is adopted.
        clock.Ahead += TimeSpan.FromHours(9);
        // Null stands for a keeper who gave no name. The plate in the habitat must show one
        // nevertheless.
        Keeper.Adopt(player, null);
        Keeper.EnterHabitat(player);
        player.Step(60);
        Assert.NotEmpty(SceneManager.FindComponents<AnimalNamePlateView>().Single().animalName!.Text);
        player.Click(SceneManager.FindComponents<AnimalView>().First());
        player.Step(60);
        var name = SceneManager.FindComponents<AnimalSanctuaryAnimalStatsView>().Single().animalNameText!;
        name.Activate();
        // The field is left without a letter typed, which must not bring up a message.
        name.Deactivate();
        player.Step(60);
        Assert.False(AnimalSanctuaryDialogInstance.HasMessage);
    }

    /// <param name="steps">After so many of the farewell he goes on with Escape.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AnAnimalGoesHomeAndItsKeeperStaysWithTheOthers(int steps)
    {
        using var player = Arrive();
        Keeper.Settle(player, 1);
        Keeper.Raise(player, clock);
        Keeper.EnterHabitat(player);
        var coins = RoadPlayer.Coins;
        SetFree(player);
        // Runs through none, one or both of the steps, each with a double tap.
        foreach (var step in Farewell.Take(steps))
        {
            player.Click(step, 2);
            if (step != Farewell[0])
                continue;
            player.Step(300);
            Assert.True(player.Find(Farewell[1]) != null, "Who says goodbye twice has not taken the gifts yet.");
            Assert.True(RoadPlayer.Coins > coins);
            // The gift is in the purse already, but the display keeps the old sum while the gifts
            // wait to be collected.
            Assert.Equal(coins, VexoHud.Inst!.CurrentlyDisplayedCoins);
        }
        // Nothing was tapped, so this first Escape stands for the goodbye and the one below for
        // the gifts.
        if (steps == 0)
        {
            player.PressBack();
            player.StepUntil("he sees the gifts", () => player.Find(Farewell[1]) != null);
            player.Step(60);
        }
        // Length is 2. After 1 step Escape collects the gifts, after 2 it comes on top of the
        // finished taps, and at 3 it is left out.
        if (steps <= Farewell.Length)
            player.PressBack();
        // News may lie over the habitat after a farewell, so the condition also taps it away while
        // it waits.
        player.StepUntil("the habitat comes back", () => FindsBehindNews(player, Keeper.Exit));
        player.Step(300);
        Assert.Empty(Sanctuary.GetHabitat("panda")!.Animals);
        Assert.Empty(SceneManager.FindComponents<AnimalView>());
        player.Click(Keeper.Exit);
        player.StepUntil("the sanctuary comes back", () => player.Find("hud/close") != null && Keeper.IsInSanctuary);
        player.Step(60);
        player.Click("hud/close");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.Step(90);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        // By now the display has to have caught up with the purse.
        Assert.Equal(RoadPlayer.Coins, VexoHud.Inst!.CurrentlyDisplayedCoins);
        player.AssertContent();
    }

    /// <summary>He turns to the list before the backend has answered, and isn't told that nobody has gone.</summary>
    [Fact]
    public void WhoHasGoneHomeIsListed()
    {
        using var player = Arrive();
        Keeper.Settle(player, 1);
        Keeper.Raise(player, clock);
        var habitat = Sanctuary.GetHabitat("panda")!;
        // Goes straight to the service, since this test is about the list and not about the
        // farewell's windows.
        Sanctuary.ReleaseAnimal(Sanctuary.GetSanctuary()!.SanctuaryId, habitat.HabitatId, habitat.Animals[0].AnimalId, null);
        player.StepUntil("the animal has gone", static () => Sanctuary.GetHabitat("panda")!.Animals.Count == 0);
        Keeper.EnterHabitat(player);
        // Holds back only the answer with the list, by three seconds, which leaves time to look at
        // the page while it is still unanswered.
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("released-animals", StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromSeconds(3) } : null;
        player.Click("panel/meter");
        player.Step(60);
        player.Click("tabs/animals");
        player.Step(10);
        var friends = SceneManager.FindComponents<AnimalHabitatReleasedAnimalsView>().Single();
        // No items and no message either: an empty list may not be called empty before the answer
        // is there.
        Assert.Equal((0, false), (friends.NumOfItems(), friends.emptyMessage!.GameObject.ActiveSelf));
        player.StepUntil("his friend is there", static () => SceneManager.FindComponents<AnimalSanctuaryReleasedAnimalsListItemView>().Length == 1);
        Assert.False(friends.emptyMessage.GameObject.ActiveSelf);
    }

    [Theory]
    [InlineData("habitat")]
    [InlineData("way out")]
    [InlineData("farewell")]
    public void WhoLosesTheConnectionIsToldOnceAndSentHome(string where)
    {
        using var player = Arrive();
        Keeper.Settle(player, 1);
        if (where == "farewell")
            Keeper.Raise(player, clock);
        Keeper.EnterHabitat(player);
        if (where == "way out")
            player.Click(Keeper.Exit);
        else if (where == "farewell")
            SetFree(player);
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        // Something has to ask the backend for the loss to be noticed. The answer itself is
        // ignored.
        Sanctuary.LoadAnimalSanctuary("test", static (_, _) => { });
        player.StepUntil("the connection is lost", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Offline);
        if (where == "farewell")
        {
            // Two Escapes go through the goodbye and the gifts, as the alert is awaited behind
            // them.
            player.PressBack();
            player.Step(60);
            player.PressBack();
        }
        player.StepUntil("he is told", () => FindsBehindNews(player, Alert), where == "farewell" ? 30 : 10);
        player.Click(Alert);
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        // Time enough for a second alert to come up, if there were one.
        player.Step(600);
        Assert.Null(player.Find(Alert));
        Assert.EndsWith("map", Jukebox.Inst.GetCurrentMusic()!.Clip!.Name);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        if (RoadPlayer.IsGuideSpeaking)
            player.FollowGuide();
        // Requests pass again from here. The door must then lead into the sanctuary as before.
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the connection is back", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        player.Click(Keeper.Door);
        player.StepUntil("he can come again", () => player.Find("hud/close") != null && Keeper.IsInSanctuary);
    }

    /// <summary>
    /// Made to be polled, and it does more than look: each call taps away at most one piece of
    /// news, the first in the order of News, and then says whether the button is there. Several
    /// windows go one call after another.
    /// </summary>
    private static bool FindsBehindNews(RoadPlayer player, string button)
    {
        if (News.Select(player.Find).FirstOrDefault(static news => news != null) is { } news)
            player.Click(news);
        return player.Find(button) != null;
    }

    /// <summary>The first animal, from a habitat to its farewell.</summary>
    private static void SetFree(RoadPlayer player)
    {
        // Expects an open habitat with an animal that has been raised, and ends with the goodbye
        // on the screen but not yet tapped.
        player.Step(60);
        player.Click(SceneManager.FindComponents<AnimalView>().First());
        player.Step(60);
        player.Click("return_button");
        player.Step(60);
        player.Click("content/free", 2);
        player.StepUntil("the farewell comes", () => player.Find("farewell/bye") != null);
        player.Step(60);
    }

    /// <summary>
    /// Both calls get the same folder and clock, so the save and the player who opens it agree on
    /// the time. The caller owns the player and has to dispose of it.
    /// </summary>
    private RoadPlayer Arrive(int level = 36)
    {
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        return RoadPlayer.Return(folder, clock);
    }
}
