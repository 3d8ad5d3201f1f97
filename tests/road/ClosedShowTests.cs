using System.Globalization;
using System.Text.RegularExpressions;
using Tests.Data;

namespace Tests.Road;

/// <summary>
/// Whoever loses the program between the last card and the results has what the game has brought, and once. Another world, in which he saw the
/// results, tells what that is.
/// </summary>
public sealed partial class ClosedShowTests : IDisposable
{
    private const int Next = 115;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-show").FullName;
    private string? left;

    private static Server.Backend Backend => ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend;

    public void Dispose()
    {
        TestFolder.Remove(folder);
        if (left != null)
            TestFolder.Remove(left);
    }

    /// <param name="evening">On which there is such a game.</param>
    /// <param name="way">From the map.</param>
    [Theory]
    [InlineData("2026-12-25", "balloon button/panel/button", "side/play")]
    [InlineData("2026-12-28", "boss track button/panel/button", "/Level(Clone)")]
    [InlineData("2027-01-05", "season button/panel/button", "buttons/play")]
    [InlineData("2026-12-31", "bar button/panel/button", "Bar Main/panel/play")]
    [InlineData("2027-01-08", "streak mania button/panel/button", "Streak Mania/panel/play")]
    [InlineData("2027-01-20", "dig button/panel/button", "bottom/play")]
    [InlineData("2027-01-04", "club button/panel/button", "gold-rush/way", "panel/window/play")]
    [InlineData("2027-01-07", "club button/panel/button", "race/panel/button", "Race Lobby(Clone)/come")]
    public void A_game_beside_the_road_counts_before_its_show(string evening, params string[] way)
    {
        var day = DateTime.Parse(evening, CultureInfo.InvariantCulture);
        var clock = new Watch(day.Year, day.Month, day.Day);
        RoadPlayer.Reach(Next, folder, 3, clock: clock);
        using (var player = Start(folder, clock))
        {
            ClubMember.Join(player);
            player.ComeHome();
            SideTripTests.Play(player, way, player => SeeResults(player, SideTripTests.Win));
        }
        AssertSame(clock);
    }

    [Fact]
    public void So_does_a_turn_of_a_relay()
    {
        var clock = new Watch(2026, 12, 28);
        RoadPlayer.Reach(Next, folder, 3, clock: clock);
        using (var player = Start(folder, clock))
        {
            player.Click(Runner.Door);
            Runner.MakeFriends(player);
            Runner.BeginRelay(player);
        }
        clock.Ahead += TimeSpan.FromMinutes(2);
        using (var player = Start(folder, clock))
        {
            player.Click(Runner.Door);
            player.Click("relay/sign");
            player.Click(Runner.ComeToTurn(player, () => clock.Pass(TimeSpan.FromMinutes(30))));
            SideTripTests.Play(player, [], player => SeeResults(player, SideTripTests.Win));
        }
        AssertSame(clock);
    }

    [Fact]
    public void The_dogs_treasure_counts_for_its_portrait()
    {
        using var player = RoadPlayer.AtLevel(10, folder, 1);
        TreasureRoadTests.PlaceOnLevelTen(ZuvsTreasurePlayerData.Inst);
        player.Click(IslandController.CurrentController!.GetCurrentLevel()!);
        player.TurnTreasure();
        player.CloseWindow();
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        Assert.Equal(1, CollectionSyncNamespace.Inst.GetValidSyncDataByKey("journey_base_zuvsTreasure")?.Current);
    }

    private static RoadPlayer Start(string folder, Watch clock)
    {
        var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true, Frame = 1f / 20 };
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(200);
        return player;
    }

    private void SeeResults(RoadPlayer player, Action<RoadPlayer> play)
    {
        RoadPlayer.CopyAtLastCard(copy => left = copy);
        play(player);
        player.Step(400);
    }

    private void AssertSame(Watch clock)
    {
        var wanted = StartAndTell(folder);
        Assert.Equal(wanted, StartAndTell(left!));

        string StartAndTell(string folder)
        {
            using var player = Start(folder, clock);
            player.StepUntil("the backend has all", static () => SessionHost.IsSettled);
            player.Step(200);
            return string.Join('\n', Backend.Transact(Tell).Select(static value => Changing().Replace(value, "")).Order(StringComparer.Ordinal));
        }
    }

    /// <summary>
    /// All that the backend keeps of the player, but for what the game tells of its use. Each value stands for itself: their order depends on
    /// which posts happened to leave together.
    /// </summary>
    private static IEnumerable<string> Tell(Server.Store store) =>
    [
        .. store.All($"select coins || json_extract(record, '$.levelData') from player", static row => row.GetString(0)),
        .. store.All($"select points || ' and ' || tributes from club_member where id in (select uuid from player)", static row => row.GetString(0)),
        .. store.All($"select name || fullkey || ' ' || atom from document, json_tree(data) where atom is not null and name <> 'AnalyticsNamespace'",
            static row => row.GetString(0)),
        .. store.All($"select record from relay", Server.Relay.Read).SelectMany(static relay => relay.Current.Tasks.Where(task => task.Player == relay.Creator))
            .Select(static task => $"{task.Progress} of {task.Goal}, {task.Wins} wins"),
    ];

    /// <summary>Times, and the numbers of what is new.</summary>
    [GeneratedRegex(@"[0-9a-f]{8}-[0-9a-f-]{27}\w*|\d[\d/:. ]{8,}\d")]
    private static partial Regex Changing();
}
