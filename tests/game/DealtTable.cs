using System.Diagnostics;

namespace Tests.Game;

/// <summary>The whole card game with its services, but without a picture, and with cards that only move as the game moves
/// them. It deals levels and lets a test play them.</summary>
internal sealed class DealtTable : IDisposable
{
    /// <summary>What runs beside the frames, as the search for a deal, may need so long on a busy machine.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly Action<LogEntry> sink = Log.Sink;
    private readonly OwnFolder folder = new();
    private readonly Host host = new(new HeadlessWindow());
    private readonly LorvaneOnboardingConfig onboarding;
    private readonly int firstLevelWithStars;
    private readonly int firstLevelWithUndo;

    /// <param name="replace">Services of the test's own.</param>
    /// <param name="hasStars">Shows the HUD with its stars, whose streak meter pays coins of its own.</param>
    public DealtTable(Action<IServiceContainer>? replace = null, bool hasStars = false)
    {
        Log.Sink = entry =>
        {
            if (entry.Type is LogType.Exception or LogType.Error)
                Errors.Add($"{entry.Message} {entry.StackTrace}");
        };
        GameContent.Open();
        replace?.Invoke(Locator.Inst.GetRequiredService<IServiceContainer>());
        new GameObject("Globals").AddComponent<LorvaneGlobals>();
        new GameObject("Info").AddComponent<LorvaneActiveGameInfo>();
        new GameObject("Entry").AddComponent<LorvaneLoadPlayfield>();
        Game = new GameObject("Game").AddComponent<Lorvane>();
        Game.cardsRoot = new GameObject("Cards").Transform;
        Game.cardsRoot.LocalPosition = new Vector3(0, -0.3f, 12.5f);
        Game.cardTemplate = Resources.Load<GameObject>("cards/card");
        Game.splitCardTemplate = Resources.Load<GameObject>("cards/split-card");
        onboarding = LorvaneOnboardingConfig.Inst!;
        firstLevelWithStars = onboarding.startLevelToShowGoldStarStreakForRegularFlow;
        onboarding.startLevelToShowGoldStarStreakForRegularFlow = hasStars ? 1 : 0;
        (firstLevelWithUndo, onboarding.startLevelToShowUndoForRegularFlow) = (onboarding.startLevelToShowUndoForRegularFlow, 1);
        Game.miniMokuCardTemplate = Resources.Load<GameObject>("cards/mini-moku");
        if (hasStars)
            EngineObject.Instantiate(Resources.Load<GameObject>("hud/table"));
        Lorvane.savedData = new SavedData();
        Lorvane.myActivePowerUps = PowerUp.PowerUpType.None;
        Lorvane.currentLevelText = 1;
        Lorvane.trackId = 0;
    }

    public Lorvane Game { get; }

    public List<string> Errors { get; } = [];

    public static PlayfieldData Level(int number) => LorvaneGlobals.Inst!.playfieldDataDB!.MainTrackPlayfields[number - 1];

    public void Step(float seconds = Clock.MaxDelta) => host.Step(seconds);

    public void StepFor(float seconds, float frame = Clock.MaxDelta)
    {
        for (var end = Clock.Time + seconds; Clock.Time < end;)
            Step(frame);
    }

    public void Deal(PlayfieldData level, long bet = 3000)
    {
        MakeCards();
        Game.isInGame = true;
        Game.entryCost = bet;
        Game.PrepareDealThenDeal(level);
        StepUntil(() => Game is { isPlayingGame: true, dealing: false });
    }

    public void MakeCards()
    {
        var isNew = !Game.HasDeckBeenInitializedAtLeastOnce();
        if (Game.InitDeck() is { } making)
            StepUntil(() => making.IsDone);
        if (!isNew)
            return;
        foreach (var animator in Game.cardsRoot!.GetComponentsInChildren<Animator>(true))
            animator.Enabled = false;
        foreach (var particles in Game.cardsRoot!.GetComponentsInChildren<ParticleSystem>(true))
            particles.Enabled = false;
    }

    /// <summary>The whole way from the choice of a level to a table that can be played.</summary>
    public void Enter(PlayfieldData level, int miniMokus = 0, int countdown = 0)
    {
        var type = miniMokus > 0 ? LorvaneActiveGameInfo.LorvaneGameType.SeasonalEvent : LorvaneActiveGameInfo.LorvaneGameType.Normal;
        LorvaneLoadPlayfield.Inst!.LoadPlayfield(level, type, "", miniMokus, countdown);
        StepUntil(() => Game is { isPlayingGame: true, dealing: false } && !Game.IsStartingGame);
    }

    /// <summary>Clears open cards one after another, each made plain and to fit, and tells what each paid.</summary>
    public List<long> PlayRun(int cards)
    {
        List<long> paid = [];
        for (var i = 0; i < cards; i++)
        {
            var card = Game.PlayfieldCards().GetPlayableCards()[0];
            card.bonusCard = false;
            card.faceValue = Card.IncreaseFaceValue(Game.WastePileCards().TopWasteCard()!.faceValue);
            var before = Game.streakBonus;
            Assert.True(Game.CheckCardClearable(card, true, false, false));
            paid.Add(Game.streakBonus - before);
        }
        return paid;
    }

    /// <summary>In seconds of the game, to a hundredth.</summary>
    public float TimeUntil(Func<bool> condition)
    {
        var start = Clock.Time;
        for (var frames = 2000; !condition() && frames > 0; frames--)
            Step(0.01f);
        return (float)(Clock.Time - start);
    }

    /// <summary>Touches need a camera. Without one nothing is drawn, which is faster.</summary>
    public TouchRef TouchOn(Card card)
    {
        if (!Camera.Main.Exists())
            new GameObject("Camera") { Tag = "MainCamera" }.AddComponent<Camera>().FieldOfView = 20;
        return new TouchRef(Camera.Main!.WorldToScreen(card.root.Position));
    }

    public void StepUntil(Func<bool> condition, int frames = 500)
    {
        for (var start = Stopwatch.GetTimestamp(); !condition(); frames--)
        {
            Assert.True(frames > 0 || Stopwatch.GetElapsedTime(start) < Patience, $"It never happened. {string.Join("\n", Errors)}");
            if (frames <= 0)
                Thread.Sleep(5);
            Step();
        }
    }

    public void AssertNoErrors() => Assert.True(Errors.Count == 0, string.Join('\n', Errors));

    /// <summary>The player can make the next move.</summary>
    public void AssertGoesOn()
    {
        Assert.True(Game.isPlayingGame && Game.ShouldCheckInput());
        AssertNoErrors();
    }

    public void Dispose()
    {
        // The next test reads the same configuration.
        onboarding.startLevelToShowGoldStarStreakForRegularFlow = firstLevelWithStars;
        onboarding.startLevelToShowUndoForRegularFlow = firstLevelWithUndo;
        host.Dispose();
        folder.Dispose();
        Log.Sink = sink;
        Lorvane.savedData = null;
    }
}
