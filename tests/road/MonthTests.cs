using System.Globalization;
using Tests.Looking;

namespace Tests.Road;

/// <summary>
/// Somebody who comes every day, joins all that runs, wins levels, lives among others, buys with play money and closes the window at any moment:
/// <c>./test month</c> leaves the diary in <c>artifacts/month.txt</c>, with all that he is told. MONTH names the level of the first day: 1 begins a life
/// with the very first card, which leads past all islands in 36 DAYS, and "end" is for who has won them and sees none any more. WEEK is the calendar's
/// week (A to D) in which it lies, DAYS how many there are, SEED another chance, LINE=bad has the connection come and go, and PLAYERS=2 has two members
/// of one club take turns at the computer.
/// </summary>
public sealed class MonthTests : IDisposable
{
    private const int Levels = 10;
    private const int MostSteps = 12;
    private const int Gift = 50_000;

    /// <summary>What the cards of a table pay before it is cleared.</summary>
    private const int MostOfTable = 2000;

    /// <summary>One game of so many is played without luck, and may be lost.</summary>
    private const int LucklessGame = 8;

    /// <summary>While the line is bad the game rightly logs what fails; only faults of its own count then.</summary>
    private static readonly string[] Logged = [": HOKULogException:", ": RequestErrorException:", ": FirebaseCloudMessagingService:", "[BRONTAL-SDK]"];

    /// <summary>After so many days the program stays open for a night.</summary>
    private const int NightsApart = 3;

    /// <summary>So long nothing opens by itself over what he looks at, in frames.</summary>
    private const int Gaze = 200;

    private static readonly int Days = Number("DAYS", 28);

    private static readonly int Level = Number("MONTH", 150);

    private static readonly bool IsBehindIslands = Level >= Server.Islands.LevelBehindAll;

    /// <summary>Nobody needs a name who is alone.</summary>
    private static readonly string[] Names = Number("PLAYERS", 1) == 1 ? [""] : ["Marlu", "Runa"];

    /// <summary>On this day he leaves his club and founds one. Two stay together.</summary>
    private static readonly int LastDayInClub = Names.Length == 1 ? Days * 2 / 3 : Days;

    private static readonly DateTimeOffset FirstDay = new(2027, 1, 25, 17, 0, 0, TimeSpan.Zero);

    /// <summary>What the boats in the harbour offer: to take part, to take a prize, to let it go.</summary>
    private static readonly string[] Offers = ["buttons/collect", "panel/buttons/one", "buttons/dismiss"];

    private static readonly int Seed = Number("SEED", 7);
    private static readonly bool IsLineBad = Environment.GetEnvironmentVariable("LINE") == "bad";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-month").FullName;
    private readonly SetClock clock = new(FirstDay.AddDays(7 * ((Environment.GetEnvironmentVariable("WEEK") ?? "A")[0] - 'A')));
    private readonly SortedDictionary<string, int> seen = new(StringComparer.Ordinal);
    private readonly List<string> faults = [];
    private readonly HashSet<Errand> done = [];
    private readonly StreamWriter diary = new("artifacts/month.txt") { AutoFlush = true };
    private readonly Random random = new(Seed);
    private readonly List<Resident> residents = [];
    private Resident who = null!;
    private string latest = "";
    private string? club;
    private int games;

    public void Dispose()
    {
        diary.Dispose();
        foreach (var one in residents)
            one.Ledger.Dispose();
        TestFolder.Remove(folder);
    }

    [WhenAskedFact]
    public void FourWeeksLeaveNothingLostAndNothingStuck()
    {
        foreach (var name in Names)
            MoveIn(name);
        // Events begin and end on the hour, and here the game's clock strays by seconds.
        for (var day = 0; day < Days; day++, clock.Now = clock.Now.Date.AddDays(1).AddHours(random.Next(7, 22) + 0.5))
        {
            Live(day);
            foreach (var one in residents)
            {
                var coins = Settle(one);
                if (coins != 0 && !(one.LeftTable && coins is > 0 and < MostOfTable))
                    Complain(day, $"{coins} coins came, and nobody knows from where, after {one.Ledger.Latest}\nwhile he did {latest}");
            }
        }
        if (residents.Count == 1)
            StayOpen();
        foreach (var fault in residents.SelectMany(static one => one.Ledger.Faults())
            .Concat(Days < 28 ? [] : Errand.Daily.Concat(Names.Length == 1 ? [Errand.Farewell] : []).Except(done).Select(static errand => $"There never was a way to {errand.Name}")))
            Complain(Days, fault);
        diary.WriteLine($"{games} games recounted");
        diary.WriteLine(string.Join('\n', seen.Select(static one => $"{one.Value,5} x {one.Key}")));
        Assert.True(faults.Count == 0, string.Join("\n\n", faults.Distinct().Take(40)));
    }

    /// <summary>Begins a game, beside those of whoever lives here already.</summary>
    private void MoveIn(string name)
    {
        if (name != "")
            club = Household.MoveIn(folder, clock, name, Level, club);
        else if (Level == 1)
            PlayFirstGame();
        else
            RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
        {
            residents.Add(new Resident(name, new Ledger(folder, PlayerData.GetPlayerData().userId!)));
            if (name != "")
                Keeper.GivePaws(player, 100 * residents.Count);
        }
        Settle(residents[^1]);
    }

    /// <summary>Who has never played before sees no map until it is won.</summary>
    private void PlayFirstGame()
    {
        using var player = IntroIslandTests.ComeToBeach(folder, clock: clock);
        IntroIslandTests.WinLevel(player);
        player.ReturnToMap();
        player.AssertContent();
    }

    private void Live(int day)
    {
        foreach (var one in residents)
            (one.LeftTable, one.Owned) = (false, "");
        for (var visit = 0; visit < 2; visit++)
        {
            List<string> complaints;
            using (var player = SitDown(Seed + day))
            {
                complaints = player.Complaints;
                foreach (var one in residents)
                    try
                    {
                        TakeTurn(player, one);
                        if (IsLineBad)
                            SpoilLine();
                        one.Owned = Visit(player, day, visit, one.Owned);
                        if (visit == 1 && residents.Count == 1 && day % NightsApart == 1)
                        {
                            clock.Pass(TimeSpan.FromHours(random.Next(9, 14)));
                            one.Owned = Visit(player, day, visit, "");
                        }
                    }
                    catch (Exception stuck) when (stuck is not OutOfMemoryException)
                    {
                        one.Owned = "";
                        Complain(day, $"{stuck}");
                    }
                    finally
                    {
                        one.LeftTable |= Lorvane.Inst.OrNull() is { isPlayingGame: true };
                    }
                latest = $"{player.Before}; {player.Doing}";
            }
            foreach (var one in residents)
                one.Ledger.Read();
            foreach (var complaint in complaints.Where(static one => !IsLineBad || !Array.Exists(Logged, one.Contains)))
                Complain(day, complaint);
        }
    }

    private RoadPlayer SitDown(int seed) => new(folder, seed, new Listener(Hear), clock) { TakesOffers = true, ReadsMessages = true, Frame = 1f / 20 };

    private void Hear(string words)
    {
        diary.WriteLine($"    \"{words}\"");
        Count(words);
    }

    /// <summary>Nobody closes the program for four weeks, and then he goes on.</summary>
    private void StayOpen()
    {
        using (var player = SitDown(Seed))
        {
            who = residents[0];
            Arrive(player);
            player.ComeHome();
            clock.Pass(TimeSpan.FromDays(28));
            try
            {
                Visit(player, Days, 0, "");
            }
            catch (Exception stuck) when (stuck is not OutOfMemoryException)
            {
                Complain(Days, $"{stuck}");
            }
            foreach (var complaint in player.Complaints)
                Complain(Days, complaint);
        }
        who.Ledger.Read();
    }

    /// <summary>Whoever sits at the computer makes room, and may sign out before.</summary>
    private void TakeTurn(RoadPlayer player, Resident next)
    {
        who = next;
        if (residents.Count == 1)
            return;
        Arrive(player);
        if (PlayerData.GetPlayerData().userId == next.Ledger.Player)
            return;
        RoadPlayer.OnTheWay = null;
        player.ComeHome();
        if (random.Next(2) == 0)
            Household.SignOut(player);
        Household.TakeTurn(player, next.Name, next.Ledger.Player);
    }

    private static void Arrive(RoadPlayer player) => player.StepUntil("the game stands", () => RoadPlayer.CanPlay || RoadPlayer.IsOnMap
        || RoadPlayer.IsDigging || RoadPlayer.IsGuideSpeaking || RoadPlayer.WaysOut.Any(way => player.Find(way) != null), 120);

    /// <summary>Good and bad spells of some requests each; in a bad one half of them fail, before the backend or behind it.</summary>
    private static void SpoilLine()
    {
        var (line, left, isBad) = (new Random(Seed), 0, true);
        RoadPlayer.OnTheWay = _ =>
        {
            if (left-- == 0)
                (left, isBad) = (line.Next(5, 40), !isBad);
            return !isBad ? null : line.Next(6) switch
            {
                0 or 1 => Server.Trouble.NoConnection,
                2 => Server.Trouble.LostReply,
                3 => new Server.Trouble { Delay = TimeSpan.FromSeconds(2) },
                _ => null,
            };
        };
    }

    /// <param name="before">What he owned when the last visit ended, if that can be told.</param>
    /// <returns>The same for this one.</returns>
    private string Visit(RoadPlayer player, int day, int visit, string before)
    {
        Arrive(player);
        // His animals come a little later.
        for (var patience = 600; patience > 0 && before != "" && Owned() != before; patience--)
            player.Step();
        if (before != "" && Owned() != before)
            Complain(day, $"{before} became {Owned()} while the game was closed");
        player.ComeHome();
        for (var level = 0; level < Levels / 2; level++)
        {
            TendBoats(player);
            Look(player, day);
            Win(player, day);
        }
        Meet(player, day, visit);
        player.ComeHome();
        player.Step(100);
        var owned = Owned();
        var levels = string.Join('/', Server.Islands.Worlds.Select(static world => Lorvane.Inst!.GetUnlockedLevel(world.Track)));
        diary.WriteLine($"{clock.Now:ddd yyyy-MM-dd} {who.Name} level {levels} + {EndOfWorldSyncNamespace.Inst.CurrentSeasonProgressingLevelIndex}, {owned}");
        if (IsBehindIslands && IslandController.CurrentController.Exists())
            Complain(day, $"An island came: {player.Describe()}");
        if (random.Next(2) == 0)
            return owned;
        // In the middle of something: what was in hand then counts, and can't be told from here.
        Wander(player, random.Next(1, MostSteps));
        return "";
    }

    /// <summary>A visit that lasts until everything is told. Answers with the coins that nobody told of since the last one.</summary>
    private long Settle(Resident one)
    {
        long coins;
        using (var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true })
        {
            TakeTurn(player, one);
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap, 120);
            Services.Of<ILorvaneOvmarkAnalyticsReporter>().ImmediatelySendPendingAnalyticEvents();
            for (var wait = 0; wait < 200; wait++, Thread.Sleep(20))
                player.Step();
            coins = RoadPlayer.Coins;
        }
        one.Ledger.Read();
        coins -= one.Ledger.Coins + one.Gifts;
        one.Gifts += coins;
        return coins;
    }

    private void Complain(int day, string fault)
    {
        faults.Add($"Day {day}, {clock.Now:ddd}: {fault}");
        diary.WriteLine(faults[^1]);
    }

    /// <summary>Goes through the harbour and takes what the boats offer.</summary>
    private void TendBoats(RoadPlayer player)
    {
        for (var number = 0; player.Find("event hub button/panel/button") is { } harbour; number++)
        {
            player.Click(harbour);
            player.StepUntil("the harbour stands", () => IsFree(player));
            if (number >= Boats().Count())
                break;
            // An event that ends meanwhile takes its boat along.
            player.FindBoat(() => IsFree(player) ? Boats().Take(number + 1).LastOrDefault() : null);
            player.Step(30);
            if (Offers.Select(player.Find).FirstOrDefault(static button => button != null) is { } offer)
            {
                Count(RoadPlayer.NameOf(offer));
                player.Click(offer);
                player.Step(60);
            }
            player.ComeHome();
        }
        player.ComeHome();

        static IEnumerable<HubCardBaseView> Boats() => SceneManager.FindComponents<HubCardBaseView>().Where(static boat => boat.listItemCtrl.Exists());
    }

    /// <summary>Does half of what there is to do among others, and the other half at the day's other visit.</summary>
    private void Meet(RoadPlayer player, int day, int visit)
    {
        var errands = Errand.Daily.Where((_, number) => number % 2 == visit);
        foreach (var errand in day == LastDayInClub ? errands.Append(Errand.Farewell) : errands)
        {
            var coins = RoadPlayer.Coins;
            if (errand.Run(player, random, Touch, () => Play(player.WinLevel)))
                done.Add(errand);
            player.ComeHome();
            diary.WriteLine($"  {errand.Name}: {RoadPlayer.Coins - coins} coins");
        }

        void Touch(Jorn.V1_1.BetterButton button)
        {
            Count(RoadPlayer.NameOf(button));
            player.Click(button);
        }
    }

    private static bool IsFree(RoadPlayer player)
    {
        if (player.Find("Introduction/panel/window/content/ok") is not { } explained)
            return player.Find("Event Hub/panel/close") != null;
        player.Click(explained);
        return false;
    }

    /// <summary>Opens something from the map and tries what is there.</summary>
    private void Look(RoadPlayer player, int day)
    {
        var doors = Choices(player).Where(static button => RoadPlayer.IsDoor(RoadPlayer.NameOf(button))).ToArray();
        if (doors.Length == 0)
            return;
        var door = doors[random.Next(doors.Length)];
        Count(RoadPlayer.NameOf(door));
        player.Click(door);
        player.Step(40);
        Gape(player, day);
        Wander(player, random.Next(2, MostSteps));
        player.ComeHome();
    }

    /// <summary>Whatever he has opened stays on top until he has done something.</summary>
    private void Gape(RoadPlayer player, int day)
    {
        if (RoadPlayer.IsOnMap && player.IsUndisturbed || RoadPlayer.WaysOut.Select(player.Find).FirstOrDefault(static way => way != null) is not { } way)
            return;
        player.Step(Gaze);
        if (way.Exists() && way.GameObject.ActiveInHierarchy && !player.Buttons().Contains(way) && !RoadPlayer.IsGuideSpeaking)
            Complain(day, $"Something came over {RoadPlayer.NameOf(way)}: {player.Describe()}");
    }

    /// <summary>What he may touch: who has left the islands behind doesn't go back.</summary>
    private static IEnumerable<Jorn.V1_1.BetterButton> Choices(RoadPlayer player) =>
        player.Buttons().Where(static button => !IsBehindIslands || !RoadPlayer.NameOf(button).EndsWith("back/panel/button", StringComparison.Ordinal));

    private void Wander(RoadPlayer player, int steps)
    {
        for (; steps > 0; steps--)
        {
            var buttons = Choices(player).ToArray();
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if (RoadPlayer.CanPlay)
                Play(player.WinLevel);
            else if (buttons.Length > 0)
            {
                var button = buttons[random.Next(buttons.Length)];
                Count(RoadPlayer.NameOf(button));
                player.Click(button, random.Next(5) == 0 ? 2 : 1);
            }
            player.Step(random.Next(5, 70));
        }
    }

    private void Win(RoadPlayer player, int day)
    {
        if (RoadPlayer.Coins < 10_000)
        {
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(Gift, true, false, false);
            who.Gifts += Gift;
        }
        var next = Lorvane.Inst!.GetFirstUnbeatenTrackAndLevel();
        var end = Services.Of<IEndOfWorldManager>();
        // The map may show another island.
        if (end.IsIslandViewStateShowing()
            || IslandController.CurrentController is { } island && island.trackID == next.trackId && island.GetCurrentLevel()?.LevelNum == next.level)
            player.ChooseLevel();
        else if (end.CanAccessEndOfWorld())
            end.ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.FromFlagSign);
        else if (Services.Of<IPlayerInfoUtil>().IsEndOfMainWorldProgressReached())
            // Between two seasons he has nothing to play.
            return;
        else
            Lorvane.Inst.SetLevelToBeLoaded(next.trackId, next.level, true, false, -1, false, "");
        // News that come over it now wait for another time.
        player.TakesOffers = false;
        player.HearGuideOut();
        player.BeginLevel();
        player.TakesOffers = true;
        using (var recount = new Recount())
        {
            Play(++games % LucklessGame == 0 ? player.PlayLevel : player.WinLevel);
            foreach (var difference in recount.Differences())
                Complain(day, $"After level {next.level} of track {next.trackId}: {difference}");
        }
        player.ComeHome();
    }

    /// <summary>Butterflies pay what no report tells.</summary>
    private void Play(Action play)
    {
        var sources = Services.Of<ILevelAutoTunerLocalCache>().GetLevelAutoTunerGameResultsModel().sources;
        var before = sources.voodooButterflyBonus;
        play();
        who.Gifts += sources.voodooButterflyBonus - before;
    }

    private static string Owned()
    {
        var goods = StoreInventory.Inst;
        return string.Create(CultureInfo.InvariantCulture, $"""
            {RoadPlayer.Coins} coins, {goods.wildCount.Data} wilds, {goods.volcanoCount.Data} volcanoes, {goods.undoItemCount.Data} undos, {goods.moreCardsCount.Data} more cards, {goods.entryTicketCount.Data} tickets,
            {(IsLineBad ? 0 : Services.Of<IAnimalSanctuaryManager>().GetInventory("paws"))} paws, {string.Join(", ", GoalSyncNamespace.Inst.Goals.Select(static quest => $"{quest.Id} at {quest.Current}"))}
            """);
    }

    private void Count(string way) => seen[way] = seen.GetValueOrDefault(way) + 1;

    private static int Number(string name, int otherwise) => Environment.GetEnvironmentVariable(name) is { Length: > 0 } text ? LookOptions.Number(text) : otherwise;

    /// <summary>Somebody who plays here.</summary>
    private sealed record Resident(string Name, Ledger Ledger)
    {
        /// <summary>Coins that nobody tells of.</summary>
        public long Gifts { get; set; }

        /// <summary>What he had when his last turn ended, if that can be told.</summary>
        public string Owned { get; set; } = "";

        /// <summary>The program ended in the middle of a game. Its cards had paid at once, but are told of only when a game ends.</summary>
        public bool LeftTable { get; set; }
    }

    /// <summary>Hears whatever the guide, a message or the news says for a while.</summary>
    private sealed class Listener(Action<string> hear) : HeadlessWindow
    {
        private const int FramesBetweenLooks = 6;

        private static readonly string[] Speakers = ["Tutorials/", "Messages/", "Introductions/", "Announcements/", "Story"];

        private string latest = "";
        private string heard = "";

        public override void Show(DrawnFrame frame)
        {
            if (Clock.Frame % FramesBetweenLooks != 0)
                return;
            var words = string.Join(" | ", SceneManager.FindComponents<Label>().Where(static label => Speakers.Any(RoadPlayer.NameOf(label).StartsWith))
                .Select(static label => label.Text.ReplaceLineEndings(" ")).Where(static text => text.Contains(' ')));
            if (words == latest && words != heard && (heard = words) != "")
                hear(words);
            latest = words;
        }
    }

    private sealed class WhenAskedFactAttribute : FactAttribute
    {
        public WhenAskedFactAttribute() => Skip = Environment.GetEnvironmentVariable("MONTH") == null ? "only for ./test month" : null;
    }
}
