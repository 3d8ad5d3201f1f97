/*
 * Posts 6,000 events in six batches and searches them in the store, to see that old ones are
 * dropped and that the filters narrow the result.
 */
using System.Text.Json.Nodes;
using Server;

namespace Tests;

public sealed class AnalyticEventTests
{
    [Fact]
    public void TheLastEventsAreKeptAndCanBeSearched()
    {
        using var fixture = new BackendFixture();
        for (var batch = 0; batch < 6; batch++)
            fixture.Backend.Answer(fixture.Request("POST", "analytic/events", new JsonObject
            {
                ["data"] = new JsonArray([.. Enumerable.Range(batch * 1000, 1000).Select(static number =>
                    new JsonObject { ["event_name"] = "level_event", ["action"] = number % 2 == 0 ? "won" : "lost", ["value_int"] = number })]),
            }));
        var won = fixture.Backend.Transact(static store => AnalyticEvents.Find(store, "level_event", "won"));
        // Numbers 1000 to 5999 are left, the last 5,000. The even ones are won, which makes 2,500,
        // from 1000 to 5998.
        Assert.Equal((2500, 1000, 5998), (won.Count, (int)won[0]!["value_int"]!, (int)won[^1]!["value_int"]!));
        Assert.Empty(fixture.Backend.Transact(static store => AnalyticEvents.Find(store, levelSessionId: "none")));
    }
}
