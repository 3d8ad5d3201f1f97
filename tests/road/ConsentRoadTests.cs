using System.Text.Json.Nodes;
using LorvaneGame.GDPR;

namespace Tests.Road;

/// <summary>What the first start asks, by where the player lives.</summary>
public sealed class ConsentRoadTests : IDisposable
{
    private readonly string country = Device.CountryCode;
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-consent").FullName;

    private static PlayerData Player => PlayerData.GetPlayerData();

    private static (bool, int, long) Terms(ITOSPlayerData record) => (record.AgeGatePrivacyPolicyTOSOK, record.TosConsentVersion, record.Timestamp);

    public void Dispose()
    {
        Device.CountryCode = country;
        TestFolder.Remove(folder);
    }

    [Theory]
    [InlineData("BR", "wait back accept/switch go", "True 3, True 3, False -1, ca  ads False")]
    [InlineData("", "accept/switch go", "True 3, True 3, False -1, ca  ads False")]
    [InlineData("US", "yes accept/switch go", "True 3, True 3, False -1, ca True ads False")]
    [InlineData("DE", "agree no", "False -1, False -1, True 3, ca  ads False")]
    [InlineData("FR", "agree yes", "False -1, False -1, True 3, ca  ads True")]
    public void Each_country_is_asked_once_and_the_backend_learns_the_answer(string region, string clicks, string answers)
    {
        Assert.Equal(answers, AnswerAll(region, clicks));

        using var again = new RoadPlayer(folder, 1) { GivesConsent = false };
        again.StepUntil("the game goes on without a question", static () => RoadPlayer.CanPlay);
        Assert.Equal(answers, Describe());
        var escapes = RoadPlayer.BackButtonPauses;
        again.PressBack();
        Assert.Equal(escapes, RoadPlayer.BackButtonPauses);
    }

    /// <summary>Only who presses something keeps the game waiting.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_click_counts_also_while_the_start_makes_way_for_the_game(bool isOnSwitch)
    {
        Device.CountryCode = "BR";
        var window = new HeadlessWindow();
        // The form has come before the game is read.
        using var player = new RoadPlayer(folder, 1, window) { GivesConsent = false, Frame = 0.3f };
        player.StepUntil("the form comes", static () => FirstQuestions.Next?.Name == "switch");
        player.Step(3);
        var (place, start) = (isOnSwitch ? RoadPlayer.PlaceOf(FirstQuestions.Next!) : Vector2.one, EventSystem.Current);
        window.Next(input => input.Pointer = place);
        window.Next(static input => input.Buttons[0] = true);
        if (!isOnSwitch)
        {
            player.StepUntil("the game takes over", () => EventSystem.Current != start);
            return;
        }
        for (var frame = 0; frame < 300 && EventSystem.Current == start; frame++, Thread.Sleep(5))
            player.Step();
        window.Next(static input => input.Buttons[0] = false);
        player.StepUntil("he may go on", static () => FirstQuestions.Next?.Name == "go", 10);
    }

    [Fact]
    public void Nobody_waits_for_a_record_that_the_backend_does_not_have()
    {
        Device.CountryCode = "BR";
        using var player = new RoadPlayer(folder, 1) { GivesConsent = false };
        var begun = Clock.Time;
        player.StepUntil("the form comes", () => player.Find("accept/switch") != null);
        Assert.InRange(Clock.Time - begun, 0, 3);
    }

    [Theory]
    [InlineData("BR", true)]
    [InlineData("US", true)]
    [InlineData("US", false)]
    public void Who_refuses_leaves_and_is_asked_again(string region, bool isAnswered)
    {
        Device.CountryCode = region;
        using var player = new RoadPlayer(folder, 1) { GivesConsent = false };
        player.StepUntil("the form comes", () => player.Find("accept/switch") != null);
        if (!isAnswered)
            RoadPlayer.OnTheWay = static _ => new() { Delay = TimeSpan.FromHours(1) };
        player.PressBack();
        player.Click("leaving/popup/window/buttons/back");
        player.Click("accept/switch");
        player.PressBack();
        player.Click("leaving/popup/window/buttons/leave");
        WaitForNextStart(player, "accept/switch");
        Assert.Equal("False -1, False -1, False -1, ca  ads False", Describe());
    }

    [Theory]
    [InlineData("DE", "pages/agree")]
    [InlineData("BR", "accept/switch")]
    public void The_window_closes_over_a_form_at_once(string region, string button)
    {
        Device.CountryCode = region;
        using var player = new RoadPlayer(folder, 1) { GivesConsent = false };
        player.StepUntil("the form comes", () => player.Find(button) != null);
        player.CloseWindow();
        WaitForNextStart(player, button);
    }

    [Fact]
    public void Who_takes_back_his_consent_leaves_and_is_asked_again()
    {
        Device.CountryCode = "DE";
        using var player = new RoadPlayer(folder, 1) { GivesConsent = false };
        player.Click("agree");
        player.Click("yes");
        player.StepUntil("the first level is dealt", static () => RoadPlayer.CanPlay);
        player.OpenScreen(nameof(PrivacySettingsView));
        player.StepUntil("the settings show", () => player.Find("content/withdraw") != null);
        player.PressBack();
        player.Step(60);
        Assert.True(player.Find("content/withdraw") == null && player.Find("buttons/yes") == null);
        player.OpenScreen(nameof(PrivacySettingsView));
        player.Click("content/withdraw");
        player.Click("buttons/yes");
        WaitForNextStart(player, "pages/agree");
        Assert.False(Player.gdprData.AdsConsentOK);
    }

    [Fact]
    public void Each_at_this_computer_finds_his_own_answer_and_hears_of_one_from_elsewhere()
    {
        Device.CountryCode = "DE";
        using var player = new RoadPlayer(folder, 1) { GivesConsent = false };
        Begin(player, "no");
        Household.LogIn(player, "Marlu", "six shells", "new");
        player.Click("buttons/ok");
        Household.LogIn(player, "Runa", "other shells", "new");
        Household.Agree(player);
        Begin(player, "yes");
        Assert.Equal((true, true), Sharing());

        var later = new PendingGDPRConsent
        {
            AgeGate = true, TermsAndPrivacyVersionAccepted = 3, GameConsent = true, Timestamp = Player.gdprData.Timestamp + 1,
        };
        GDPRNetworkLayer.GDPRNetworkInstance.ProcessGDPRPostRequest(later, static _ => PlayerNetwork.Inst.Get(null, false));
        player.StepUntil("Runa has refused on another device", static () => !Player.gdprData.AdsConsentOK);
        Assert.Equal((false, false), Sharing());

        BringMarluBack(player);
        Assert.Equal((false, false), Sharing());
    }

    /// <summary>The line was gone when he refused in the settings.</summary>
    [Fact]
    public void A_refusal_is_told_before_another_plays()
    {
        Device.CountryCode = "DE";
        using var player = new RoadPlayer(folder, 1) { GivesConsent = false };
        Begin(player, "yes");
        Household.LogIn(player, "Marlu", "six shells", "new");
        player.Click("buttons/ok");
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("gdpr", StringComparison.Ordinal) ? Server.Trouble.NoConnection : null;
        player.OpenScreen(nameof(PrivacySettingsView));
        player.Click("choice/switch");
        player.PressBack();
        player.Step(600);
        Assert.False(IsAllTold());

        RoadPlayer.OnTheWay = null;
        Household.LogIn(player, "Runa", "other shells", "new");
        Household.Agree(player);
        Begin(player, "yes");
        BringMarluBack(player);
        Assert.Equal((false, false), Sharing());
    }

    [Theory]
    [InlineData("BR", "accept/switch go", "True 4, True 3, False -1, ca  ads False")]
    [InlineData("US", "yes accept/switch go", "True 3, True 4, False -1, ca True ads False")]
    [InlineData("DE", "agree yes", "False -1, False -1, True 4, ca  ads True")]
    public void New_terms_are_accepted_once_and_change_no_other_answer(string region, string clicks, string answers)
    {
        AnswerAll(region, clicks);
        using (var player = new RoadPlayer(folder, 1) { GivesConsent = false })
        {
            RaiseTerms();
            player.Click("accept/switch");
            player.Click("go");
            player.StepUntil("the game goes on", static () => RoadPlayer.CanPlay && IsAllTold());
            player.AssertContent();
        }
        using var again = new RoadPlayer(folder, 1) { GivesConsent = false };
        RaiseTerms();
        again.StepUntil("the game goes on without a question", static () => RoadPlayer.CanPlay);
        Assert.Equal(answers, Describe());

        static void RaiseTerms() => RoadPlayer.OnTheWay = static request => request.Path.EndsWith("index", StringComparison.Ordinal)
            ? new() { Instead = new JsonObject { ["privacyConfig"] = new JsonObject { ["VersionOfTermsAndPrivacyPolicy"] = 4 } } } : null;
    }

    private static bool IsAllTold() =>
        Player is { rowData.pendingClientROWConsent: null, ccpaData.pendingClientCCPAConsent: null, gdprData.pendingClientGDPRConsent: null };

    /// <summary>The first start, until a card can be played and the backend knows all.</summary>
    /// <returns>What the game has noted of it.</returns>
    private string AnswerAll(string region, string clicks)
    {
        Device.CountryCode = region;
        using var player = new RoadPlayer(folder, 1) { GivesConsent = false };
        foreach (var click in clicks.Split(' '))
            player.Click(click);
        player.StepUntil("the first level is dealt", static () => RoadPlayer.CanPlay && IsAllTold());
        player.AssertContent();
        return Describe();
    }

    private static void WaitForNextStart(RoadPlayer player, string question) => player.StepUntil("the game has ended, and asks at its next start",
        () => player.Doing.StartsWith("the end", StringComparison.Ordinal) && player.Find(question) != null);

    private static void BringMarluBack(RoadPlayer player)
    {
        var his = Player.userId;
        Household.LogIn(player, "Marlu", "six shells", "go");
        Household.Agree(player);
        player.StepUntil("Marlu is back", () => RoadPlayer.CanPlay && Player.userId != his);
    }

    private static void Begin(RoadPlayer player, string answer)
    {
        player.Click("pages/agree");
        player.Click($"pages/{answer}");
        player.StepUntil("the first level is dealt", static () => RoadPlayer.CanPlay && IsAllTold());
    }

    private static (bool, bool) Sharing() =>
        (AdsConsent.HasUserConsented, Brontal.CorePackage.ConsentApi!.IsGranted(Brontal.PlayerConsentData.DataSharing));

    private static string Describe()
    {
        var (row, ccpa, gdpr) = (Terms(Player.rowData), Terms(Player.ccpaData), Terms(Player.gdprData));
        return $"{row.Item1} {row.Item2}, {ccpa.Item1} {ccpa.Item2}, {gdpr.Item1} {gdpr.Item2}, ca {Player.ccpaData.IsCaResident} ads {Player.gdprData.AdsConsentOK}";
    }
}
