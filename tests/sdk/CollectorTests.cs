/*
 * Sends analytics events through a whole SDK into a test backend and looks at the rows that
 * arrive. Each test steps its SDK host until a condition holds, while the folder plays the
 * device's storage and outlives a host, so that a second one finds what the first has left. Lost
 * answers, an unreachable server, damaged files and a full disk are brought in through the request
 * callback, the folder and a hook in SafeFile. The last test needs no backend and compares
 * serialized bytes.
 */
using System.Text.Json.Nodes;
using Brontal;
using Brontal.Analytics;
using Server;

namespace Tests.Sdk;

public sealed class CollectorTests : IDisposable
{
    private readonly BackendFixture backend = new();
    private readonly string folder;

    public CollectorTests() => folder = backend.NewFolder();

    public void Dispose()
    {
        // The hook is static and would go on breaking file writes in later tests.
        SafeFile.BeforeStep = null;
        backend.Dispose();
    }

    [Fact]
    public void An_event_arrives_once_though_its_answer_gets_lost()
    {
        var lost = 0;
        // The count rises only for requests to /event, as the path is compared first; the first
        // two of them lose their reply.
        using var sdk = new SdkHost(backend, folder, request => request.Path == "/event" && lost++ < 2 ? new Trouble { LosesReply = true } : null);
        sdk.Events.TrackCustomEvent("early", null);
        sdk.Enable();
        sdk.Events.TrackCustomEvent("told", new() { ["Level"] = 7, ["name"] = "Ann", ["none"] = null });
        sdk.StepUntil(static () => AnalyticsPackage.AnalyticsApi!.GetDeviceToken() != null);
        AnalyticsPackage.AnalyticsApi!.Flush();
        // More than two means that a third request was made whose answer was not held back; only
        // then may the stored batch go.
        sdk.StepUntil(() => lost > 2 && StoredBatches().Length == 0);

        Assert.Single(Rows("early"));
        // The key Level arrives in lower case, and a null value is kept rather than left out.
        Assert.Equal("""{"name":"Ann","none":null,"level":7}""", Assert.Single(Rows("told")).Parameters.ToJsonString());
        Assert.Single(Rows("sys.install"));
        Assert.Equal(["Attempting to track event early before Analytics are initialized. This may cause issues."],
            sdk.Complaints.Where(static line => line.Contains("track event")).Select(static line => line.Split("] ")[^1]));
    }

    [Fact]
    public void What_a_killed_program_has_stored_follows_at_the_next_start_and_a_damaged_file_blocks_nothing()
    {
        using (var sdk = new SdkHost(backend, folder, static _ => new Trouble { Unreachable = true }))
        {
            sdk.Enable();
            for (var i = 0; i < 70; i++)
                sdk.Events.TrackCustomEvent("kept", new() { ["number"] = i });
            // Waiting for a second file makes sure that the next start has several batches to pick
            // up.
            sdk.StepUntil(() => StoredBatches().Length > 1);
        }
        foreach (var damaged in new byte[][] { [1, 2, 3], [0xc6, 0xff, 0xff, 0xff, 0xff] })
            File.WriteAllBytes(Path.Combine(folder, $"{Guid.NewGuid():N}.batch"), damaged);
        // StoredBatches matches this ending too, so the next start must also clear away the
        // half-written file.
        File.WriteAllBytes(Path.Combine(folder, $"{Guid.NewGuid():N}.batchPartial"), []);
        using (var sdk = new SdkHost(backend, folder))
        {
            sdk.Enable();
            sdk.StepUntil(() => StoredBatches().Length == 0 && Rows("kept").Count == 70);
            // The numbers are sorted first, since batches may arrive in any order; a lost or
            // doubled event would still show.
            Assert.Equal(Enumerable.Range(0, 70), Rows("kept").Select(static row => (int)row.Parameters["number"]!).Order());
        }
    }

    [Fact]
    public void A_full_disk_keeps_nothing_from_arriving_and_another_player_gets_no_foreign_events()
    {
        using var sdk = new SdkHost(backend, folder);
        sdk.Enable();
        sdk.StepUntil(static () => AnalyticsPackage.AnalyticsApi!.GetDeviceToken() != null);
        // From here on nothing can be stored, so both events must be sent from memory.
        SafeFile.BeforeStep = static _ => throw new IOException("No space left");
        foreach (var player in new[] { "one", "two" })
        {
            CorePackage.CoreApi!.SetProfileUserId(player);
            sdk.Events.TrackCustomEvent("of", new() { ["player"] = player });
        }
        AnalyticsPackage.AnalyticsApi!.Flush();
        sdk.StepUntil(() => Rows("of").Count == 2);
        // Each event must keep the player of the moment it was tracked, though both are sent after
        // the second change.
        Assert.All(Rows("of"), static row => Assert.Equal(row.Tenant, (string?)row.Parameters["player"]));
    }

    [Fact]
    public void Batches_are_small_and_repetitions_short()
    {
        Event[] events = [Of("a", ("x", 1), ("y", 2.5)), Of("a", ("x", 1), ("y", null)), Of("a", ("y", 2.5), ("x", 1))];
        var batch = new EventBatch(null, "s", 5, Brontal.BuildType.Production, events, "player", "install").Serialize();
        byte[] start = [0x97, 0xc0, 0xa1, (byte)'s', 5, 1, 0x93, 0x96, 0xcf, 0, 0, 1, 0x8b, 0xcf, 0xe5, 0x68, 0, 0, 0, 0xa1, (byte)'a', 0, 0x82];
        Assert.Equal(start, batch[..start.Length]);
        // The second event differs from the first only in y, so this short form must occur exactly
        // once. The third has the first one's values in another order and must not be written as a
        // change.
        Assert.Equal(1, batch.AsSpan().Count((ReadOnlySpan<byte>)[0xc0, 0, 0x81, 0xa1, (byte)'y', 0xc0]));

        // The fixed time keeps the compared bytes independent of the clock.
        static Event Of(string name, params (string Key, object? Value)[] parameters) =>
            new(EventType.Game, name, EventPriority.Low, parameters.ToDictionary(static one => one.Key, static one => one.Value)) { Time = 1_700_000_000_000 };
    }

    private string[] StoredBatches() => Directory.GetFiles(folder, "*.batch*");

    private List<(string Name, JsonObject Parameters, string Tenant)> Rows(string name) => backend.Backend.Transact(store => Collector.Find(store, name));
}
