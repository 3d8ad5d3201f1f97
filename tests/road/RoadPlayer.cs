using System.Collections;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Desktop;
using Button = Jorn.V1_1.BetterButton;

namespace Tests.Road;

/// <summary>
/// Somebody who has only a mouse and an Escape key, and the whole program before them: its own start-up, its backend, all screens. Nothing is
/// touched but at its place in the window, and only if nothing lies over it.
/// </summary>
internal sealed partial class RoadPlayer : IDisposable
{
    public const string DailyGift = "Streak/panel/collect";

    /// <summary>Who left a wheel with a prize has to take it.</summary>
    public const string BackToWheel = "News/place/window/content/buttons/one";

    /// <summary>Leads past a bit of the story.</summary>
    public const string Story = "Story/panel/window/go on";

    /// <summary>What he did last, as long as he has done nothing.</summary>
    private const string Arrival = "the start";

    private const string HubButton = "event hub button/panel/button";

    /// <summary>Leads past the three pictures of something new.</summary>
    private const string Introduced = "Introduction/panel/window/content/ok";

    /// <summary>Stands in lists of ways for every button that its screen marks as the way on.</summary>
    public const string MarkedWay = "a way out";

    public const int Purse = 100_000;
    private const int FirstGiftLevel = 8;
    private const int Ranks = 13;

    /// <summary>A level that he has won has opened others beside the road.</summary>
    private static readonly string[] TrackNews = ["expert_levels_unlocked_title", "moku_title", "zuv_title"];

    private static readonly string[] ClubNews =
        [ClubsText.PERK_VOLCANO_ERUPTION_TITLE, "cq_alert_offline_progress_title", "watch_thankyou", GiftShopText.GIFTSHOP_TITLE];

    /// <summary>Whoever doesn't say when he plays does it on a Thursday on which nothing begins or ends, whatever day it is here.</summary>
    internal static readonly Watch Evening = new(2027, 1, 7);

    /// <summary>Other people play along, and other things happen.</summary>
    private static readonly int Variation = int.TryParse(Environment.GetEnvironmentVariable("CHANCE"), out var chance) ? chance * 1000 : 0;

    /// <summary>The folders of those who begin on the islands at once.</summary>
    private static readonly HashSet<string> Islanders = [];

    /// <summary>Whether new players begin where the backend sends them.</summary>
    private static bool isOnBeach;

    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly string dataFolder = Application.DataFolder;
    private readonly HeadlessWindow window;
    private readonly TimeProvider clock;
    private readonly int seed;
    private RunningGame game;
    private bool isLucky;
    private bool isAnswering;
    private readonly List<string> earlier = [];
    private readonly PointerEvent probe = new();
    private Vector2 clicked;
    private readonly List<RaycastResult> hits = [];

    /// <param name="beach">Begins where new players begin. Others stand on the islands at once, like those who began before there was a beach, until they <see cref="Reach"/> a level.</param>
    public RoadPlayer(string folder, int seed, HeadlessWindow? window = null, TimeProvider? clock = null, bool beach = false)
    {
        if (!beach && !(Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any()))
            Islanders.Add(folder);
        isOnBeach = !Islanders.Contains(folder);
        this.clock = clock ?? Evening;
        this.window = window ?? new HeadlessWindow();
        this.seed = seed + Variation;
        Log.Sink = entry =>
        {
            if (entry.Type is LogType.Error or LogType.Exception or LogType.Assert)
                Complaints.Add($"after {string.Join("; ", earlier.TakeLast(8).Append(Doing))}: {entry.Message} {entry.StackTrace}");
        };
        CoroutineHandle.LeftBehind = left => Complaints.Add($"after {Doing}: {left}");
        Application.DataFolder = folder;
        game = StartProgram();
    }

    /// <summary>Makes some frames long, as on a busy machine.</summary>
    public Random? Hiccups { get; init; }

    public bool TakesDailyGifts { get; init; } = true;

    /// <summary>Says yes to what the first start asks.</summary>
    public bool GivesConsent { get; set; } = true;

    public bool TakesOffers { get; set; }

    /// <summary>Says ok to whatever a message tells, wherever it comes.</summary>
    public bool ReadsMessages { get; init; }

    /// <summary>The message that he has read last.</summary>
    public string Heard { get; private set; } = "";

    /// <summary>What the log had to say that no player should cause.</summary>
    public List<string> Complaints { get; init; } = [];

    /// <summary>Seconds that pass in a frame. Who only wants to be somewhere takes longer ones.</summary>
    public float Frame { get; set; } = 1f / 60;

    /// <summary>What was done last.</summary>
    public string Doing
    {
        get;
        private set
        {
            // Whoever is stuck does the same again and again.
            if (field != value)
                earlier.Add(field);
            field = value;
        }
    } = Arrival;

    /// <summary>What took longer than two frames of the display, with the milliseconds of its worst frame.</summary>
    public Dictionary<string, double> SlowFrames { get; } = [];

    public static bool IsOnMap => (IslandController.CurrentController.OrNull()?.IsIdle() == true || NodeBehindEnd != null) && !IsBeforeLevel && !IsAtTable;

    /// <summary>Who has won all islands goes on from here.</summary>
    private static GenericScrollableBackground.IStripNode? NodeBehindEnd =>
        Sole<EndOfWorldMainView>.Inst is { IsShowFlowFinished: true, EndOfWorldShowConfig.IsIslandViewState: true } map && map.IsShowing() ? map.CurrentProgressNode : null;

    public static bool IsBeforeLevel => LorvanePreGame.Inst.OrNull()?.IsShowing() == true;

    public static bool IsAtTable => Lorvane.Inst.OrNull() is { } table && (table.isPlayingGame || table.dealing || table.IsStartingGame);

    public static bool CanPlay =>
        Lorvane.Inst.OrNull() is { isPlayingGame: true, dealing: false } table && table.ShouldCheckInput() && !BottomHudFtueUIController.IsShowing && !IsStoryTold;

    /// <summary>On the beach, over the table or the results.</summary>
    private static bool IsStoryTold => Locator.Inst.GetRequiredService<LorvaneStoryFtueController>().IsFtueUIShowing();

    /// <summary>What goes wrong between the game and its backend, until the next start.</summary>
    public static Func<Server.Request, Server.Trouble?>? OnTheWay
    {
        set => ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Weather = isOnBeach ? value : request => value?.Invoke(request) ?? LeaveOutBeach(request);
    }

    private static Server.Trouble? LeaveOutBeach(Server.Request request) =>
        request.Path == Server.Routes.Base + "index" ? new Server.Trouble { Instead = new System.Text.Json.Nodes.JsonObject() } : null;

    /// <summary>Listens to all that the backend answers, until the next start.</summary>
    public static void HearAnswers(Action<Server.Request, Server.Reply> hear)
    {
        var backend = ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend;
        OnTheWay = request =>
        {
            request.Headers.Remove("Accept-Encoding");
            var reply = backend.Answer(request);
            hear(request, reply);
            return new Server.Trouble { Instead = reply };
        };
    }

    /// <summary>The backend does what is asked, and the way back is cut once.</summary>
    public static void LoseAnAnswer(string question)
    {
        var isLost = false;
        OnTheWay = request =>
        {
            if (isLost || !request.Path.EndsWith(question, StringComparison.Ordinal))
                return null;
            isLost = true;
            return Server.Trouble.LostReply;
        };
    }

    public static long Coins => PlayerData.GetPlayerData().GetCoins();

    public static int BackButtonPauses => ((HardwareEventsUtils)Services.Of<IHardwareEventUtils>()).Pauses;

    public static bool IsGuideSpeaking => LorvaneFtueView.IsShowing() && LorvaneFtueView.Inst!.cfg != null || IsGuideExplaining;

    /// <summary>He goes through a screen step by step.</summary>
    public static bool IsGuideExplaining => FtueDialogUIView.Inst.OrNull() is { panel.ActiveInHierarchy: true, IsGoingExit: false };

    private static Lorvane Table => Lorvane.Inst!;

    private bool HasResults => Table.showResults || !Table.isPlayingGame && Find(MarkedWay) != null;

    public static Card? StockCard => Table.coreGame.StockCards().NumberOfCardsLeft() > 0 ? Table.coreGame.StockCards().NextStockCard() : null;

    /// <summary>Somebody who comes back to the map, with a level next that takes others days to reach.</summary>
    public static RoadPlayer AtLevel(int next, string folder, int seed, HeadlessWindow? window = null, bool beach = true)
    {
        Reach(next, folder, seed, window, beach: beach);
        var player = new RoadPlayer(folder, seed, window);
        player.StepUntil("the map comes", static () => IsOnMap);
        player.Step(60);
        player.StepUntil("the guide has shown what is new there", static () => !IsGuideExplaining);
        return player;
    }

    public void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            var start = Stopwatch.GetTimestamp();
            game.Host.Step(Hiccups?.Next(12) == 0 ? Hiccups.Next(20, 500) / 1000f : Frame);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds is > 33 and var time)
                SlowFrames[Doing] = Math.Max(time, SlowFrames.GetValueOrDefault(Doing));
            if (!game.Host.IsRunning)
                StartAgain();
            else
                AnswerFirstQuestions();
        }
    }

    private void AnswerFirstQuestions()
    {
        if (!GivesConsent || isAnswering || FirstQuestions.Next is not { } button || !CanTouch(button))
            return;
        isAnswering = true;
        Click(button);
        isAnswering = false;
    }

    /// <summary>Who has left the game comes back to it.</summary>
    private void StartAgain()
    {
        game.Dispose();
        (window.CloseRequested, Doing) = (false, $"the end by {Doing}");
        game = StartProgram();
    }

    private RunningGame StartProgram()
    {
        var program = new RunningGame(Options.Parse(["--seed", $"{seed}", "--mute"]), window, clock);
        OnTheWay = null;
        return program;
    }

    public void StepUntil(string what, Func<bool> condition, int seconds = 60)
    {
        for (var patience = seconds * 60; !condition(); patience--)
        {
            Assert.True(patience > 0, $"Waited in vain until {what}: {Describe()}");
            Step();
            // The game's clock runs ahead here, while the backend answers as fast as a busy machine lets it.
            if (patience < seconds * 20 || Locator.Inst.GetService<Jorn.V1_1.LiveOpsFramework.Api.ILiveOpsSystem>() is { IsInitialized: false })
                Thread.Sleep(10);
            HearOutMapTip();
            RefuseOffer();
            HearNews();
        }
    }

    /// <summary>Waits until the purse holds so much, and then for some frames in which no more may come.</summary>
    public void ExpectCoins(long coins, int frames = 120)
    {
        StepUntil($"the purse holds {coins}, not {Coins}", () => Coins == coins);
        Step(frames);
        Assert.Equal(coins, Coins);
    }

    /// <summary>Waits until the backend has heard what the game tells of its use.</summary>
    public void ExpectReport(string action, params (string Key, string Value)[] details)
    {
        Services.Of<ILorvaneOvmarkAnalyticsReporter>().ImmediatelySendPendingAnalyticEvents();
        var backend = ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend;
        StepUntil($"it reports {action} {string.Join(", ", details)}", () => backend.Transact(store => Server.AnalyticEvents.Find(store, "ui_events", action))
            .Any(told => details.All(detail => $"{told[detail.Key]}" == detail.Value)));
    }

    /// <summary>What greets him on the map, unless he wants to see it.</summary>
    private void RefuseOffer()
    {
        if (TakesOffers || IsAtTable)
            return;
        var way = AnnouncementController.Inst.OrNull()?.IsShowing() == true ? Find("place/window/close") ?? Find(BackToWheel)
            : ThreeOffersPopupUIController.Inst?.IsShowing() == true ? Find("Bundles/panel/window/close")
            : null;
        if (way == null)
            return;
        Click(way);
        // Whoever goes on tapping the cross follows it into the shop.
        Step(60);
    }

    /// <summary>
    /// The suitcase with the expert levels comes once, the volcano of a club wakes when it likes, its quest tells whoever has no connection that
    /// nothing is lost, a film that doubles the club's points is remembered, the results explain what a game does for the others, and a gift for all
    /// that was paid just before the program ended arrives with the next start.
    /// </summary>
    private void HearNews()
    {
        if (Services.Of<IGenericDialogManager>() is { IsViewAvailable: true, IsShowing: true }
            && (ReadsMessages || TrackNews.Any(static title => Messages.Contains(Text.Inst[title]))
                || ClubsCachedDataCenter.Inst.MyClub != null && ClubNews.Any(static title => Messages.Contains(Text.Inst[title])))
            && Find("Messages/standard/panel/window/content/buttons/ok") is { } ok)
        {
            Heard = string.Join(" | ", Messages);
            Click(ok);
        }
        if (ClubsCachedDataCenter.Inst.MyClub != null && LorvaneResults.Inst.OrNull()?.IsShowing() == true && LorvaneFtueView.IsShowing()
            && Find("Guide Speaks/panel/speaker/bubble") is { } lesson)
            Click(lesson);
    }

    /// <summary>What is new on the map is explained there before anything else can be touched, and the day's gift wants to be taken.</summary>
    private void HearOutMapTip()
    {
        if (IsGuideExplaining && !IsAtTable)
            HearStep();
        if (BottomHudFtueUIController.IsShowing && IsAtTable && Find(Introduced) is { } known)
            Click(known);
        if (Find(Story) is { } goOn)
            Click(goOn);
        if (TakesDailyGifts && LoginStreakView.IsViewShowing() && Find(DailyGift) is { } gift)
            Click(gift);
        // What he paid for the last time may greet him, and the map waits for him.
        if (!TakesOffers && Doing == Arrival && !IsOnMap && Find("purchase/Celebration/panel/collect/button") is { } thanks)
            Click(thanks);
        // On the seventh day it is a chest.
        if (TakesDailyGifts && Doing.EndsWith(DailyGift, StringComparison.Ordinal) && Find("chest/panel/exit") is { } way)
            Click(way);
    }

    private void HearStep()
    {
        if (FtueDialogUIView.Inst.OrNull() is { IsAlreadyIdle: true } && Find("speaker/bubble/ok") is { } ok)
            Click(ok);
    }

    /// <summary>No dialog lies over the screen.</summary>
    public bool IsUndisturbed => VexoApplication.Instance is not { IsModalOrSpinner: true } && PopoutDialogMgr.Inst.OrNull() is not { HasDialogToShow: true };

    /// <summary>What was done before that, without the cards.</summary>
    public string Before => string.Join("; ", earlier.Where(static one => !one.Contains("card card")).TakeLast(30));

    /// <summary>Who asks before there is a map would make the game's states too early.</summary>
    private static string Place => IslandController.CurrentController.OrNull() is { } map ? $"map {map.State}, game {Services.Of<IGameStateMachine>().GetState()}" : "no map";

    public string Describe() => $"""
        after {Doing}; {Place}, back button silenced {BackButtonPauses} times
        before that: {Before}
        where he clicked lies {TopAt(clicked)}
        touchable: {string.Join(", ", Buttons().Select(NameOf))}
        not to be seen: {string.Join(", ", SceneManager.FindComponents<Button>().Where(CanReach).Select(Sight.CoverOf).OfType<string>())}
        a message says: {string.Join(" | ", Messages)}; the last one said: {Heard}
        {string.Join('\n', Complaints)}
        """;

    public static IEnumerable<string> Messages => SceneManager.FindComponents<Label>()
        .Where(static label => NameOf(label).StartsWith("Messages/", StringComparison.Ordinal)).Select(static label => label.Text);

    public void AssertContent() => Assert.True(Complaints.Count == 0, string.Join('\n', Complaints));

    public void Resize(int width, int height)
    {
        (window.Width, window.Height, Doing) = (width, height, $"a resize to {width} x {height}");
        Step(2);
    }

    public void CloseWindow()
    {
        (window.CloseRequested, Doing) = (true, "closing the window");
        Step(3);
    }

    /// <summary>The program ends without a word, and begins again with what has come to the disk.</summary>
    public void Crash()
    {
        var (folder, left) = (Application.DataFolder, LeaveCopy());
        game.Dispose();
        TestFolder.Remove(folder);
        Directory.Move(left, folder);
        Doing = "a crash";
        game = StartProgram();
    }

    /// <summary>Hands over what a crash would leave as soon as a game is counted, and goes on.</summary>
    public static void CopyAtLastCard(Action<string> take)
    {
        UpdateMgr.Inst.StartSequence(Copy());

        IEnumerator Copy()
        {
            while (!Table.IsGameEnding || Table.IsCounting)
                yield return null;
            while (!GamePrefs.Inst.IsWritten(PlayerData.GetPlayerData()))
                yield return null;
            take(LeaveCopy());
        }
    }

    /// <summary>Meanwhile the backend writes nothing.</summary>
    private static string LeaveCopy() =>
        ((Server.BackendDoor)Halcyra.Networking.NetworkDoor.Handler).Backend.Transact(static _ => TestFolder.CopyInUse(Application.DataFolder));

    public void PressBack()
    {
        Doing = "Escape";
        window.Press(Key.Escape);
        Step(3);
    }

    /// <summary>Every button that a click would reach.</summary>
    public IEnumerable<Button> Buttons() => SceneManager.FindComponents<Button>().Where(CanTouch);

    public Button? Find(string path)
    {
        if (path == MarkedWay)
            return SceneManager.FindComponents<WayOut>().Select(static mark => mark.GetComponent<Button>()!).FirstOrDefault(CanTouch);
        var name = path[(path.LastIndexOf('/') + 1)..];
        return SceneManager.FindComponents<Button>().FirstOrDefault(button => button.Name.EndsWith(name, StringComparison.Ordinal)
            && NameOf(button).EndsWith(path, StringComparison.Ordinal) && CanTouch(button));
    }

    public void Click(string path, int times = 1)
    {
        StepUntil($"\"{path}\" can be touched", () => Find(path) != null);
        Click(Find(path)!, times);
    }

    public void Click(Button button, int times = 1) => Click(PlaceOf(button), times, NameOf(button));

    public void Click(MokuLevelNode node) => Click(Camera.Main!.WorldToScreen(node.nodeImg!.Transform.Position), 1, $"level {node.LevelNum}");

    public void Click(AnimalHabitat3DClickableView thing) =>
        Click(Camera.Main!.WorldToScreen(thing.Transform.TransformPoint(thing.GameObject.RectTransform.Rect.center)), 1, thing.GameObject.Name);

    /// <summary>Taps the level on the map that is to be played next, and digs up the treasure that lies on it.</summary>
    public void ChooseLevel()
    {
        if (NodeBehindEnd != null)
        {
            // The arrows lead to the marker, which may stand on a level that he has looked at: he scrolls.
            Sole<EndOfWorldMainView>.Inst!.scrollingListView!.CenterOnTarget(NodeBehindEnd.GetRectTransform());
            Step(30);
            // Something may have come over it meanwhile.
            if (NodeBehindEnd is { } node)
                Click(node.GetRectTransform().GetComponentInChildren<Button>(true)!);
            return;
        }
        var level = IslandController.CurrentController!.GetCurrentLevel()!;
        var hidesTreasure = ZuvsTreasure.Inst is { activeOnMap: true } treasure && ZuvsTreasureConfig.Inst.CanClickZuvOnMap()
            && treasure.IsZuvOnNode(new TrackAndLevel(treasure.trackID, level.LevelNum));
        Click(level);
        if (hidesTreasure)
            TryDigging();
    }

    /// <summary>Brings the boat of an event to the middle of the harbour, whatever lies before it.</summary>
    public void FindBoat<T>() where T : HubCardBaseView => FindBoat(static () => SceneManager.FindComponents<T>().FirstOrDefault());

    public void FindBoat(Func<HubCardBaseView?> choose) => StepUntil("its boat lies in the middle", () =>
    {
        if (choose()?.listItemCtrl is not { } place)
            return false;
        // One that lies farther off comes nearer with its neighbour.
        if (!place.IsCentered && Buttons().Where(static button => button.Name == "side").MinBy(button => MathF.Abs(button.Transform.Position.x - place.Transform.Position.x)) is { } side)
            Click(side);
        return place.IsCentered;
    });

    /// <summary>Takes what lies in the middle of the harbour until nothing more comes there.</summary>
    public void FetchPrizes()
    {
        for (var quiet = 0; quiet < 600; quiet++)
        {
            if ((Find("panel/exit") ?? Find("SanctuaryCelebration/panel/collect/button") ?? Find("buttons/collect")) is { } way)
            {
                Click(way);
                quiet = 0;
            }
            Step();
        }
    }

    /// <summary>From the screen before a level to its table.</summary>
    public void BeginLevel()
    {
        LeaveForLevel();
        StepUntil("the level is dealt", static () => CanPlay);
    }

    /// <summary>Until the cards are on their way.</summary>
    public void LeaveForLevel()
    {
        ComeToLevel(() => Find("play/button") != null);
        Click("play/button");
    }

    /// <summary>An offer, a lesson or the end of a league may come between the click on the map and the screen before the level: then he clicks again.</summary>
    private void ComeToLevel(Func<bool> isThere)
    {
        var quiet = 0;
        StepUntil("the level can begin", () =>
        {
            quiet = IsOnMap && IsUndisturbed ? quiet + 1 : 0;
            if (quiet == 300)
                ChooseLevel();
            if (!IsBeforeLevel && Find(MarkedWay) is { } way)
                Click(way);
            if (isThere())
                return true;
            // The dog may have buried something on the level.
            if (IsDigging)
                DigUpTreasure();
            return false;
        });
    }

    /// <summary>From the results, past the events if there are any.</summary>
    public void ReturnToMap()
    {
        SeeEvents(0);
        LeaveEvents();
    }

    /// <summary>From the results to the events, if there are any, for as long as it takes to see what the level has brought.</summary>
    public void SeeEvents(int seconds)
    {
        Click("window/close");
        StepUntil("the results are left", () => IsOnMap || Find(MarkedWay) != null);
        Step(seconds * 60);
    }

    public void LeaveEvents()
    {
        var quiet = 0;
        StepUntil("the map comes back to stay", () =>
        {
            if (IsGuideSpeaking && !IsOnMap)
                FollowGuide();
            else if (Find(MarkedWay) is { } way)
                Click(way);
            quiet = IsOnMap ? quiet + 1 : 0;
            return quiet > 60;
        });
    }

    /// <summary>Goes on past all that follows the results of an island's last level, and tells how often the island was celebrated.</summary>
    public int CountCelebrations()
    {
        var count = 0;
        for (var quiet = 0; quiet < 1200; quiet++)
        {
            if (Find(MarkedWay) is { } way)
            {
                count += way == Find("Complete/panel/exit") ? 1 : 0;
                Click(way);
                quiet = 0;
            }
            Step();
        }
        return count;
    }

    /// <summary>Plays by what is open on the table, and ends the game when nothing is left to do.</summary>
    public void PlayLevel()
    {
        for (var touches = 0; !HasResults; touches++)
        {
            Assert.True(touches < 1000, $"The level never ends: {TellTable()}\n{Describe()}");
            // A pterodactyl brings cards back for as long as the luck lasts.
            isLucky &= touches < 400;
            StepUntil("the table takes a card or shows results", static () => IsGuideSpeaking || CanPlay || Table.showResults || !Table.isPlayingGame, 30);
            if (IsGuideSpeaking)
                FollowGuide();
            else if (!CanPlay)
                StepUntil("the results come", () => HasResults, 60);
            else if (LorvaneUpsellBoosterUIController.IsPowerUpDialogOpen())
                CloseOffer();
            else if (Find("Game Menu/panel/window/close") is { } menu)
                Click(menu);
            else
                PlayCard();
        }
    }

    private static string TellTable() => $"{Table.coreGame.StockCards().NumberOfCardsLeft()} in the stock, "
        + string.Join(", ", Table.coreGame.PlayfieldCards().GetAllCards().Select(static card => $"{card.Name} {card.cardType} {card.suit} {card.faceValue}"));

    /// <summary>One step of a game: a card that fits, else the next of the stock, else the end.</summary>
    public void PlayCard()
    {
        if (Fitting() is { } card)
            Click(card);
        else if (isLucky && Table.IsCardInMotion())
            StepUntil("the cards lie still", static () => !Table.IsCardInMotion());
        else if (isLucky && (Table.currentCardStreak == 0 || StockCard == null) && Wish())
            Step();
        else if (StockCard is { } stock)
            Click(stock);
        else if (Find("over/slide/end/panel/button") is { } end)
            GiveUp(end);
        else
            Step(10);
    }

    /// <summary>The open card of the pile becomes one that fits. Those on the table stay as they were dealt, since games count them.</summary>
    private static bool Wish()
    {
        if (Table.IsCardInMotion() || Table.WastePileCards().TopWasteCard() is not { } top)
            return false;
        var (suit, face) = (top.suit, top.faceValue);
        for (var wish = 0; wish < 4 * Ranks; wish++)
        {
            (top.suit, top.faceValue) = ((Card.Suit)(1 + wish / Ranks), (Card.FaceValue)(1 + wish % Ranks));
            if (Fitting() != null)
                return true;
        }
        (top.suit, top.faceValue) = (suit, face);
        return false;
    }

    /// <summary>Some games ask whether one really wants to.</summary>
    private void GiveUp(Button end)
    {
        Click(end);
        Step(60);
        if (Find("LossAversionView/panel/window/content/cancel") is { } yes)
            Click(yes);
    }

    /// <summary>No other card fits, also not on that one.</summary>
    public static void LetOnlyOneFit(int streak)
    {
        Table.currentCardStreak = streak;
        var open = Table.PlayfieldCards().GetPlayableCards();
        var fitting = Card.IncreaseFaceValue(Table.WastePileCards().TopWasteCard()!.faceValue);
        foreach (var card in Table.PlayfieldCards().GetAllCards())
            card.faceValue = Card.IncreaseFaceValue(Card.IncreaseFaceValue(Card.IncreaseFaceValue(fitting)));
        open[0].faceValue = fitting;
    }

    /// <summary>Wins without luck: each card leaves one that fits, so the streak grows to the end.</summary>
    public void WinCardByCard(float secondsBetween = 0)
    {
        while (!Table.showResults)
        {
            StepUntil("a card can be played", static () => CanPlay || IsGuideSpeaking || Table.showResults);
            if (IsGuideSpeaking)
                FollowGuide();
            if (!CanPlay)
                continue;
            LetOnlyOneFit(0);
            if (Fitting() == null && Table.IsCardInMotion())
            {
                // It fits as soon as the cards lie still, and the pile is no way out.
                Step();
                continue;
            }
            PlayCard();
            Step((int)(secondsBetween / Frame));
        }
    }

    public void TurnStock()
    {
        StepUntil("the cards lie still", static () => CanPlay && !Table.IsCardInMotion());
        Click(StockCard!);
    }

    /// <summary>It may still be coming, or going already.</summary>
    private void CloseOffer()
    {
        const string close = "BoosterOffer/panel/window/close";
        StepUntil("the offer can be closed", () => !LorvaneUpsellBoosterUIController.IsPowerUpDialogOpen() || Find(close) != null);
        if (Find(close) is { } button)
            Click(button);
        StepUntil("the offer goes", static () => !LorvaneUpsellBoosterUIController.IsPowerUpDialogOpen());
    }

    /// <summary>Plays as badly as one can.</summary>
    public void WasteStock(int left = 0)
    {
        WaitForTable();
        while (Table.coreGame.StockCards().NumberOfCardsLeft() > left && StockCard is { } stock)
        {
            Click(stock);
            WaitForTable();
        }
    }

    /// <summary>Begins a level.</summary>
    public void Clear(int cards)
    {
        for (; cards > 0 && !Table.showResults; cards--)
        {
            WaitForTable();
            if (Fitting() is { } card)
                Click(card);
        }
    }

    /// <summary>Wins the level that is dealt, card by card like anybody, but with luck: the stock brings what fits.</summary>
    public void WinLevel()
    {
        WaitForTable();
        isLucky = true;
        PlayLevel();
        isLucky = false;
    }

    /// <summary>From the map to the results, with whatever the guide has to say on the way.</summary>
    public void WinNextLevel()
    {
        ChooseLevel();
        HearGuideOut();
        BeginLevel();
        HearLessonsOut();
        WinLevel();
    }

    /// <summary>Listens to what the guide has to say on the screen before a level, until that can begin. The dog may have buried something before it.</summary>
    public void HearGuideOut()
    {
        for (; ; FollowGuide())
        {
            ComeToLevel(() =>
            {
                if ((Find(StoryGoesOn) ?? Find(Introduced)) is { } next)
                    Click(next);
                return IsGuideSpeaking || IsDigging || Find("play/button") != null;
            });
            if (IsDigging)
            {
                DigUpTreasure();
                StepUntil("the level can begin after the treasure", () => IsGuideSpeaking || Find("play/button") != null);
            }
            if (!IsGuideSpeaking)
                return;
        }
    }

    /// <summary>Lets the guide say what he has to about this table. He takes his time between two lessons, and afterwards covers nothing.</summary>
    public void HearLessonsOut(Action? look = null)
    {
        for (var quiet = 0; quiet < 240; quiet++)
        {
            Step();
            if (!IsGuideSpeaking)
                continue;
            Step(150);
            look?.Invoke();
            FollowGuide();
            quiet = 0;
        }
    }

    /// <summary>Does what the guide asks for, if he asks for anything now.</summary>
    public void FollowGuideOn()
    {
        while (IsGuideSpeaking)
            FollowGuide();
    }

    /// <summary>Taps where the guide wants it, so that he goes.</summary>
    public void FollowGuide()
    {
        if (IsGuideExplaining)
        {
            StepUntil("the guide has explained everything", () =>
            {
                HearStep();
                return !IsGuideExplaining;
            });
            return;
        }
        var entry = LorvaneFtueView.Inst!.cfg!;
        // He takes no taps on other things while he arrives.
        Step(90);
        // An advice ends with what it was about.
        if (!IsGuideSpeaking || LorvaneFtueView.Inst!.cfg != entry)
            return;
        if (entry.forceOnlyClickException == LorvaneFtueCfgDB.CLICK_EXCEPTION_MODE.NONE)
            Click(Find("speaker/slim") == null ? "speaker/bubble" : "speaker/slim");
        else
            ClickWhatIsMeant(GameObject.Find(entry.clickException)!);
        StepUntil("the guide has gone, or says more", () => !IsGuideSpeaking || LorvaneFtueView.Inst!.cfg != entry);
    }

    private void ClickWhatIsMeant(GameObject thing)
    {
        if (thing.GetComponentInChildren<Button>(true) is { } button)
            Click(button);
        else
            Click(thing.GetComponentInChildren<AnimalHabitat3DClickableView>(true)!);
    }

    /// <summary>Takes away what lies on the hazards of a level, so that all of them can be seen.</summary>
    public void UncoverAll()
    {
        Doing = "uncovering the hazards";
        while (Table.coreGame.PlayfieldCards().GetAllCards().ToArray().FirstOrDefault(static card => card.cardType.IsHazardCard() && !card.faceUp) is { } hidden)
        {
            while (hidden.cardsCoveringThisCard.Count > 0)
                hidden = hidden.cardsCoveringThisCard[0];
            Table.RemoveCardFromMyPlayField(hidden);
            hidden.SetVisible(false);
            Table.FlipOpenCoveredCards(hidden);
        }
    }

    public void Dispose()
    {
        Doing = "the end";
        game.Dispose();
        Log.Sink = sink;
        Application.DataFolder = dataFolder;
        CurrentTimeService.DeviceTime = TimeProvider.System;
    }

    public static string NameOf(Component component)
    {
        var path = component.Name;
        for (var parent = component.Transform.Parent; parent != null; parent = parent.Parent)
            path = $"{parent.Name}/{path}";
        return path;
    }

    public void Touch(Card card, int times = 1) => Touch(card, times, $"card {card.Name}");

    /// <summary>Something of the world, without a button.</summary>
    public void Touch(Component thing, int times, string name) => Click(Camera.Main!.WorldToScreen(thing.Transform.Position), times, name);

    /// <summary>For a road that isn't about islands: half of them are walked behind the last one, and the other half there with the next number of CHANCE.</summary>
    /// <param name="level">Where it begins otherwise.</param>
    public static int Wherever(int level, [CallerMemberName] string road = "") =>
        (road.Sum(static letter => letter) + Variation / 1000) % 2 == 0 ? Server.Islands.LevelBehindAll : level;

    /// <summary>The guide's words about the gifts for bringing friends, among the free coins.</summary>
    public const string FriendGifts = "FRIEND_REFERRAL_FREE_COIN_UI";

    /// <summary>As if the player had won all levels before, and had saved some coins. The next visit finds it so.</summary>
    /// <param name="remembersPlace">Whether somebody who has won all islands begins behind them, and not on the last.</param>
    /// <param name="takesGift">Whether the day's gift has been taken, so that it doesn't come before what a test wants to see.</param>
    /// <param name="beach">Whether he began there, like everybody who comes today.</param>
    /// <param name="live">What he has heard and met on the way. If nothing else is said, all that the guide tells everybody.</param>
    public static void Reach(int next, string folder, int seed, HeadlessWindow? window = null, TimeProvider? clock = null, bool takesGift = true, bool knowsAnimals = true,
        bool remembersPlace = true, bool beach = true, Action<int>? live = null)
    {
        using var visit = new RoadPlayer(folder, seed, window, clock);
        visit.StepUntil("the game stands", static () => CanPlay || IsOnMap);
        var player = PlayerData.GetPlayerData();
        foreach (var world in Server.Islands.Worlds)
        {
            Win(world.Track, world.Won(next));
            if (next > world.Before)
                (Lorvane.Inst!.LastPlayedTrack, Lorvane.Inst.LastPlayedLevel) = (world.Track, Math.Min(next - world.Before, world.Levels));
        }
        if (beach)
            Win(PlayfieldDataDB.ONBOARDING_TRACK_ID, IntroIslandTests.Levels);
        player.SyncLocalLevelData();
        if (beach)
        {
            var isKept = false;
            player.SaveNewPlayerOnboardingState(_ => isKept = true);
            visit.StepUntil("the backend knows where he began", () => isKept);
            Islanders.Remove(folder);
        }
        player.NO_ANALYTIC_ChangeCoins(Purse, true, false, false);
        if (knowsAnimals)
            Keeper.SkipLessons();
        // He has met the treasure's dog, too.
        ZuvsTreasurePlayerData.Inst.tutorialPopUpShown.Data = true;
        ZuvsTreasurePlayerData.Inst.Flush();
        Services.Of<ILorvaneFtueController>().FinishCategory(FriendGifts);
        if (beach)
            (live ?? BeachRoad.Remember)(next);
        takesGift &= next >= FirstGiftLevel;
        if (takesGift)
            Locator.Inst.GetRequiredService<LoginStreakNetwork>().Post(_ => takesGift = false);
        visit.StepUntil("the gift is taken", () => !takesGift);
        if (next >= Server.Islands.LevelBehindAll && remembersPlace)
            Services.Of<IPlayerDataWrapper>().SetLastVisitedState(GameStateMachine.State.EndOfWorldMain, true);

        void Win(int track, int levels)
        {
            for (var level = 0; level < levels; level++)
                player.UpdateLevelProgress(track, level, true, level % 2 == 0, level % 3 == 0, true);
        }
    }

    /// <summary>Somebody who has played before starts the game again and comes to the map.</summary>
    public static RoadPlayer Return(string folder, TimeProvider? clock = null, HeadlessWindow? window = null) =>
        Begin(new RoadPlayer(folder, 3, window, clock), static player => player.StepUntil("the map comes", static () => IsOnMap));

    /// <summary>Somebody who has come to this level joins an event, wherever it lies in the harbour.</summary>
    public static RoadPlayer Join<T>(int level, string folder, TimeProvider clock) where T : HubCardBaseView
    {
        Reach(level, folder, 3, clock: clock);
        return Begin(Return(folder, clock), static player =>
        {
            player.FindHub();
            player.FindBoat<T>();
            player.Click("panel/buttons/one");
        });
    }

    /// <summary>Somebody who has come to this level starts the game while there is no hub. All tests share the table that says so.</summary>
    public static void PlayWithoutHub(int level, string folder, TimeProvider clock, Action<RoadPlayer> play)
    {
        Reach(level, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the tables come", static () => LorvaneGlobals.Inst?.eventHubFeatureConfig != null);
        var hub = LorvaneGlobals.Inst!.eventHubFeatureConfig!;
        try
        {
            hub.isEnabled = false;
            player.StepUntil("the map comes", static () => IsOnMap);
            play(player);
        }
        finally
        {
            hub.isEnabled = true;
        }
    }

    /// <summary>The first time the guide says what it is for.</summary>
    public void FindHub()
    {
        Click(HubButton);
        Click("window/content/ok");
    }

    /// <summary>Joins what the harbour offers first, looks at its level, and comes back to the map.</summary>
    public void JoinEvent()
    {
        FindHub();
        Click("panel/buttons/one");
        Click("buttons/go");
        StepUntil("its level can be begun", static () => IsBeforeLevel);
        Click("panel/window/close");
        StepUntil("the map comes back", static () => IsOnMap);
    }

    public void OpenHub()
    {
        Click(HubButton);
        StepUntil("the hub stands", () => Find("Event Hub/panel/close") != null);
    }

    public void CloseHub()
    {
        Click("Event Hub/panel/close");
        StepUntil("the map comes back", static () => IsOnMap);
    }

    /// <summary>Scrolls to it, wherever it lies among other gifts of the inbox.</summary>
    /// <returns>Whether it is there.</returns>
    public static bool LookFor(IInboxMsgModel? gift)
    {
        var rows = InboxUIController.Inst!.RewardTabCtrl!;
        if (rows.GetItemIndex(gift) is not (>= 0 and var row))
            return false;
        rows.loopScroll!.JumpToRow(row);
        return true;
    }

    /// <summary>Looks through the letters for one with this button. Others may lie over it.</summary>
    public void ClickLetter(string path, int times = 1)
    {
        var (list, frames) = (InboxUIController.Inst!.MsgTabCtrl!.loopScroll!, 0);
        StepUntil($"there is a letter with \"{path}\"", () =>
        {
            if (++frames % 120 == 0 && list.Count > 0)
                list.JumpToRow(frames / 120 % list.Count);
            return frames % 120 > 60 && Find(path) != null;
        });
        Click(path, times);
    }

    /// <summary>Goes from shelf to shelf of the open shop until this can be touched. Offers may lie before it.</summary>
    public void FindInShop(string path)
    {
        var frames = 0;
        StepUntil($"the shop shows \"{path}\"", () =>
        {
            if (++frames % 120 == 0 && Buttons().Where(static button => button.Name == "tab(Clone)").ToArray() is { Length: > 0 } tabs)
                Click(tabs[frames / 120 % tabs.Length]);
            return Find(path) != null;
        });
        // The shelves are still moving.
        Step(60);
    }

    /// <summary>Until a card can be played, with all that the guide wants before.</summary>
    public void WaitForTable()
    {
        for (; ; FollowGuide())
        {
            StepUntil("the table takes a card", static () => CanPlay || IsGuideSpeaking);
            if (!IsGuideSpeaking)
                return;
        }
    }

    /// <summary>Who fails on the way leaves no running game to the next test.</summary>
    private static RoadPlayer Begin(RoadPlayer player, Action<RoadPlayer> way)
    {
        try
        {
            way(player);
            return player;
        }
        catch
        {
            player.Dispose();
            throw;
        }
    }

    private void Click(Card card)
    {
        var wasMoving = card.isMoving;
        Click(Camera.Main!.WorldToScreen(card.Transform.Position), 1, $"card {card.Name}{(wasMoving ? " on its way" : "")}");
        Step(10);
    }

    public void Click(Vector2 point, int times, string what)
    {
        Doing = times == 1 ? $"a click on {what}" : $"{times} clicks on {what}";
        clicked = point;
        for (var i = 0; i < times; i++)
            window.Click(point);
        Step(times * 3 + 1);
    }

    /// <summary>A golden Moku fits everything, also a totem that has no lock left to open.</summary>
    private static Card? Fitting()
    {
        var cards = Table.coreGame.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < cards.Count; i++)
            if (Table.CheckCardClearable(cards[i], false, false, false)
                && !(cards[i].cardType == Card.CardType.HazardMultiLock && cards[i].hazardMultiLock!.IsMultiLockUnlocked()))
                return cards[i];
        return null;
    }

    private bool CanTouch(Button button) => CanReach(button) && Sight.CoverOf(button) == null;

    /// <summary>Whether a click would reach it, be it seen or not.</summary>
    private bool CanReach(Button button) => button.IsInteractable() && button.CanRespond() && IsOnTop(button);

    private string TopAt(Vector2 point)
    {
        probe.Position = point;
        EventSystem.Current?.RaycastAll(probe, hits);
        return hits.Count == 0 ? "nothing" : NameOf(hits[0].GameObject!.Transform);
    }

    private bool IsOnTop(Button button)
    {
        probe.Position = PlaceOf(button);
        if (probe.Position.x < 0 || probe.Position.y < 0 || probe.Position.x >= window.Width || probe.Position.y >= window.Height)
            return false;
        EventSystem.Current?.RaycastAll(probe, hits);
        return hits.Count > 0 && hits[0].GameObject!.GetComponentInParent<Button>(true) == button;
    }

    /// <summary>Its middle, or a place beside that, in parts of its size.</summary>
    public static Vector2 PlaceOf(Button button, float right = 0, float up = 0)
    {
        var rect = (RectTransform)button.Transform;
        return ScreenSpace.FromWorld(
            rect.TransformPoint(rect.Rect.center + new Vector2(rect.Rect.width * right, rect.Rect.height * up)), button.GetComponentInParent<Canvas>(true)?.EventCamera);
    }
}
