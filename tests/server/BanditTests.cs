/*
 * Plays eleven rounds of one offer family on a clock set by hand, reporting an impression each
 * round and a purchase only for arm 2. The arms shown must then lean towards the one that sells.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

/// <summary>Of the offers of a family, the backend finds out which one players like.</summary>
public sealed class BanditTests : IDisposable
{
    private static readonly Occasion First = EventCalendar.Find("double260124")!;

    private readonly SetClock clock = new(First.Start);
    private readonly BackendFixture game;

    public BanditTests()
    {
        game = new BackendFixture(null, null, clock);
        game.SignUp();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void EachHasItsTurnsAndThenMostlyTheOneThatSells()
    {
        var shown = new List<int>();
        for (var turn = 0; turn < 11; turn++)
        {
            clock.Now = First.Start.AddDays(28 * turn);
            var family = Ask();
            shown.Add((int)family["currentArmForTrial"]!);
            game.Post("multi_arm_bandit/offer_impression", family.DeepClone());
            if (shown[^1] == 2)
                game.Post("multi_arm_bandit/offer_accepted", family.DeepClone());
            // What was bought in between changes nothing before the next time.
            Assert.Equal(shown[^1], (int)Ask()["currentArmForTrial"]!);
        }
        // The first six rounds alternate, three for each arm. Arm 2 has sold each time and arm 1
        // never, so four more rounds go to arm 2 before arm 1 gets another try.
        Assert.Equal([1, 2, 1, 2, 1, 2, 2, 2, 2, 2, 1], shown);
    }

    private JsonNode Ask() => game.Get("multi_arm_bandit").AsArray().Single(static family => (string?)family!["guid"] == "double")!;
}
