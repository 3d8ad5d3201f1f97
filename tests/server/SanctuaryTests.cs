/*
 * Follows rescues, feeding, releases, decorations and the inventory of the animal sanctuary
 * through its endpoints. Try posts an action for the signed-up owner and returns its success flag,
 * and Change, Give and the local Feed functions are built on it. Sanctuary and Panda read the
 * state anew at each call, so they show what the last action or clock move has done. Refusals are
 * checked as closely as successes, and the order of steps matters: a mission needs its crates
 * first, and an animal has to be purchased before it is collected.
 */
using System.Text.Json.Nodes;

namespace Tests;

/// <summary>An animal's life in the sanctuary, with the clock moved.</summary>
public sealed class SanctuaryTests : IDisposable
{
    private static readonly string Tables = Path.Combine(Resources.Folder, "data", "tables");

    private readonly SetClock clock = new(new DateTimeOffset(2026, 1, 5, 12, 0, 0, TimeSpan.Zero));
    private readonly BackendFixture game;
    private readonly string owner;
    /// <summary>
    /// Kept beside the uuid because Coins looks the player up by device.
    /// </summary>
    private readonly string device;

    public SanctuaryTests()
    {
        game = new BackendFixture(Path.Combine(Resources.Folder, "backend"), Tables, clock);
        var player = game.SignUp();
        (owner, device) = ((string)player["uuid"]!, (string)player["deviceId"]!);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnAnimalIsFoundGrowsAndGoes()
    {
        Assert.Equal("Unlocked Locked Locked ComingSoon", string.Join(' ', Sanctuary()["habitats"]!.AsObject().Select(static one => one.Value!["habitatState"])));
        // Refused because no crate has been given yet; the same call succeeds after the next line.
        Assert.False(Try("start-rescue-mission"));
        Give("ftue", ("crates", 1), ("kibbles", 1), ("paws", 50));
        Assert.True(Try("start-rescue-mission"));
        Assert.False(Try("collect-animal"));
        // Taken from one answer and used for its id throughout the test, since the animal leaves
        // rescueMission once it is collected.
        var found = Sanctuary()["rescueMission"]!["animal"]!;
        Assert.Equal(("panda", "baby"), ((string)found["habitatType"]!, (string)found["age"]!));
        // The first search ends without a store purchase; the second one needs it, as
        // AWaitIsSkippedForMoney shows.
        Assert.True(Try("purchase-animal", ("animalId", found["id"])));
        Assert.True(Try("collect-animal"));
        Assert.True(Try("change-animal-name", ("animalId", found["id"]), ("animalName", "Bao Bao")));
        Assert.False(Try("change-animal-name", ("animalId", found["id"]), ("animalName", "<size=90>")));

        Give("quest", ("kibbles", 100));
        var ages = new List<string>();
        // Each pass stands for one meal: release is refused, one feeding is accepted, a second at
        // the same moment is refused, and three hours go by. It takes 12 passes, 2 + 3 + 4 + 3 by
        // age, and so 36 hours.
        while (!(bool)Panda()["readyToRelease"]!)
        {
            Assert.False(Try("release-animal", ("animalId", found["id"])));
            ages.Add((string)Panda()["age"]!);
            Assert.True(Feed());
            Assert.False(Feed());
            clock.Now = clock.Now.AddHours(3);
        }
        // GroupBy keeps the order in which the ages first appear, so the text checks their
        // sequence as well as their counts.
        Assert.Equal("2 baby, 3 child, 4 teen, 3 adult", string.Join(", ", ages.GroupBy(static age => age).Select(static age => $"{age.Count()} {age.Key}")));
        Assert.Equal("thriving", (string)Panda()["happiness"]!);
        // The last meal is now three days and three hours past, which lowers the happiness from
        // "thriving" to "content".
        clock.Now = clock.Now.AddDays(3);
        Assert.Equal(("content", 1), ((string)Panda()["happiness"]!, (int)Panda()["happinessDecayProgress"]!));

        var coins = Coins();
        // Both calls carry the request id "farewell" in place of the fresh one from Try. The
        // repeat must succeed too, while the coin range below covers both calls together and the
        // list holds a single released animal.
        Assert.True(Try("release-animal", ("animalId", found["id"]), ("requestId", "farewell")));
        Assert.True(Try("release-animal", ("animalId", found["id"]), ("requestId", "farewell")));
        Assert.InRange(Coins() - coins, 500, 2000);
        var released = game.Get($"animal-sanctuary/released-animals?userId={owner}&habitatId=panda")["releasedAnimals"]!.AsArray();
        Assert.Equal("Bao Bao", (string)Assert.Single(released)!["animalName"]!);

        // The id is copied out as a string, because a JsonNode that already has a parent can't be
        // put into another object.
        bool Feed() => Try("feed", ("feed", new JsonArray(new JsonObject { ["animalId"] = (string)found["id"]!, ["foodType"] = "kibbles", ["amount"] = 1 })));
    }

    [Fact]
    public void PawsBuyADecorationOnce()
    {
        Give("quest", ("paws", 200));
        (string, JsonNode?)[] lantern = [("habitatId", "panda"), ("slotId", "slot3"), ("decoId", "lantern")];
        // Having 200 paws isn't enough: the payment comes first, as an inventory change from
        // "purchase_deco_by_paws", and the purchase then relies on it.
        Assert.False(Try("purchase-deco", lantern));
        Assert.False(Try("select-deco", lantern));
        Give("purchase_deco_by_paws", ("paws", -40));
        Assert.True(Try("purchase-deco", lantern));
        // Buying the same decoration again succeeds without a second payment.
        Assert.True(Try("purchase-deco", lantern));
        Assert.True(Try("select-deco", lantern));
        // The lantern has used up the payment of 40, so nothing stands behind the teahouse.
        Assert.False(Try("purchase-deco", ("habitatId", "panda"), ("slotId", "slot1"), ("decoId", "teahouse")));
        Assert.True(Try("purchase-deco", ("habitatId", "panda"), ("slotId", "slot2"), ("decoId", "dragon")));
        Assert.Equal(45, (int)Sanctuary()["habitats"]!["panda"]!["xpBalance"]!);
        // 200 less 40 leaves 160 paws, so taking 161 is refused.
        Assert.False(Change("quest", ("paws", -161)));
        Assert.False(Change("ftue", ("paws", 5000)));
        // The source limits what a change may bring: 20 paws buy 10 kibbles in the shop, but not
        // 500.
        Assert.False(Change("kibble_shop", ("paws", -20), ("kibbles", 500)));
        Assert.True(Change("kibble_shop", ("paws", -20), ("kibbles", 10)));
    }

    /// <summary>Before it, everybody sees it and nobody can have it.</summary>
    [Fact]
    public void SomeDecorationsComeOnADay()
    {
        (string, JsonNode?)[] firecracker = [("habitatId", "panda"), ("slotId", "slot6"), ("decoId", "firecracker")];
        Give("quest", ("paws", 300));
        Give("purchase_deco_by_paws", ("paws", -260));
        // The payment of 260 has already been accepted, and the same call succeeds two years
        // later, so it is the date that refuses it here.
        Assert.False(Try("purchase-deco", firecracker));
        clock.Now = clock.Now.AddYears(2);
        Assert.True(Try("purchase-deco", firecracker));
    }

    /// <summary>Only a purchase that the store has reported ends a search, and only one.</summary>
    [Fact]
    public void AWaitIsSkippedForMoney()
    {
        Give("quest", ("crates", 20));
        for (var rescue = 0; rescue < 2; rescue++)
        {
            Assert.True(Try("start-rescue-mission"));
            var animal = Sanctuary()["rescueMission"]!["animal"]!["id"];
            // The first rescue goes through without paying. The second is refused until Buy has
            // reported the purchase, and then the very same call succeeds.
            if (rescue > 0)
            {
                Assert.False(Try("purchase-animal", ("animalId", animal)));
                Buy("animal_rescue_skip");
            }
            Assert.True(Try("purchase-animal", ("animalId", animal)));
            Assert.True(Try("collect-animal"));
        }
        Assert.False(Try("start-rescue-mission"));
    }

    [Fact]
    public void AnAnimalThatAteInTheFutureIsHungryToday()
    {
        var today = clock.Now;
        Give("ftue", ("crates", 1), ("kibbles", 1), ("paws", 50));
        Assert.True(Try("start-rescue-mission"));
        var found = Sanctuary()["rescueMission"]!["animal"]!;
        Assert.True(Try("purchase-animal", ("animalId", found["id"])));
        Assert.True(Try("collect-animal"));
        Give("quest", ("kibbles", 10));
        // The meal is dated 400 days ahead. Back at today's time a feeding is refused, but twelve
        // hours later it is accepted; counting from the future date would starve the animal for
        // more than a year.
        clock.Now = today.AddDays(400);
        Assert.True(Feed());
        clock.Now = today;
        Assert.False(Feed());
        clock.Now = today.AddHours(12);
        Assert.True(Feed());

        bool Feed() => Try("feed", ("feed", new JsonArray(new JsonObject { ["animalId"] = (string)found["id"]!, ["foodType"] = "kibbles", ["amount"] = 1 })));
    }

    /// <summary>The game sends what was earned at every visit until it is taken.</summary>
    [Fact]
    public void WhatWasEarnedIsSettledAndWhatIsBoughtMayBeRefused()
    {
        Give("quest", ("unicorns", 3), ("paws", 2));
        Assert.Equal(2, (int)Sanctuary()["inventory"]!["items"]!["paws"]!);
        // Answered with success although nothing was paid, unlike the teahouse in
        // PawsBuyADecorationOnce.
        Assert.True(Try("purchase-deco", ("habitatId", "panda"), ("slotId", "slot3"), ("decoId", "unicorn")));
        // The item that "quest" could carry makes a shop change fail, though the two paws it costs
        // are there.
        Assert.False(Change("kibble_shop", ("unicorns", 3), ("paws", -2)));
        // Two paws are held, so spending three is refused.
        Assert.False(Change("spent", ("paws", -3)));
    }

    /// <summary>
    /// Builds the typed form that synced values have: the type name in "_t_" and the value in "_v_"
    /// under "data".
    /// </summary>
    private static JsonObject Wrap(string type, JsonNode? data) => new() { ["_t_"] = type, ["_v_"] = new JsonObject { ["data"] = data } };

    /// <summary>
    /// Reports a store purchase as a synced transaction that is ready to award. The payment id and
    /// version are fixed, so a second call in one test would repeat the same payment instead of
    /// adding one.
    /// </summary>
    private void Buy(string product) => game.Post("syncdatastore", new JsonObject
    {
        ["LorvaneIAPSyncNamespace"] = new JsonObject
        {
            ["uuid"] = owner, ["versionKey"] = "a", ["versionValue"] = 1,
            ["jsonData"] = new JsonObject
            {
                ["transactions2"] = new JsonObject
                {
                    ["payment-1"] = Wrap("IAPPendingTransactionSyncData", new JsonObject { ["productId"] = product, ["statusString"] = "ReadyToAward" }),
                },
            },
        },
    });

    private JsonNode Sanctuary() => game.Get($"animal-sanctuary?userId={owner}")["sanctuary"]!;

    /// <summary>
    /// Needs exactly one animal in the panda habitat; Assert.Single fails before the first is
    /// collected and after it is released.
    /// </summary>
    private JsonNode Panda() => Assert.Single(Sanctuary()["habitats"]!["panda"]!["animals"]!.AsObject()).Value!;

    /// <summary>
    /// For setting up: a refused change fails the test here, whereas Change hands the refusal back.
    /// </summary>
    private void Give(string source, params (string Item, int Amount)[] items) => Assert.True(Change(source, items));

    private bool Change(string source, params (string Item, int Amount)[] items) => Try("inventory", ("sourceId", source),
        ("deltas", new JsonObject(items.Select(static item => KeyValuePair.Create(item.Item, (JsonNode?)item.Amount)))));

    /// <summary>
    /// Every call gets a fresh request id, so a repeat counts as a new request unless the values
    /// bring their own "requestId", which replaces it. Values are cloned because a JsonNode can
    /// have one parent only, and the tests pass the same node or array to several calls.
    /// </summary>
    private bool Try(string action, params (string Name, JsonNode? Value)[] values)
    {
        var body = new JsonObject { ["userId"] = owner, ["requestId"] = Guid.NewGuid().ToString() };
        foreach (var (name, value) in values) body[name] = value?.DeepClone();
        return (bool)game.Post($"animal-sanctuary/{action}", body)["success"]!;
    }

    private long Coins() => (long)game.Get($"player/v2?deviceId={device}")[0]!["tokenBalance"]!;
}
