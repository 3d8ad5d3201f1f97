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

    /// <summary>Nobody can say which club he is in, so it is the one in which he was.</summary>
    [Fact]
    public void WhatAMemberDoesOnAnEveningWithoutALineCountsLater()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            ClubMember.Join(player);
            player.StepUntil("the club's quest is known", static () => CQV2Manager.Inst.HasClubQuest());
        }
        using (var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true })
        {
            RoadPlayer.OnTheWay = static _ => Trouble.NoConnection;
            player.StepUntil("the map comes", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
            var (quest, before) = (CQV2Manager.Inst.GetClubQuestGoalId()!, CQV2Manager.Inst.GetPlayerContribution());
            for (var game = 0; game < 3; game++)
            {
                CQV2Manager.Inst.AddClubQuestProgress(quest, 1, false);
                player.Step(60);
            }
            ClubBulletinUIController.LoadAndCall(static notes => notes!.Show(), false, true);
            player.StepUntil("the notes show", static () => ClubBulletinUIController.Inst is { IsShowing: true });
            Assert.False(ClubBulletinUIController.Inst!.addBulletinButtonGO!.ActiveInHierarchy);
            RoadPlayer.OnTheWay = null;
            player.StepUntil("the backend is found again", static () => Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus == NetworkStatus.Online);
            ClubsOperationManager.Inst.GetClubByUserId(PlayerData.GetPlayerData().userId!, null, true);
            player.StepUntil("the club has heard of it", static () => !CQV2Manager.Inst.HasOfflineProgress());
            Assert.Equal(before + 3, CQV2Manager.Inst.GetPlayerContribution());
        }
    }

    /// <summary>He leaves the board in vain. The next look at it brings what the backend has paid.</summary>
    [Fact]
    public void ThePrizeOfAClubsQuestComesThoughItsAnswerWasLost()
    {
        RoadPlayer.Reach(60, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        ClubMember.Join(player);
        player.StepUntil("the club's quest is known", static () => CQV2Manager.Inst.HasClubQuest());
        var quest = $$"""{"questInstanceId":"done","goalId":"{{CQV2Manager.Inst.GetClubQuestGoalId()}}","currentProgress":9,"targetProgress":9,"playerContribution":3,"playerMax":3,"rewardId":"rw_coins_300"}""";
        ((BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend.Transact(store =>
            store.Run($"insert into club_quest_prize values ({PlayerData.GetPlayerData().userId!}, 'done', 'rw_coins_300', {quest})"));
        CQV2Manager.Inst.SyncClubQuest(null);
        player.StepUntil("it is done", static () => CQV2Manager.Inst.GetClubQuestGuid() == "done");
        var coins = RoadPlayer.Coins;
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("/resolve", StringComparison.Ordinal) ? Trouble.LostReply : null;
        var isOver = false;
        CQV2Manager.Inst.ResolveQuest(Services.Of<IQuestDisplaySnapshotManager>().GetSnapshot(GoalSlotKeys.CLUBS, false), (_, _) => isOver = true);
        player.StepUntil("he has waited in vain", () => isOver);
        RoadPlayer.OnTheWay = null;
        Assert.Equal(coins, RoadPlayer.Coins);
        CQV2Manager.Inst.SyncClubQuest(null);
        player.ExpectCoins(coins + 300);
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
