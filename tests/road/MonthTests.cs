using System.Globalization;

namespace Tests.Road;

/// <summary>
/// Somebody who comes every day for four weeks, looks into all that runs, wins levels, buys with play money and closes the window at any moment:
/// <c>./test month</c> leaves the diary in <c>artifacts/month.txt</c>. MONTH names the level of the first day, DAYS how many there are.
/// </summary>
public sealed class MonthTests : IDisposable
{
    private const int Levels = 10;

    /// <summary>Where one goes from the map, without ending the game.</summary>
    private static readonly string[] Doors = ["button/panel/button", "panel/button", "Suitcase/case"];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-month").FullName;
    private readonly SetClock clock = new(new DateTimeOffset(2027, 1, 25, 17, 0, 0, TimeSpan.Zero));
    private readonly SortedDictionary<string, int> seen = new(StringComparer.Ordinal);
    private readonly List<string> faults = [];
    private readonly StreamWriter diary = new("artifacts/month.txt") { AutoFlush = true };
    private readonly Random random = new(7);
    private int told;

    public void Dispose()
    {
        diary.Dispose();
        TestFolder.Remove(folder);
    }

    [WhenAskedFact]
    public void FourWeeksLeaveNothingLostAndNothingStuck()
    {
        RoadPlayer.Reach(Number("MONTH", 150), folder, 3, clock: clock);
        var days = Number("DAYS", 28);
        for (var day = 0; day < days; day++, clock.Now = clock.Now.Date.AddDays(1).AddHours(random.Next(7, 22)))
            Live(day);
        diary.WriteLine(string.Join('\n', seen.Select(static one => $"{one.Value,5} x {one.Key}")));
        Assert.True(faults.Count == 0, string.Join("\n\n", faults.Distinct().Take(40)));
    }

    private void Live(int day)
    {
        var owned = "";
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = new RoadPlayer(folder, day, clock: clock) { TakesOffers = true, Complaints = faults, Frame = 1f / 20 };
            try
            {
                player.StepUntil("the game stands", static () => RoadPlayer.CanPlay || RoadPlayer.IsOnMap, 120);
                if (visit > 0 && owned != "" && Owned() != owned)
                    faults.Add($"Day {day}: {owned} became {Owned()} while the game was closed");
                player.ComeHome();
                for (var level = 0; level < Levels / 2; level++)
                {
                    Look(player);
                    Win(player);
                }
                player.ComeHome();
                player.Step(100);
                owned = Owned();
                diary.WriteLine($"{clock.Now:ddd yyyy-MM-dd} level {Lorvane.Inst!.GetUnlockedLevel(0)}, {owned}");
                if (random.Next(2) == 0)
                {
                    // In the middle of something: what was in hand then counts, and can't be told from here.
                    owned = "";
                    Wander(player, random.Next(1, 12));
                }
            }
            catch (Exception stuck) when (stuck is not OutOfMemoryException)
            {
                faults.Add($"Day {day}, {clock.Now:ddd}: {stuck}");
            }
            foreach (var fault in faults.Skip(told))
                diary.WriteLine(fault);
            told = faults.Count;
        }
    }

    /// <summary>Opens something from the map and tries what is there.</summary>
    private void Look(RoadPlayer player)
    {
        var doors = player.Buttons().Where(static button => Doors.Any(RoadPlayer.NameOf(button).EndsWith)).ToArray();
        if (doors.Length == 0)
            return;
        var door = doors[random.Next(doors.Length)];
        Count(RoadPlayer.NameOf(door));
        player.Click(door);
        player.Step(40);
        Wander(player, random.Next(2, 14));
        player.ComeHome();
    }

    private void Wander(RoadPlayer player, int steps)
    {
        for (; steps > 0; steps--)
        {
            var buttons = player.Buttons().ToArray();
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if (RoadPlayer.CanPlay)
                player.WinLevel();
            else if (buttons.Length > 0)
            {
                var button = buttons[random.Next(buttons.Length)];
                Count(RoadPlayer.NameOf(button));
                player.Click(button, random.Next(5) == 0 ? 2 : 1);
            }
            player.Step(random.Next(5, 70));
        }
    }

    private void Win(RoadPlayer player)
    {
        if (RoadPlayer.Coins < 10_000)
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(50_000, true, false, false);
        var next = Lorvane.Inst!.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID);
        // The map may show another island.
        if (IslandController.CurrentController?.GetCurrentLevel()?.LevelNum == next)
            player.ChooseLevel();
        else
            Lorvane.Inst.SetLevelToBeLoaded(PlayfieldDataDB.MAIN_TRACK_ID, next, true, false, -1, false, "");
        player.HearGuideOut();
        player.BeginLevel();
        player.WinLevel();
        player.ComeHome();
    }

    private static string Owned()
    {
        var goods = StoreInventory.Inst;
        return string.Create(CultureInfo.InvariantCulture, $"""
            {RoadPlayer.Coins} coins, {goods.wildCount.Data} wilds, {goods.volcanoCount.Data} volcanoes, {goods.undoItemCount.Data} undos, {goods.moreCardsCount.Data} more cards, {goods.entryTicketCount.Data} tickets
            """);
    }

    private void Count(string way) => seen[way] = seen.GetValueOrDefault(way) + 1;

    private static int Number(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out var number) ? number : otherwise;

    private sealed class WhenAskedFactAttribute : FactAttribute
    {
        public WhenAskedFactAttribute() => Skip = Environment.GetEnvironmentVariable("MONTH") == null ? "only for ./test month" : null;
    }
}
