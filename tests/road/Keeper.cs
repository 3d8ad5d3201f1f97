using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>Somebody who has kept animals for a while, and knows all that the guide has to say about them.</summary>
internal static class Keeper
{
    /// <summary>On the map.</summary>
    public const string Door = "sanctuary button/panel/button";

    /// <summary>Out of a habitat.</summary>
    public const string Exit = "Habitat/panel/exit";

    public static bool IsInSanctuary => Services.Of<IGameStateMachine>().GetState() == GameStateMachine.State.AnimalSanctuary;

    private static IAnimalSanctuaryManager Sanctuary => Services.Of<IAnimalSanctuaryManager>();

    private static string Id => Sanctuary.GetSanctuary()!.SanctuaryId!;

    /// <param name="clock">Moved until each animal has been found; null ends the first search only.</param>
    public static void Settle(RoadPlayer player, int animals, Watch? clock = null)
    {
        player.StepUntil("the sanctuary is known", static () => Sanctuary.GetSanctuary() != null);
        Provide(player);
        for (var i = 0; i < animals; i++)
        {
            Search(player);
            if (i == 0)
                Ask(player, "it ends", static done => Sanctuary.ConfirmPurchaseAnimal(Id, Sanctuary.GetRescueMission()!.Animal!.AnimalId, (_, success) => done(success)));
            else
                clock!.Ahead += TimeSpan.FromHours(9);
            Adopt(player, Names[i]);
        }
    }

    public static void Provide(RoadPlayer player) => Ask(player, "the keeper has what he needs",
        static done => Sanctuary.UpdateInventory(Id, new() { ["crates"] = 40, ["paws"] = 900, ["kibbles"] = 30 }, (_, success) => done(success), "quest"));

    /// <summary>Takes in whom the search has found.</summary>
    /// <param name="name">None from somebody who leaves before he has thought of one.</param>
    public static void Adopt(RoadPlayer player, string? name)
    {
        var animal = Sanctuary.GetRescueMission()!.Animal!.AnimalId;
        Ask(player, "the animal is found", static done => Sanctuary.CollectAnimal(Id, (_, success) => done(success)));
        if (name != null)
            Ask(player, "it has a name", done => Sanctuary.SetAnimalName(Id, animal, name, (_, success) => done(success)));
    }

    public static void Search(RoadPlayer player) => Ask(player, "a search begins", static done => Sanctuary.StartRescue(Id, (_, success) => done(success)));

    public static void GivePaws(RoadPlayer player, int paws)
    {
        player.StepUntil("the sanctuary is known", static () => Sanctuary.GetSanctuary() != null);
        Ask(player, "the keeper has paws", done => Sanctuary.UpdateInventory(Id, new() { ["paws"] = paws }, (_, success) => done(success), "quest"));
    }

    /// <summary>From the map to the first animals.</summary>
    public static void EnterHabitat(RoadPlayer player)
    {
        player.Click(Door);
        player.Click("panel/map/panda");
        player.StepUntil("the habitat can be used", () => player.Find(Exit) != null);
    }

    /// <summary>Feeds the first animal until the wild can have it back.</summary>
    public static void Raise(RoadPlayer player, Watch clock)
    {
        while (!Sanctuary.GetHabitat("panda")!.Animals[0].ReadyToRelease)
            Feed(player, clock);
    }

    /// <summary>The first animal, as soon as it is hungry again.</summary>
    public static void Feed(RoadPlayer player, Watch clock)
    {
        clock.Ahead += TimeSpan.FromHours(4);
        var animal = Sanctuary.GetHabitat("panda")!.Animals[0].AnimalId;
        Ask(player, "it eats", done => Sanctuary.FeedAnimal(Id, [new AnimalSanctuaryFeedModel { animalId = animal }], (_, success) => done(success)));
    }

    /// <summary>From here on the guide is silent about animals.</summary>
    public static void SkipLessons()
    {
        var lessons = Services.Of<IAnimalSanctuaryFTUEService>();
        foreach (var lesson in lessons.FtueCategories)
            lessons.FinishFTUE(lesson);
    }

    /// <summary>Does what the guide wants, from the map to the first decoration.</summary>
    /// <param name="look">Called with the name of what there is to see.</param>
    /// <param name="until">What the guide is saying when this ends early.</param>
    public static void LearnAll(RoadPlayer player, Action<string>? look = null, string? until = null)
    {
        var clicks = new Dictionary<string, int>();
        var lessons = Services.Of<IAnimalSanctuaryFTUEService>();
        for (var step = 1; !lessons.IsAllDecoFtueComplete(); step++)
        {
            Assert.True(step < 40, $"The guide doesn't come to an end: {player.Describe()}");
            Button? wanted = null;
            var silence = 0;
            player.StepUntil("the guide speaks, or something is to be done", () => RoadPlayer.IsGuideSpeaking || (wanted = NextOf(player, clicks)) != null || ++silence > 1500);
            // On a day with other news he leaves it to the player to find the animals.
            if (silence > 1500)
                player.Click("sanctuary button/panel/button");
            player.Step(100);
            look?.Invoke(RoadPlayer.IsGuideSpeaking ? LorvaneFtueView.Inst?.cfg?.id ?? "guide" : $"step {step}");
            if (until != null && LorvaneFtueView.Inst?.cfg?.id == until)
                return;
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if ((wanted = NextOf(player, clicks)) != null)
            {
                clicks[RoadPlayer.NameOf(wanted)] = clicks.GetValueOrDefault(RoadPlayer.NameOf(wanted)) + 1;
                player.Click(wanted);
            }
        }
    }

    /// <summary>Back to the map of islands, from wherever the guide leads him on the way.</summary>
    public static void GoHome(RoadPlayer player, Action<string>? look = null)
    {
        for (var step = 1; !RoadPlayer.IsOnMap; step++)
        {
            Assert.True(step < 20, $"There is no way back: {player.Describe()}");
            player.Step(200);
            look?.Invoke(RoadPlayer.IsGuideSpeaking ? LorvaneFtueView.Inst?.cfg?.id ?? "guide" : $"way back {step}");
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if (player.Buttons().FirstOrDefault(static button => Exits.Any(RoadPlayer.NameOf(button).EndsWith)) is { } exit)
                player.Click(exit);
        }
    }

    /// <summary>The one that was touched least.</summary>
    private static Button? NextOf(RoadPlayer player, Dictionary<string, int> clicks) => player.Buttons()
        .Where(static button => Steps.Any(RoadPlayer.NameOf(button).EndsWith)).MinBy(button => clicks.GetValueOrDefault(RoadPlayer.NameOf(button)));

    private static readonly string[] Exits = ["Introduction/panel/window/content/ok", Exit, "Sanctuary/panel/hud/close", "Event Hub/panel/close"];

    /// <summary>What a player touches by himself: the gift, a name, the way home, the end of feeding time, a purchase.</summary>
    private static readonly string[] Steps =
        ["gift/window/collect", "celebration/ok", "ask/dice", "ask/ok", "done/go", "sign/end", "confirmation(Clone)/yes", "SanctuaryCelebration/panel/collect/button"];

    private static readonly string[] Names = ["Bao", "Mochi", "Suki", "Luna", "Biscuit", "Momo"];

    private static void Ask(RoadPlayer player, string what, Action<Action<bool>> ask)
    {
        bool? answer = null;
        ask(success => answer = success);
        player.StepUntil(what, () => answer != null);
        Assert.True(answer, what);
    }
}
