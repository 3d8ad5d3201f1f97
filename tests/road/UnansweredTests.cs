using System.Text;
using System.Text.Json.Nodes;
using Server;

namespace Tests.Road;

/// <summary>What the backend doesn't answer is unknown, not gone: nothing that the game keeps may change by it.</summary>
public sealed class UnansweredTests : IDisposable
{
    /// <summary>Counters, and what is told once the line is there.</summary>
    private static readonly string[] Moving = ["Analytic", "Cosmetics", "FlagInventory", "LorvanePlayerData"];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-silence").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2026, 12, 28, 18, 0, 0, TimeSpan.Zero));

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingGoesWhileTheBackendIsSilent(bool isReached)
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            player.Step(600);
        }
        var before = Kept();
        using (var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true })
        {
            RoadPlayer.OnTheWay = _ => isReached ? new() { Instead = Reply.Refusal("server busy", "", 500) } : Trouble.NoConnection;
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            player.Step(600);
            CQV2Manager.Inst.SyncClubQuest(null);
            GoalSyncNamespace.Inst.GoalChecks();
            player.Step(600);
        }
        var after = Kept();
        Assert.Empty(before.Where(one => after.GetValueOrDefault(one.Key) != one.Value).Select(static one => one.Key));
    }

    /// <summary>All values of all records, by their paths.</summary>
    private Dictionary<string, string> Kept()
    {
        var (all, key) = (new Dictionary<string, string>(), StorageSettings.Inst.recordScramble);
        // The newer of a record's two files counts.
        foreach (var file in Directory.GetFiles(folder, "Lorvane_enc*.bin").Where(static file => !file.EndsWith("_backup.bin") && !Moving.Any(file.Contains))
            .Where(static file => file.EndsWith("_new.bin") || !File.Exists(file.Replace(".bin", "_new.bin"))))
        {
            var bytes = File.ReadAllBytes(file).Select((one, place) => (byte)(one ^ key[place % key.Length])).ToArray();
            Collect(Path.GetFileName(file)[11..].Replace("_new", "").Replace(".bin", ""), JsonNode.Parse(Encoding.UTF8.GetString(bytes)));
        }
        return all;

        void Collect(string path, JsonNode? node)
        {
            if (node is JsonObject record)
                foreach (var (name, value) in record) Collect($"{path}/{name}", value);
            else if (!path.Contains("ersion") && !path.Contains("ime") && !path.Contains("confirmed") && !path.Contains("isDirty")) all[path] = node?.ToJsonString() ?? "";
        }
    }
}
