namespace Tests.Road;

/// <summary>From wherever something is opened, it lies on top of all that is open, and Escape leads back one thing at a time.</summary>
public sealed class OnTopRoadTests : IDisposable
{
    private const int Level = 60;

    /// <summary>Enough for the level, and too little for a booster.</summary>
    private const int Coins = 1900;

    /// <summary>What to touch, the last one only to be found there; then what each Escape leads to.</summary>
    private static readonly (string Way, string Back)[] BeforeLevel =
    [
        ("Coins/panel/counter/buy > Shop/panel/close", "play/button"),
        ("league button/panel/button > League/panel/close", "play/button"),
        ("UI_FreeCoinsButton/panel/button > free coins/panel/window/close", "play/button"),
        ("UI_FreeCoinsButton/panel/button > Coins/panel/counter/buy > Shop/panel/close", "free coins/panel/window/close > play/button"),
        ("Coins/panel/menu > head/about > Profile/panel/window/close", "play/button"),
        ("second/slot/button > window/content/buy > buttons/ok > Shop/panel/close", "BoosterOffer/panel/window/close > play/button"),
    ];

    private static readonly (string Way, string Back)[] AtTable =
    [
        ("second/slot/button > window/content/buy > buttons/ok > Shop/panel/close", "BoosterOffer/panel/window/close > wild/panel/button"),
        ("Coins/panel/menu > window/content/options/help > guide/window/close", "wild/panel/button"),
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-on-top").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void What_is_opened_before_a_level_and_at_the_table_lies_on_top_and_escape_leads_back()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        player.ChooseLevel();
        player.HearGuideOut();
        LeaveCoins();
        GoAndReturn(player, BeforeLevel);
        player.BeginLevel();
        player.WaitForTable();
        LeaveCoins();
        GoAndReturn(player, AtTable);
        player.AssertContent();
    }

    /// <summary>An event sends him from the animals to the clubs, past a map that has news.</summary>
    [Fact]
    public void An_offer_of_the_map_waits_until_he_is_back_from_the_clubs()
    {
        var clock = new Watch(2027, 1, 7);
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.ComeHome();
        player.TakesOffers = true;
        // Who has just learned something is left alone with it.
        foreach (var lesson in LorvaneOnboardingConfig.Inst!.mapTutorialsFromLevel.Keys)
            Services.Of<IFtueDataMgr>().FinishFtue(lesson);
        player.Click("sanctuary button/panel/button");
        player.StepUntil("the animals are there", () => player.Find("Sanctuary/panel/hud/close") != null);
        clock.Pass(TimeSpan.FromDays(4));
        player.Click("Sanctuary/panel/hud/close");
        ClubHudButtonController.Inst!.OnClicked();
        player.StepUntil("there are clubs", () => player.Find("Club Entry/panel/close") != null);
        player.Step(600);
        Assert.False(AnnouncementController.Inst!.IsShowing());
        player.PressBack();
        player.StepUntil("the offer comes", static () => AnnouncementController.Inst!.IsShowing());
    }

    private static void LeaveCoins() => PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(Coins - RoadPlayer.Coins, true, false, false);

    private static void GoAndReturn(RoadPlayer player, (string Way, string Back)[] ways)
    {
        foreach (var (way, back) in ways)
        {
            var steps = way.Split(" > ");
            foreach (var step in steps[..^1])
                player.Click(step);
            ExpectOnTop(player, steps[^1], way);
            foreach (var next in back.Split(" > "))
            {
                player.PressBack();
                ExpectOnTop(player, next, $"{way}, and back");
            }
        }
    }

    /// <summary>It is seen, takes touches, and has come to rest.</summary>
    private static void ExpectOnTop(RoadPlayer player, string button, string way) =>
        player.StepUntil($"{button} lies on top after {way}", () => RoadPlayer.BackButtonPauses == 0 && player.Find(button) != null);
}
