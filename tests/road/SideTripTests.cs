using System.Globalization;

namespace Tests.Road;

/// <summary>A game beside the road leaves that as it was, however it ends.</summary>
public sealed class SideTripTests : IDisposable
{
    private const int Next = 115, Island = 3;

    /// <summary>What is explained, told or won on the way.</summary>
    private static readonly string[] News =
    [
        "Introduction/panel/window/content/ok", "Introduction/panel/window/close", "Story Stage/go on", "story/go on", "Letter/panel/shade", "panel/collect/button",
        "reward/panel/exit", "chest/panel/exit", "content/buttons/ok", "buttons/collect",
    ];

    private static readonly Action<RoadPlayer>[] Ends = [GiveUp, Lose, Close, Win];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-trips").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    /// <param name="evening">On which there is such a game.</param>
    /// <param name="games">So many can be begun then.</param>
    /// <param name="way">From the map.</param>
    [Theory]
    [InlineData("2027-01-07", 4, "Suitcase/case", "node-1/button")]
    [InlineData("2027-01-07", 4, "things/zuv's boat", "node-1/button")]
    [InlineData("2026-12-25", 4, "balloon button/panel/button", "side/play")]
    [InlineData("2026-12-28", 4, "boss track button/panel/button", "/Level(Clone)")]
    [InlineData("2027-01-05", 4, "season button/panel/button", "buttons/play")]
    [InlineData("2026-12-31", 2, "bar button/panel/button", "Bar Main/panel/play")]
    [InlineData("2027-01-08", 1, "streak mania button/panel/button", "Streak Mania/panel/play")]
    [InlineData("2027-01-20", 4, "dig button/panel/button", "bottom/play")]
    [InlineData("2027-01-04", 2, "club button/panel/button", "gold-rush/way", "panel/window/play")]
    [InlineData("2027-01-07", 2, "club button/panel/button", "race/panel/button", "Race Lobby(Clone)/come")]
    public void A_side_trip_leads_back_to_the_same_road(string evening, int games, params string[] way)
    {
        using var player = Come(Next, evening);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        ClubMember.Join(player);
        player.ComeHome();
        // He stands on an island that he has long left behind.
        player.OpenChart();
        IslandSelectorController.Inst!.GetIslandSelectorItemByIslandInfo(IslandManager.Inst!.GetIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID, Island)!)!.OnClick();
        player.StepUntil("the island comes", static () => RoadPlayer.IsOnMap && IslandController.CurrentController!.islandID == Island);
        Travel(player, games, way);
    }

    [Theory]
    [InlineData("2026-12-25", 4, "balloon button/panel/button", "side/play")]
    [InlineData("2026-12-28", 4, "boss track button/panel/button", "/Level(Clone)")]
    [InlineData("2026-12-31", 2, "bar button/panel/button", "Bar Main/panel/play")]
    public void So_it_does_behind_the_last_island(string evening, int games, params string[] way)
    {
        using var player = Come(Server.Islands.LevelBehindAll, evening);
        player.ComeHome();
        Assert.False(IslandController.CurrentController.Exists());
        Travel(player, games, way);
    }

    /// <summary>On the endless way, on the first level above the clouds, and on a boss's map.</summary>
    [Theory]
    [InlineData(Server.Islands.LevelBehindAll, false)]
    [InlineData(241, false)]
    [InlineData(Next, true)]
    public void Whoever_owns_a_volcano_card_can_play_it(int next, bool isOnBossTrack)
    {
        using var player = Come(next, "2026-12-28");
        player.ComeHome();
        StoreInventory.Inst.ApplyVolcanoDelta(1, "test", true);
        if (!isOnBossTrack)
            player.ChooseLevel();
        else
            foreach (var door in new[] { "boss track button/panel/button", "/Level(Clone)" })
                GoOn(player, () => player.Find(door) != null, () => player.Click(door));
        GoOn(player, () => player.Find("play/button") != null, () => Begin(player));
        player.Click("volcano/panel/button");
        player.StepUntil("it is played", static () => StoreInventory.Inst.volcanoCount.Data == 0);
        player.AssertContent();
    }

    private RoadPlayer Come(int next, string evening)
    {
        var day = DateTime.Parse(evening, CultureInfo.InvariantCulture);
        var clock = new Watch(day.Year, day.Month, day.Day);
        RoadPlayer.Reach(next, folder, 3, clock: clock);
        return new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true, Frame = 1f / 20 };
    }

    private static void Travel(RoadPlayer player, int games, string[] way)
    {
        // A map that has just come up has chosen no level yet.
        Look(player);
        var road = Look(player);
        foreach (var end in Ends.TakeLast(games))
        {
            Play(player, way, end);
            Assert.Equal(road, Look(player));
        }
        player.AssertContent();
    }

    internal static void Play(RoadPlayer player, string[] way, Action<RoadPlayer> end)
    {
        foreach (var door in way)
            GoOn(player, () => player.Find(door) != null, () => player.Click(door));
        GoOn(player, () => RoadPlayer.CanPlay || player.Find("play/button") != null, () => end(player));
    }

    private static void Close(RoadPlayer player)
    {
        if (RoadPlayer.IsBeforeLevel)
            player.Click("panel/window/close");
    }

    internal static void Win(RoadPlayer player)
    {
        Begin(player);
        player.WinLevel();
    }

    private static void Lose(RoadPlayer player)
    {
        Begin(player);
        player.WasteStock();
        player.PlayLevel();
    }

    private static void GiveUp(RoadPlayer player)
    {
        Begin(player);
        player.PressBack();
        player.Click("panel/window/content/cancel");
    }

    private static void Begin(RoadPlayer player)
    {
        if (RoadPlayer.IsBeforeLevel)
            player.BeginLevel();
        player.WaitForTable();
    }

    /// <summary>Hears what there is to hear until it is there to stay.</summary>
    private static void GoOn(RoadPlayer player, Func<bool> isThere, Action go)
    {
        var quiet = 0;
        player.StepUntil("the way goes on", () =>
        {
            quiet = isThere() && !RoadPlayer.IsGuideSpeaking ? quiet + 1 : 0;
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if (quiet == 0 && News.Select(player.Find).FirstOrDefault(static one => one != null) is { } news)
                player.Click(news);
            return quiet > 30;
        });
        go();
    }

    /// <summary>Where he is at home, and which level waits for him there.</summary>
    private static string Look(RoadPlayer player)
    {
        player.ComeHome();
        // Behind the last island the level comes with its place on the map.
        var place = IslandController.CurrentController.OrNull() is { } island
            ? $"island {island.islandID}, {Lorvane.Inst!.GetCurrentTrackAndLevel()}"
            : $"place {Services.Of<IPlayerMarkerController>().CurrentLevelNode!.LevelNum}";
        var map = $"{place}, {Jukebox.InstNoCreate!.LastPlayedMusic}, {Services.Of<IGameStateMachine>().GetState()}, {RoadPlayer.BackButtonPauses}";
        player.ChooseLevel();
        player.HearGuideOut();
        var level = string.Join(", ", new[] { "ribbon/title", "plate/price" }.Select(static name => SceneManager.FindComponents<Label>().First(label =>
            RoadPlayer.NameOf(label) is var path && path.StartsWith("Before Level", StringComparison.Ordinal) && path.EndsWith(name, StringComparison.Ordinal)).Text));
        var scenery = Services.Of<IPreGameBackgroundController>().GetBackgroundIdentifierToApply();
        player.Click("panel/window/close");
        player.ComeHome();
        return $"{map}: {level}, {scenery}";
    }
}
