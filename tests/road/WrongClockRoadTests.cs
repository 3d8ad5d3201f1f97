using System.Globalization;

namespace Tests.Road;

/// <summary>The whole program for a visit by a clock that is wrong, and then by the right one.</summary>
public sealed class WrongClockRoadTests : IDisposable
{
    private const int Level = 110;
    private const string Portrait = "days3";

    private static readonly DateTimeOffset Friday = new(2027, 1, 8, 20, 0, 0, TimeSpan.Zero);

    private static readonly string[] Shown =
    [
        "standard/panel/window/content/buttons/ok", "reward/panel/exit", "chest/panel/exit", "Introduction/panel/window/content/ok", "panel/collect/button", "window/content/main",
        "place/window/close",
    ];

    private static readonly Lazy<string> Busy = new(Prepare);

    private readonly SetClock clock = new(Friday);
    private string folder = Directory.CreateTempSubdirectory("lorvane-x").FullName;

    public static TheoryData<double> Days => [-40, 7, 30];

    public void Dispose() => TestFolder.Remove(folder);

    [Theory, MemberData(nameof(Days))]
    public void Try(double days)
    {
        folder = TestFolder.Copy(Busy.Value);
        using var log = new StreamWriter($"/tmp/clk/{days:0.00}.txt");
        var watch = System.Diagnostics.Stopwatch.StartNew();
        clock.Now += TimeSpan.FromMinutes(5);
        var before = See(log, "before", 0);
        clock.Now += TimeSpan.FromMinutes(10) + TimeSpan.FromDays(days);
        See(log, "meanwhile", 1);
        clock.Now += TimeSpan.FromMinutes(10) - TimeSpan.FromDays(days);
        var after = See(log, "after", 1);
        foreach (var (name, value) in before)
            if (after[name] != value)
                log.WriteLine($"CHANGED {name}: {value} -> {after[name]}");
        log.WriteLine(watch.Elapsed);
    }

    private Dictionary<string, string> See(StreamWriter log, string what, int plays)
    {
        using var player = new RoadPlayer(folder, 3, clock: clock) { Frame = 0.1f, TakesOffers = true, ReadsMessages = true };
        Greet(player, log);
        if (plays > 0)
        {
            player.ComeHome();
            if (!Services.Of<IDripOfferManager>().IsNoDripOfferActive())
            {
                Services.Of<IDripOfferManager>().TryShowCurrentDripOfferAnnouncement();
                player.Step(60);
                for (var quiet = 0; quiet < 40; quiet++, player.Step(10))
                    if (Shown.Select(player.Find).FirstOrDefault(static button => button != null) is { } way)
                    {
                        log.WriteLine($"  touches {RoadPlayer.NameOf(way)}");
                        player.Click(way);
                        quiet = 0;
                    }
            }
            player.ComeHome();
            player.ChooseLevel();
            player.HearGuideOut();
            player.BeginLevel();
            player.WinLevel();
            player.ComeHome();
        }
        player.Step(60);
        var state = State();
        log.WriteLine($"{what}: {clock.Now:yyyy-MM-dd HH:mm}");
        foreach (var (name, value) in state)
            log.WriteLine($"    {name}: {value}");
        foreach (var complaint in player.Complaints)
            log.WriteLine($"COMPLAINT {complaint}");
        return state;
    }

    private static void Greet(RoadPlayer player, StreamWriter? log = null)
    {
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap || Shown.Any(way => player.Find(way) != null));
        for (var quiet = 0; quiet < 20; quiet++, player.Step(10))
            if (Shown.Select(player.Find).FirstOrDefault(static button => button != null) is { } way)
            {
                log?.WriteLine($"  touches {RoadPlayer.NameOf(way)}");
                player.Click(way);
                quiet = 0;
            }
    }

    private static Dictionary<string, string> State()
    {
        var state = new Dictionary<string, string>();
        var goods = StoreInventory.Inst;
        Add("coins", () => RoadPlayer.Coins);
        Add("goods", () => $"{goods.wildCount.Data} wild cards, {goods.entryTicketCount.Data} tickets, {goods.undoItemCount.Data} undos");
        Add("drip", () => Services.Of<IDripOfferManager>() is var drip && drip.TryGetCurrentDripOffer() is { } offer
            ? $"{offer.Config.Id} {drip.GetCollectedPrizesCount()} collected {drip.GetPrizesLeftCount(offer)} left, next {drip.GetNextCollectDateTime()}, ends {drip.GetCurrentDripOfferExpiration()}" : "none");
        Add("club", () => ClubsCachedDataCenter.Inst.MyClubId);
        Add("free play", () => TimerSyncData.Inst.freePlayTimer.TimeRemaining);
        Add("golden", () => TimerSyncData.Inst.goldenMokuTimer.TimeRemaining);
        Add("red star booster", () => LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()?.GetRedStarBoosterTimeRemaining());
        Add("quest boost", () => Controllers.QuestBoost.RemainingTime);
        Add("league", () => $"{LeaderboardV2SyncData.Inst.CurLeagueId} {LeaderboardV2SyncData.Inst.eventGroupId.Data} {LeaderboardV2SyncData.Inst.score.Data} prize {LeaderboardV2SyncData.Inst.shouldGiveReward.Data}");
        Add("reef", () => Services.Of<ISeasonalEventProgress>().GetType().GetProperty("Progress")?.GetValue(Services.Of<ISeasonalEventProgress>()));
        Add("mania", () => $"{DadideZevuzSyncData.Inst.currentEventId.Data} {DadideZevuzSyncData.Inst.GetCurrentPoints()} tier {DadideZevuzSyncData.Inst.GetCurrentRewardTier()}");
        Add("quests", () => string.Join(", ", GoalSyncNamespace.Inst.Goals.Select(static quest => $"{quest.Id} {quest.Current}")));
        Add("bingo", () => $"{BingoSyncDataService.Inst.GetCurrentEventId} {string.Concat(Services.Of<IBingoProgressionController>().TryLoadBingoCellSyncData()?.Select(static cell => (int)cell.bingoCellDaubStatus) ?? [])}");
        Add("hunt", () => GoalSyncNamespace.Inst.GetGoalForId("hunt270108feathers") is GoalTimedSyncData goal ? $"active {goal.isActive.Data} timer {goal.timerActivated.Data} ends {goal.endTime.Data} slot '{goal.SlotId}' {string.Join(",", goal.GetGoalData() != null)}" : "gone");
        Add("stars", () => $"{StarBonusStatsSyncData.Inst.GoldStarCount} full {StarBonusStatsSyncData.Inst.fullRewardId.Data}");
        Add("piggy", () => $"{PiggyBankSyncNamespace.Inst.CurrentActivePiggyBankId} {PiggyBankSyncNamespace.Inst.CurrentValue} ends {PiggyBankSyncNamespace.Inst.GetCurrentExpirationTime}");
        Add("portraits", () => string.Join(", ", CollectionSyncNamespace.Inst.GetAllGoals().OfType<PCDaysInARowSyncData>().Select(static goal => $"{goal.Id} {goal.Current} {goal.lastProgressAdd.Data}")));
        Add("free coins", () => FreeCoinV2Manager.GetCoins());
        Add("free gift", () => Services.Of<IShopV3FreeOfferService>().CurrentState());
        Add("race", () => Services.Of<IClubRaceDataService>().GetType().GetProperty("Race")?.GetValue(Services.Of<IClubRaceDataService>()));
        Add("animals", () => $"{Services.Of<IAnimalSanctuaryManager>().GetInventory("paws")} {Services.Of<IAnimalSanctuaryManager>().GetMissionState()}");
        Add("offers", () => string.Join(", ", DIPSCfg.Inst!.campaigns.Where(static one => DIPSCampaignPlayerData.Inst.TryGetByCampaignId<DIPSCampaignInstanceData>(one.campaignId) is { } data && data.IsActive()).Select(static one => one.campaignId)));
        return state;

        void Add(string name, Func<object?> read)
        {
            try
            {
                state[name] = Convert.ToString(read(), CultureInfo.InvariantCulture) ?? "null";
            }
            catch (Exception fault)
            {
                state[name] = fault.GetType().Name + " " + fault.Message + fault.StackTrace?.Split('\n')[0];
            }
        }
    }

    private static string Prepare()
    {
        var clock = new SetClock(Friday.AddDays(-3));
        var folder = Directory.CreateTempSubdirectory("lorvane-busy").FullName;
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":2000}""");
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.FindHub();
            player.CloseHub();
            player.Step(60);
            ClubMember.Join(player);
            player.TakesOffers = true;
            player.StepUntil("the store is ready", static () => ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsReadyToMakePurchases);
            AnnouncementController.Inst!.TriggerDipsAnnouncement("drip270104");
            player.Click("window/content/main");
            player.Click("StoreSheet/panel/window/content/buy");
            player.Click("panel/collect/button");
            player.StepUntil("the airplane has gone", () => player.Find("place/window/close") != null);
            player.PressBack();
            player.Step(120);
        }
        clock.Now = Friday;
        using (var player = new RoadPlayer(folder, 3, clock: clock) { Frame = 0.1f, TakesOffers = true, ReadsMessages = true })
        {
            Greet(player);
            player.ComeHome();
            TimerSyncData.Inst.AddTime(60 * 24, TimerSyncData.Inst.freePlayTimer, false);
            TimerSyncData.Inst.AddTime(60 * 24, TimerSyncData.Inst.goldenMokuTimer, false);
            TimerSyncData.Inst.Flush();
            LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!.AddRedStarBoosterTime(false);
            Controllers.QuestBoost.ActivateBoost();
            Services.Of<ISeasonalEventProgress>().AddToProgress(7);
            DadideZevuzSyncData.Inst.SetTutorialShownForCurrentEvent();
            DadideZevuzSyncData.Inst.UpdatePoints(30);
            GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal("hunt270108feathers");
            GoalSpecialEventData.AddToProgressForGoal(GoalDataDB.Inst!.specialEventGoals.First(static goal => goal.id == "hunt270108feathers"), 4);
            StarBonusStatsSyncData.Inst.CollectGoldStarCount(40, Level, true);
            PiggyBankSyncNamespace.Inst.PlayerData.Deposit(50000);
            player.OpenHub();
            player.FindBoat<BingoEventCardView>();
            player.Click("panel/buttons/one");
            player.Click("window/content/ok");
            var bingo = Services.Of<IBingoProgressionController>();
            var cells = bingo.TryLoadBingoCellSyncData()!;
            cells[..3].ForEach(static cell => cell.bingoCellDaubStatus = BingoCellDaubStatus.Daubed);
            bingo.SaveBingoCellSyncData(cells);
            player.ComeHome();
            player.ChooseLevel();
            player.HearGuideOut();
            player.BeginLevel();
            player.WinLevel();
            player.ComeHome();
            foreach (var goal in CollectionSyncNamespace.Inst.GetAllGoals().OfType<PCDaysInARowSyncData>())
                goal.AddProgress(goal.Target - 2, true);
            player.Step(120);
        }
        return folder;
    }
}
