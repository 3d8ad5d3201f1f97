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
        Ask(player, "the keeper has what he needs", static done => Sanctuary.UpdateInventory(Id, new() { ["crates"] = 40, ["paws"] = 900, ["kibbles"] = 30 }, (_, success) => done(success), "quest"));
        for (var i = 0; i < animals; i++)
        {
            Ask(player, "a search begins", static done => Sanctuary.StartRescue(Id, (_, success) => done(success)));
            if (i == 0)
                Ask(player, "it ends", static done => Sanctuary.ConfirmPurchaseAnimal(Id, Sanctuary.GetRescueMission()!.Animal!.AnimalId, (_, success) => done(success)));
            else
                clock!.Ahead += TimeSpan.FromHours(9);
            var animal = Sanctuary.GetRescueMission()!.Animal!.AnimalId;
            Ask(player, "the animal is found", static done => Sanctuary.CollectAnimal(Id, (_, success) => done(success)));
            Ask(player, "it has a name", done => Sanctuary.SetAnimalName(Id, animal, Names[i], (_, success) => done(success)));
        }
    }

    /// <summary>From here on the guide is silent about animals.</summary>
    public static void SkipLessons()
    {
        var lessons = Services.Of<IAnimalSanctuaryFTUEService>();
        foreach (var lesson in lessons.FtueCategories)
            lessons.FinishFTUE(lesson);
    }

    private static readonly string[] Names = ["Bao", "Mochi", "Suki", "Luna", "Biscuit", "Momo"];

    private static void Ask(RoadPlayer player, string what, Action<Action<bool>> ask)
    {
        bool? answer = null;
        ask(success => answer = success);
        player.StepUntil(what, () => answer != null);
        Assert.True(answer, what);
    }

    internal sealed class Watch : TimeProvider
    {
        public TimeSpan Ahead { get; set; } = new DateTime(2026, 12, 28, 20, 0, 0, DateTimeKind.Utc) - DateTime.UtcNow;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + Ahead;
    }
}
