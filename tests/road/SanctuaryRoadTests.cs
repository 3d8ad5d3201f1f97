/*
 * Visits the animals through RoadPlayer and Keeper, from the first lesson of the guide to
 * decorations, searches and the way back to the map. Many tests break the line on purpose:
 * RoadPlayer.OnTheWay looks at a request and may delay it, stop it, lose its reply or answer in
 * the backend's place, and null lets it through. Afterwards they go on or start again on the same
 * folder, and compare paws, money and animals with what was there before. Arrive gives the usual
 * beginning with the sanctuary already known, while tests of the guide reach their level with
 * knowsAnimals off. Cut and BeSentHome wrap a broken line from the first lost request until the
 * network is online again.
 */
using Halcyra.Networking;

namespace Tests.Road;

/// <summary>To the animals and back, and something nice for them.</summary>
public sealed class SanctuaryRoadTests : IDisposable
{
    private const string Place = "slot3";
    /// <summary>
    /// What the decoration chosen in the tests takes from the paws. Both tests of decorations
    /// expect exactly this difference, however often "yes" was tapped or the request repeated.
    /// </summary>
    private const int Price = 40;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-animals").FullName;

    private const string Buy = "StoreSheet/panel/window/content/buy";

    /// <summary>
    /// Real money, in cents, from the local store that stands in for a shop. It pays for searches,
    /// while decorations are paid for in paws.
    /// </summary>
    private static int Money => ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;

    private static int Paws => Services.Of<IAnimalSanctuaryManager>().GetInventory("paws");

    /// <summary>
    /// Null as long as the place holds nothing or only its default, so null means that no
    /// decoration was chosen there.
    /// </summary>
    private static string? WhatStandsThere => Services.Of<IAnimalSanctuaryManager>().GetCurrentDecoForSlot("panda", Place) is { IsDefault: false } deco ? deco.DecoId : null;

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>Somebody who taps everything twice, resizes the window on the way and goes back with Escape.</summary>
    [Fact]
    public void TheWayIntoAHabitatIsShortAndLeadsBack()
    {
        using var player = Arrive();
        // The first visit goes back by the buttons on the screen, the second with Escape. Both
        // must end on the map, and the second also shows that the first left nothing behind.
        for (var visit = 0; visit < 2; visit++)
        {
            // The second tap falls into the opening of the sanctuary and must not open it twice or
            // hit what appears beneath.
            player.Click(Keeper.Door, 2);
            player.Resize(960, 600);
            player.Click("panel/map/panda", 2);
            var frames = 0;
            // The counter is part of the condition, so it grows by one whenever the condition is
            // asked. Its first half is always true and only serves to count.
            player.StepUntil("the habitat can be used", () => ++frames > 0 && player.Find(Keeper.Exit) != null);
            // At most 180 rounds may pass before the habitat's exit is there, and it can't be
            // there before the first.
            Assert.InRange(frames, 1, 3 * 60);
            player.Resize(2560, 1080);
            if (visit == 0)
                player.Click(Keeper.Exit, 2);
            else
                player.PressBack();
            player.StepUntil("the sanctuary comes back", () => player.Find("hud/close") != null && Keeper.IsInSanctuary);
            player.Step(60);
            if (visit == 0)
                player.Click("hud/close", 2);
            else
                player.PressBack();
            player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
            player.Step(90);
            // A pause of the back button that is never ended would leave Escape dead on the map,
            // so the count must be back at zero after each visit.
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
        }
        player.AssertContent();
    }

    /// <summary>It leads away from the map, which doesn't go on with its own news meanwhile.</summary>
    [Fact]
    public void TheCelebrationOfTheAnimalsLeadsToThemAndBack()
    {
        using var player = RoadPlayer.AtLevel(33, folder, 3);
        player.BeginLevel();
        player.WinLevel();
        player.SeeEvents(0);
        // The condition also acts: whenever a marked way is on the screen it is clicked, so any
        // number of steps in between are gone through until the sanctuary stands.
        player.StepUntil("the sanctuary comes", () =>
        {
            if (player.Find(RoadPlayer.MarkedWay) is { } way)
                player.Click(way);
            return Keeper.IsInSanctuary;
        });
        player.ComeHome();
        player.AssertContent();
    }

    /// <summary>He closes the event's level before it begins, and no longer has the animals behind the map.</summary>
    [Fact]
    public void WhoGoesFromTheAnimalsToAnEventPlaysFromTheMap()
    {
        using var player = Arrive();
        player.Click(Keeper.Door);
        // Waits for the sanctuary to be complete, so that the event is joined from there and not
        // from the map.
        player.StepUntil("the sanctuary stands", () => player.Find("hud/close") != null && Keeper.IsInSanctuary);
        player.JoinEvent();
        player.BeginLevel();
        player.AssertContent();
    }

    [Fact]
    public void TheLastBonusQuestIsPaidThoughTheAnimalsTakeItsPlace()
    {
        const string Bonus = "bonus-wins";
        using var player = Arrive();
        var quests = GoalSyncNamespace.Inst;
        // The slot holds one quest at a time, so the present one has to go before the bonus quest
        // can be put in by hand.
        quests.GetSlotData(GoalSlotKeys.DIPS)!.Abandon(null);
        quests.ActivateManualQuestInSlotType(GoalSlotKeys.DIPS, Bonus);
        // The progress is made while the player is on the map, and he never collects anything
        // himself. The reward must come about when the quest gives up its place.
        quests.GetGoalForId(Bonus)!.AddProgress(6, true, false);
        player.Click(Keeper.Door);
        player.StepUntil("the sanctuary stands", () => player.Find("hud/close") != null && Keeper.IsInSanctuary);
        player.FindHub();
        // Waits until the slot has changed hands. Only then does the next line prove that the
        // bonus quest was paid on being replaced.
        player.StepUntil("the animals have a quest", () => quests.GetSlotData(GoalSlotKeys.DIPS)!.CurrentGoal?.animalSanctuary.Data == true);
        Assert.True(quests.GetGoalForId(Bonus)!.isRewarded.Data);
        player.AssertContent();
    }

    /// <summary>On a slow connection, and he ends feeding time before the backend has answered the meal.</summary>
    [Fact]
    public void TheGuideLeadsToTheFirstAnimalAndGivesItAHome()
    {
        RoadPlayer.Reach(34, folder, 3, knowsAnimals: false);
        using (var player = RoadPlayer.Return(folder))
        {
            // Learns up to the named lesson. On the way the given check makes sure that no button
            // of the home screen can be used while the guide is silent.
            Keeper.LearnAll(player, _ => ExpectNothingBeside(player), "animal_sanctuary_feeding_time_confirmation_1");
            // A second and a half is long enough for feeding time to be ended while the meal is
            // still unanswered, which is the case under test.
            RoadPlayer.OnTheWay = static _ => new Server.Trouble { Delay = TimeSpan.FromSeconds(1.5) };
            player.FollowGuide();
            player.Click("sign/end");
            // The guide has to wait for the answer. If he were speaking here already, the
            // following wait would end at once and prove nothing.
            Assert.False(RoadPlayer.IsGuideSpeaking);
            player.StepUntil("the guide goes on", static () => RoadPlayer.IsGuideSpeaking);
            RoadPlayer.OnTheWay = null;
            Keeper.LearnAll(player);
            Keeper.GoHome(player);
            player.Step(90);
            // The sanctuary is seen with the map's layer left out of the camera, so the layer must
            // be back when the player is home.
            Assert.True(Camera.Main!.LayerCullingIncludes("Map"));
            Assert.Equal(0, RoadPlayer.BackButtonPauses);
            player.AssertContent();
        }
        // Starts again on the same folder, to see that the backend and the device both remember
        // the lessons as done.
        using var later = new RoadPlayer(folder, 3);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && Services.Of<IAnimalSanctuaryManager>().GetSanctuary() != null);
        // Gives the guide time to begin again by mistake. Asked at once, his silence would say
        // little.
        later.Step(120);
        Assert.False(RoadPlayer.IsGuideSpeaking);
        var animal = Assert.Single(Services.Of<IAnimalSanctuaryManager>().GetHabitat("panda")!.Animals);
        Assert.NotEmpty(((AnimalSanctuaryAnimalModel)animal).animalName);
        Assert.NotNull(WhatStandsThere);
    }

    /// <summary>Who comes before the backend has told of his sanctuary, and whose request for the gift never arrives, gets his first animal for nothing all the same.</summary>
    [Fact]
    public void TheFirstAnimalIsAGiftOverABadLine()
    {
        RoadPlayer.Reach(34, folder, 3, knowsAnimals: false);
        using (var player = new RoadPlayer(folder, 3))
        {
            // Only the request whose path ends like this is slowed down. Others that go on behind
            // it, such as the purchase of an animal, are not touched.
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("animal-sanctuary", StringComparison.Ordinal) ? new Server.Trouble { Delay = TimeSpan.FromSeconds(5) } : null;
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            Keeper.LearnAll(player, until: "animal_sanctuary_rescue_purchase_free_1");
            // Replaces the delay by a cut of the purchase alone, so the guide gets to the gift and
            // the request for it is lost.
            RoadPlayer.OnTheWay = static request => request.Path.EndsWith("purchase-animal", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
            player.FollowGuide();
            player.Step(60);
        }
        using var later = RoadPlayer.Return(folder);
        // Taken after the restart and before the rescue, so the comparison at the end covers the
        // whole way to the animal.
        var money = ((LocalStore)Services.Of<IStoreLayer>()).PurseCents;
        later.StepUntil("the sanctuary is known", static () => Services.Of<IAnimalSanctuaryManager>().GetSanctuary() != null);
        later.Click(Keeper.Door);
        // From here the buttons are clicked one by one, without the guide: rescue, celebration,
        // greeting and a name by the dice.
        later.Click("/rescue_now_button");
        later.Click("celebration/ok");
        later.Click("/greet_button");
        later.Step(120);
        later.Click("ask/dice");
        later.Step(90);
        later.Click("ask/ok");
        later.StepUntil("it has a name", () => later.Find("done/go") != null);
        Assert.Single(Services.Of<IAnimalSanctuaryManager>().GetHabitat("panda")!.Animals);
        Assert.Equal(money, ((LocalStore)Services.Of<IStoreLayer>()).PurseCents);
    }

    /// <summary>He is sent home as soon as the guide is silent, and finds the animal as a gift still.</summary>
    [Fact]
    public void ALostConnectionOnlyInterruptsTheGuide()
    {
        RoadPlayer.Reach(34, folder, 3, knowsAnimals: false);
        using var player = new RoadPlayer(folder, 3);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        // Stops while the search for the first animal is running, so the loss of the line falls
        // between two lessons.
        Keeper.LearnAll(player, until: "animal_sanctuary_rescue_ongoing_1");
        BeSentHome(player);
        // Takes up the lessons from wherever they were broken off and follows them to the end.
        // Exactly one animal afterwards shows that the gift was neither lost nor given twice.
        Keeper.LearnAll(player);
        Keeper.GoHome(player);
        player.Step(90);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        Assert.Single(Services.Of<IAnimalSanctuaryManager>().GetHabitat("panda")!.Animals);
    }

    /// <summary>The next lesson would lie over the message, and nobody could touch either.</summary>
    /// <param name="lesson">What the guide says in the animal's home when the line goes.</param>
    [Theory]
    [InlineData("animal_sanctuary_habitat_intro_1")]
    [InlineData("animal_sanctuary_feeding_time_start_1")]
    [InlineData("animal_sanctuary_deco_intro_1")]
    public void ALostConnectionSilencesTheGuideInAHabitat(string lesson)
    {
        RoadPlayer.Reach(34, folder, 3, knowsAnimals: false);
        using var player = new RoadPlayer(folder, 3);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        // Learns as far as the given lesson, so that the line goes while the guide is speaking
        // inside the habitat.
        Keeper.LearnAll(player, until: lesson);
        BeSentHome(player);
        player.Click("sanctuary button/panel/button");
        player.Click("panel/map/panda");
        // Goes through the remaining lessons. A guide who had been silenced for good, or a message
        // still in the way, would keep this from ending.
        Keeper.LearnAll(player);
    }

    /// <summary>It waits on the device, and the first answer of the next start sends it off.</summary>
    [Fact]
    public void WhatWasEarnedWithoutAConnectionComesWithTheNextStart()
    {
        int paws;
        using (var player = Arrive())
        {
            paws = Paws;
            // Any path that contains the word is stopped, so nothing about the sanctuary reaches
            // the backend until the program ends.
            RoadPlayer.OnTheWay = static request => request.Path.Contains("animal-sanctuary", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
            var sanctuary = Services.Of<IAnimalSanctuaryManager>();
            sanctuary.PostInventoryEarned(sanctuary.GetSanctuary()!.SanctuaryId, "paws", 7, "quest", null);
            player.Step(60);
        }
        using var later = RoadPlayer.Return(folder);
        // The paws are asked for only when the sanctuary has been loaded, since the order of the
        // two halves lets the first one guard the second.
        later.StepUntil("it is there", () => Services.Of<IAnimalSanctuaryManager>().GetSanctuary() != null && Paws == paws + 7);
        // The sum was right a moment ago. These steps leave time for the same seven paws to be
        // sent again, which the last comparison would notice.
        later.Step(300);
        Assert.Equal(paws + 7, Paws);
    }

    /// <param name="frames">After the second tap on "yes" the window closes.</param>
    /// <param name="isPaidUnheard">The backend takes the price, and no answer comes.</param>
    [Theory]
    [InlineData(0, false)]
    [InlineData(5, false)]
    [InlineData(200, false)]
    [InlineData(900, true)]
    public void ADecorationIsPaidForOnceAndStays(int frames, bool isPaidUnheard)
    {
        int paws;
        using (var player = Arrive())
        {
            Keeper.EnterHabitat(player);
            paws = Paws;
            player.Click(AnimalHabitatView.Inst!.MapView!.FindDecoSlotById(Place)!.DecoView!);
            player.StepUntil("there is a choice", () => player.Find("/1/face/deco_icon_button") != null);
            player.Step(60);
            player.Click("/1/face/deco_icon_button", 2);
            player.StepUntil("it is tried out", () => player.Find("/yes") != null);
            // Trying a decoration out costs nothing and changes nothing. Both are compared before
            // "yes", so the price below can only come from the purchase.
            Assert.Equal((paws, null), (Paws, WhatStandsThere));
            // The reply to the payment is lost, not the request. The paws are gone in the backend
            // while the game doesn't know it.
            if (isPaidUnheard)
                RoadPlayer.OnTheWay = static request => request.Path.EndsWith("/inventory", StringComparison.Ordinal) ? Server.Trouble.LostReply : null;
            player.Click("/yes", 2);
            // The program ends this many steps after the second tap. With 0 it closes at once,
            // with 900 after a long wait for a reply that was lost.
            player.Step(frames);
        }
        // The first start may still have to finish the purchase. The second must find the same
        // paws and the same single decoration, so finishing it isn't done twice.
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = new RoadPlayer(folder, 3);
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && Services.Of<IAnimalSanctuaryManager>().GetSanctuary() != null);
            Assert.Equal(paws - Price, Paws);
            // Of the decorations on offer for the place, leaving out the default, exactly one may
            // be owned.
            Assert.Single(Services.Of<IAnimalSanctuaryManager>().GetDecosForSlotWithoutDefault("panda", Place)!, Services.Of<IAnimalSanctuaryUtils>().IsDecoOwned);
            // What came later waits to be chosen.
            Assert.Equal(!isPaidUnheard, WhatStandsThere != null);
            player.AssertContent();
        }
    }

    [Fact]
    public void EveryChoiceOfDecorationsLiesOnTheScreen()
    {
        using var player = Arrive();
        Keeper.EnterHabitat(player);
        // The window of choice is placed anew for each slot, so a slot near the edge could push it
        // off the screen. All unlocked ones are tried, with one window closed before the next
        // opens.
        foreach (var place in AnimalHabitatView.Inst!.MapView!.FindAllUnlockedDecoSlots())
        {
            player.Step(60);
            player.Click(place.DecoView!);
            player.StepUntil("there is a choice", () => player.Find("/1/face/deco_icon_button") != null);
            player.Step(90);
            // The button to close sits directly in the panel, so its parent is the rectangle to be
            // measured.
            var panel = SceneManager.FindComponents<AnimalSanctuaryDecoSelectionView>().Single().closeBtn.Transform.Parent!.GameObject.RectTransform;
            // Two opposite corners are enough, the lower left and the upper right. With a position
            // of (-200, -100) and a size of (400, 200) they are (-200, -100) and (200, 100) in the
            // panel's own space.
            var (low, high) = (Corner(panel.Rect.position), Corner(panel.Rect.position + panel.Rect.size));
            Assert.True(low.x >= 0 && low.y >= 0 && high.x <= Screen.Width && high.y <= Screen.Height, $"{place.SlotId}: {low} to {high}");
            player.Click("selection(Clone)/panel/close");

            // Goes from the panel's own space to the world and from there to pixels, so that the
            // corners can be compared with the size of the screen.
            Vector3 Corner(Vector2 corner) => Camera.Main!.WorldToScreen(panel.TransformPoint(corner));
        }
    }

    /// <summary>Whether the backend has heard the question or not, he tries again, and pays once.</summary>
    /// <param name="question">To this one no answer comes.</param>
    [Theory]
    [InlineData("/inventory", true)]
    [InlineData("/inventory", false)]
    [InlineData("/purchase-deco", true)]
    [InlineData("/purchase-deco", false)]
    public void NoDecorationIsPaidForTwice(string question, bool isHeard)
    {
        using var player = Arrive();
        var paws = Paws;
        Choose();
        // Whoever taps "yes" here gets no answer, and Cut brings him back to the map with the line
        // restored.
        Cut(player, question, isHeard, () => player.Click("/yes"));
        // The game may have finished the purchase by itself once the line was back. Only if the
        // place is still empty does the player choose again, as he would.
        if (WhatStandsThere == null)
        {
            Choose();
            player.Click("/yes");
        }
        player.StepUntil("the decoration stands there", static () => WhatStandsThere != null);
        // A second payment could arrive late, so some time passes before the paws are counted.
        player.Step(300);
        Assert.Equal(paws - Price, Paws);

        // Goes from the map to the point where the decoration is only tried out and "yes" can be
        // tapped. The tap is left to the caller, because the first one has to happen inside Cut.
        void Choose()
        {
            Keeper.EnterHabitat(player);
            player.Click(AnimalHabitatView.Inst!.MapView!.FindDecoSlotById(Place)!.DecoView!);
            player.StepUntil("there is a choice", () => player.Find("/1/face/deco_icon_button") != null);
            player.Step(60);
            player.Click("/1/face/deco_icon_button");
            player.StepUntil("it is tried out", () => player.Find("/yes") != null);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NoSearchIsPaidForTwice(bool isHeard)
    {
        RoadPlayer.Reach(36, folder, 3);
        // Written between Reach and Return, so that the next start finds a purse with 1000 cents
        // and the search can be paid for.
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":1000,"filledUntil":"2027-01-07"}""");
        using var player = RoadPlayer.Return(folder);
        Keeper.Settle(player, 1);
        var (money, sanctuary) = (Money, Services.Of<IAnimalSanctuaryManager>());
        sanctuary.StartRescue(sanctuary.GetSanctuary()!.SanctuaryId, null);
        player.Click(Keeper.Door);
        player.Click("rescue_now_button");
        // The store takes the money first and the backend is told afterwards. Only the second half
        // is cut off, with or without the backend having heard it.
        Cut(player, "/purchase-animal", isHeard, () => player.Click(Buy));
        // The money is gone in both cases, heard or not. From here on the smaller sum is what must
        // stay.
        Assert.True(Money < money);
        money = Money;
        player.Click(Keeper.Door);
        // If the backend heard the purchase, the search may simply go on to its end. If not, the
        // button comes back and he asks again, this time without paying.
        player.StepUntil("there is somebody, or he may ask again", () => IsFound() || player.Find("rescue_now_button") != null);
        if (!IsFound())
            player.Click("rescue_now_button");
        player.StepUntil("the animal is there", IsFound);
        player.Step(120);
        // Neither is the window for buying open, nor has the purse changed, so the second attempt
        // used the payment already made.
        Assert.Equal((null, money), (player.Find(Buy), Money));

        // No time left means that the search is over, and zero already counts.
        bool IsFound() => sanctuary.GetRescueMissionTimeLeft() <= TimeSpan.Zero;
    }

    [Fact]
    public void NothingLeadsAwayFromASearch()
    {
        RoadPlayer.Reach(36, folder, 3);
        using var player = RoadPlayer.Return(folder);
        Keeper.Settle(player, 0);
        player.Click(Keeper.Door);
        player.Click("resources/rescue_button");
        player.Step(60);
        // While the search is shown there is nothing at all to click, so no tap can lead out of it
        // halfway.
        Assert.Empty(player.Buttons());
        player.StepUntil("the animals can be seen again", () => player.Find("rescue_now_button") != null);
    }

    /// <summary>The backend doesn't get to hear that it was seen.</summary>
    [Fact]
    public void AnAnimalThatWasFoundIsCelebratedOnce()
    {
        RoadPlayer.Reach(36, folder, 3);
        using var player = RoadPlayer.Return(folder);
        Keeper.Settle(player, 0);
        Keeper.Search(player);
        var sanctuary = Services.Of<IAnimalSanctuaryManager>();
        // The search is confirmed directly with the manager, without the store, because only what
        // follows the finding matters here.
        sanctuary.ConfirmPurchaseAnimal(sanctuary.GetSanctuary()!.SanctuaryId, sanctuary.GetRescueMission()!.Animal!.AnimalId, null);
        player.StepUntil("the animal is found", () => sanctuary.GetRescueMissionTimeLeft() <= TimeSpan.Zero);
        var told = 0;
        // Lets everything through except the report that the celebration was seen. That one is
        // counted and refused, so the backend goes on believing it wasn't.
        RoadPlayer.OnTheWay = request =>
        {
            if (!request.Path.EndsWith("/set-seen-rescue-animal-popup", StringComparison.Ordinal))
                return null;
            told++;
            return new Server.Trouble { Instead = Server.Reply.Refusal("server busy") };
        };
        player.Click(Keeper.Door);
        player.Click("celebration/ok");
        // Long enough for the celebration to open again, or for the report to be repeated, if the
        // refusal made the game try once more.
        player.Step(600);
        Assert.Null(player.Find("celebration/ok"));
        Assert.Equal(1, told);
        player.Click("/greet_button");
        player.StepUntil("it can have a name", () => player.Find("ask/dice") != null);
        Assert.True(player.Find("Coins/panel/menu") == null, "Escape would not close what opens from there.");
    }

    /// <summary>The buttons of the home screen would lead away from the gift, or from an animal without a name.</summary>
    private static void ExpectNothingBeside(RoadPlayer player)
    {
        // Looks only inside the sanctuary and while the guide is silent. At other moments it
        // passes without checking, so it can be called at any point of the lessons.
        if (Keeper.IsInSanctuary && !RoadPlayer.IsGuideSpeaking)
            Assert.DoesNotContain(player.Buttons().Select(RoadPlayer.NameOf), static name => name.StartsWith("Home"));
    }

    /// <summary>Leads him home when he has waited in vain.</summary>
    private static void Cut(RoadPlayer player, string question, bool isHeard, Action ask)
    {
        // Heard means that the backend does its work and the reply is lost; unheard means that the
        // request never arrives. The game sees no answer either way, so both must end alike for
        // the player.
        RoadPlayer.OnTheWay = request => !request.Path.EndsWith(question, StringComparison.Ordinal) ? null : isHeard ? Server.Trouble.LostReply : Server.Trouble.NoConnection;
        ask();
        player.Step(1800);
        // Has to be lifted before the wait, or the network might never count as online again.
        RoadPlayer.OnTheWay = null;
        player.StepUntil("the connection is back", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
        // The message appears only in some of the cases, so it is closed if it is there and not
        // waited for.
        if (player.Find("SanctuaryAlert/panel/window/content/buttons/ok") is { } ok)
            player.Click(ok);
        player.ComeHome();
    }

    /// <summary>
    /// Begins at level 36 with a settled sanctuary. The player is handed over open, and the caller
    /// has to dispose of him before another one starts on the same folder.
    /// </summary>
    private RoadPlayer Arrive()
    {
        RoadPlayer.Reach(36, folder, 3);
        var player = RoadPlayer.Return(folder);
        Keeper.Settle(player, 1);
        return player;
    }

    private static void BeSentHome(RoadPlayer player)
    {
        var network = Services.Of<IIntegratedNetwork>().NetworkStatusDetector;
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        // Asks for the sanctuary only to have a request that fails, since the loss is noticed by a
        // request and not by itself. The answer is of no interest.
        Services.Of<IAnimalSanctuaryManager>().LoadAnimalSanctuary("test", static (_, _) => { });
        player.StepUntil("the connection is lost", () => network.CurrentStatus == NetworkStatus.Offline);
        // The guide still has to finish what he is saying. Only then can the button of the message
        // be reached.
        player.FollowGuide();
        player.Click("SanctuaryAlert/panel/window/content/buttons/ok");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        RoadPlayer.OnTheWay = null;
        // Returns on the map and online, so that whatever the caller does next isn't hit by the
        // same interruption.
        player.StepUntil("the connection is back", () => network.CurrentStatus == NetworkStatus.Online);
    }
}
