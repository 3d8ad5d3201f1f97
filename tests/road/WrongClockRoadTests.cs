using System.Globalization;

namespace Tests.Road;

/// <summary>
/// Somebody who has much going on plays a level by a clock that is wrong, presses whatever is offered to him, and comes back when it is right. What he has
/// bought, joined and begun is as it was, or further.
/// </summary>
public sealed class WrongClockRoadTests : IDisposable
{
    private const int Level = 110;

    private const string Everything = "2027-01-08";

    /// <summary>What the log may tell of by a wrong clock: events of another day.</summary>
    private static readonly string[] Unknown = ["find", "ound"];

    /// <summary>What may greet him. The offer that comes day by day says goodbye with the same button by which it gives.</summary>
    private static readonly string[] Shown =
    [
        "standard/panel/window/content/buttons/ok", "reward/panel/exit", "chest/panel/exit", "Introduction/panel/window/content/ok", "panel/collect/button", "window/content/main",
        "place/window/close",
    ];

    /// <summary>What there is to join on some days.</summary>
    private static readonly Dictionary<string, Action<RoadPlayer>> Evenings = new()
    {
        [Everything] = static player =>
        {
            Services.Of<ISeasonalEventProgress>().AddToProgress(7);
            DadideZevuzSyncData.Inst.SetTutorialShownForCurrentEvent();
            DadideZevuzSyncData.Inst.UpdatePoints(30);
            Join("hunt270108feathers", 4);
            player.OpenHub();
            player.FindBoat<BingoEventCardView>();
            player.Click("panel/buttons/one");
            player.Click("window/content/ok");
        },
        ["2027-01-22"] = static _ =>
        {
            Join("ranked270122_qualifier", 1);
            Join("ranked270122", 5);
            Services.Of<IBetUpService>().GetBetUpV2()!.OptInCurEvent();
            BetUpV2SyncNamespace.Inst.ApplyPoints(40);
            Services.Of<IVidoruvurevManager>().ReportLevelStarted();
            Services.Of<IVidoruvurevManager>().ReportLevelPlayed(true, true, true);
        },
        ["2027-01-02"] = static _ =>
        {
            Services.Of<IMokuBarMainController>().SeatFirstCustomers();
            StarBonusStatsSyncData.Inst.bashEventData.ResetDataForNonMatchingEvent(Services.Of<IStarRewardsSpecialEventConfig>().GetEventId());
            StarBonusStatsSyncData.Inst.bashEventData.IncrementChestCount();
        },
    };

    /// <summary>By name: which it is, and how far. The one stays the same, the other never falls.</summary>
    private static readonly Dictionary<string, Func<(object? Which, double HowFar)>> Belongings = new()
    {
        ["coins"] = static () => (null, RoadPlayer.Coins),
        ["the club"] = static () => (ClubsCachedDataCenter.Inst.MyClubId, 0),
        ["the prizes that come day by day"] = static () => Services.Of<IDripOfferManager>() is var drip && drip.TryGetCurrentDripOffer() is { } offer
            ? (offer.Config.Id, drip.GetCollectedPrizesCount() + drip.GetPrizesLeftCount(offer)) : (null, 0),
        ["free games"] = static () => (ToTheHour(TimerSyncData.Inst.freePlayTimer.UTCTime), 0),
        ["the golden moku"] = static () => (ToTheHour(TimerSyncData.Inst.goldenMokuTimer.UTCTime), 0),
        ["twice the quests' prizes"] = static () => (QuestBoostConfig.Inst?.BoostEndTime, 0),
        ["twice the red stars"] = static () => (null, LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!.redStarBoosterTimeStamp),
        ["the league"] = static () => ($"{LeaderboardV2SyncData.Inst.CurLeagueId} {LeaderboardV2SyncData.Inst.eventGroupId.Data}", LeaderboardV2SyncData.Inst.score.Data),
        ["the star chest"] = static () => (StarBonusStatsSyncData.Inst.fullRewardId.Data, StarBonusStatsSyncData.Inst.GoldStarCount),
        ["the great star chest"] = static () => (StarBonusStatsSyncData.Inst.bashEventData.EventId, StarBonusStatsSyncData.Inst.bashEventData.ChestCount),
        ["the piggy bank"] = static () => (PiggyBankSyncNamespace.Inst.CurrentActivePiggyBankId, PiggyBankSyncNamespace.Inst.CurrentValue),
        ["days in a row"] = static () => (null, CollectionSyncNamespace.Inst.GetAllGoals().OfType<PCDaysInARowSyncData>().Sum(static goal => goal.Current)),
        ["the free gift"] = static () => (Services.Of<IShopV3FreeOfferService>().CurrentState(), 0),
        ["the chest of free coins"] = static () => (null, FreeCoinV2Manager.GetCoins()),
        ["the reef"] = static () => (null, SeasonalEventSyncNamespace.Inst.Progress),
        ["streak mania"] = static () => (DadideZevuzSyncData.Inst.GetCurrentActiveEvent(), DadideZevuzSyncData.Inst.GetCurrentPoints()),
        ["a bingo"] = static () => (BingoSyncDataService.Inst.GetCurrentEventId,
            Services.Of<IBingoProgressionController>().TryLoadBingoCellSyncData()?.Count(static cell => cell.bingoCellDaubStatus == BingoCellDaubStatus.Daubed) ?? 0),
        ["events of the harbour"] = static () => (null, GoalSyncNamespace.Inst.GetAllActiveSpecialEventGoalSyncData().Sum(static goal => 1 + goal.Current)),
        ["the balloon"] = static () => (BetUpV2SyncNamespace.Inst.LastSeenEventId, BetUpV2SyncNamespace.Inst.TotalPointsEarned),
        ["the bosses"] = static () => (VidoruvurevSyncNamespace.Inst.CurrentEventId, VidoruvurevSyncNamespace.Inst.CurrentLivesRemaining),
        ["the bar"] = static () => (MokuBarSyncData.Inst.GetCurrentActiveEvent(), MokuBarSyncData.Inst.serializedEventProgressData.Data?.Length ?? 0),
    };

    private static readonly Dictionary<string, Lazy<(string Folder, Dictionary<string, (string Which, double HowFar)> Owned)>> Players =
        Evenings.Keys.ToDictionary(static day => day, static day => new Lazy<(string, Dictionary<string, (string, double)>)>(() => Prepare(day)));

    private readonly SetClock clock = new(default);
    private string folder = "";

    public static TheoryData<string, double> Clocks => new()
    {
        { Everything, -8000 }, { Everything, -1600 }, { Everything, -40 }, { Everything, 1.0 / 24 }, { Everything, 7 }, { Everything, 30 }, { Everything, 365 }, { Everything, 3650 },
        { "2027-01-22", -40 }, { "2027-01-22", 30 }, { "2027-01-02", -40 }, { "2027-01-02", 30 },
    };

    public void Dispose() => TestFolder.Remove(folder);

    /// <param name="days">By so much the clock is ahead.</param>
    [Theory, MemberData(nameof(Clocks))]
    public void NothingIsLostByOneEvening(string evening, double days)
    {
        var (known, owned) = Players[evening].Value;
        folder = TestFolder.Copy(known);
        clock.Now = EveningOf(evening) + TimeSpan.FromMinutes(5) + TimeSpan.FromDays(days);
        using (var player = Visit())
        {
            var parcels = Services.Of<IDripOfferManager>();
            if (!parcels.IsNoDripOfferActive() && parcels.TryShowCurrentDripOfferAnnouncement() != null)
                Greet(player);
            Play(player);
            Assert.Equal([], player.Complaints.Where(static complaint => !Unknown.Any(complaint.Contains)));
        }
        clock.Now = EveningOf(evening) + TimeSpan.FromMinutes(10);
        using (var player = Visit())
        {
            Play(player);
            var after = Look();
            Assert.Equal("", string.Join('\n', owned.Where(one => after[one.Key].Which != one.Value.Which || after[one.Key].HowFar < one.Value.HowFar)
                .Select(one => $"{one.Key}: {one.Value} has become {after[one.Key]}")));
            player.AssertContent();
        }
    }

    /// <summary>The game's clock falls back by some seconds now and then, and a run with it.</summary>
    private static string ToTheHour(DateTime end) => end.AddMinutes(30).ToString("MM/dd HH", CultureInfo.InvariantCulture);

    private static DateTimeOffset EveningOf(string day) => DateTimeOffset.Parse(day + "T20:00:00Z", CultureInfo.InvariantCulture);

    private static Dictionary<string, (string Which, double HowFar)> Look() =>
        Belongings.ToDictionary(static one => one.Key, static one => one.Value() is var (which, far) ? (Convert.ToString(which, CultureInfo.InvariantCulture) ?? "", far) : default);

    private static void Join(string quest, int progress)
    {
        GoalSyncNamespace.Inst.ActivateSpecialEventOptInGoal(quest);
        GoalSpecialEventData.AddToProgressForGoal(GoalDataDB.Inst!.specialEventGoals.First(goal => goal.id == quest), progress);
    }

    private static void Play(RoadPlayer player)
    {
        player.ComeHome();
        player.ChooseLevel();
        player.HearGuideOut();
        player.BeginLevel();
        player.WinLevel();
        player.ComeHome();
        player.Step(60);
    }

    private static void Greet(RoadPlayer player)
    {
        player.StepUntil("the map comes", () => RoadPlayer.IsOnMap || Shown.Any(way => player.Find(way) != null));
        for (var quiet = 0; quiet < 20; quiet++, player.Step(10))
            if (Shown.Select(player.Find).FirstOrDefault(static button => button != null) is { } way)
            {
                player.Click(way);
                quiet = 0;
            }
    }

    /// <summary>He has a club and a parcel for every day since Monday, and the rest since tonight.</summary>
    private static (string Folder, Dictionary<string, (string Which, double HowFar)> Owned) Prepare(string evening)
    {
        var clock = new SetClock(EveningOf(evening).AddDays(-3));
        var folder = Directory.CreateTempSubdirectory("lorvane-busy").FullName;
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        File.WriteAllText(Path.Combine(folder, "store.json"), """{"purse":2000}""");
        using (var player = RoadPlayer.Return(folder, clock))
        {
            player.FindHub();
            player.CloseHub();
            ClubMember.Join(player);
            if (evening == Everything)
                BuyParcels(player);
            player.Step(60);
        }
        clock.Now = EveningOf(evening);
        using (var player = Visit(folder, clock))
        {
            var (timers, league) = (TimerSyncData.Inst, LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData()!);
            timers.AddTime(24 * 60, timers.freePlayTimer, false);
            timers.AddTime(24 * 60, timers.goldenMokuTimer, false);
            timers.Flush();
            league.AddRedStarBoosterTime(false);
            Controllers.QuestBoost.ActivateBoost();
            StarBonusStatsSyncData.Inst.CollectGoldStarCount(40, Level, true);
            PiggyBankSyncNamespace.Inst.PlayerData.Deposit(50_000);
            Evenings[evening](player);
            Play(player);
            foreach (var portrait in CollectionSyncNamespace.Inst.GetAllGoals().OfType<PCDaysInARowSyncData>())
                portrait.AddProgress(portrait.Target - 2, true);
            player.Step(60);
            return (folder, Look());
        }
    }

    private static void BuyParcels(RoadPlayer player)
    {
        player.StepUntil("the store is ready", static () => ZOZNetworkUtil.Inst.IsSynced && IAPGates.IsReadyToMakePurchases);
        player.TakesOffers = true;
        AnnouncementController.Inst!.TriggerDipsAnnouncement("drip270104");
        player.Click("window/content/main");
        player.Click("StoreSheet/panel/window/content/buy");
        player.Click("panel/collect/button");
        player.StepUntil("the airplane has gone", () => player.Find("place/window/close") != null);
        player.PressBack();
    }

    private static RoadPlayer Visit(string folder, TimeProvider clock)
    {
        var player = new RoadPlayer(folder, 3, clock: clock) { Frame = 0.1f, TakesOffers = true, ReadsMessages = true };
        Greet(player);
        return player;
    }

    private RoadPlayer Visit() => Visit(folder, clock);
}
