namespace Tests.Road;

/// <summary>Two people at one computer, and links that bring a player something.</summary>
public sealed class AccountRoadTests : IDisposable
{
    private const int Level = 30;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-accounts").FullName;

    public void Dispose()
    {
        Application.StartLink = "";
        TestFolder.Remove(folder);
    }

    [Fact]
    public void Each_comes_back_to_the_own_save_and_nobody_reads_what_opens_it()
    {
        HashSet<string> secrets = ["six shells", "other shells"];
        List<string> log = [];
        Action<LogEntry> listen = entry => log.Add($"{entry.Message} {entry.StackTrace}");
        Log.Written += listen;
        using (var player = RoadPlayer.AtLevel(Level, folder, 3))
        {
            LogIn(player, "Marlu", "six shells", "new");
            player.Click("buttons/ok");
            PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(77, true, false, false);
            var coins = RoadPlayer.Coins;
            LorvaneFtueSequenceController.Inst!.tutorialState = LorvaneFtueType.NoTutorial;
            Services.Of<ILocalSeasonalEventDataManager>().SetScore(500, "summer");
            NoteSecrets(secrets);

            // Who closes the dialog before it has answered stays who he is, and may try again.
            RoadPlayer.OnTheWay = static _ => new Server.Trouble { Delay = TimeSpan.FromSeconds(1.5) };
            LogIn(player, "Runa", "other shells", "new");
            player.Click("panel/window/close");
            player.Step(240);
            Assert.Null(player.Find("buttons/yes"));
            RoadPlayer.OnTheWay = null;
            LogIn(player, "Runa", "other shells", "new");
            Agree(player);
            player.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
            Assert.Equal((1, 2500), (Lorvane.Inst!.GetUnlockedLevel(0), RoadPlayer.Coins));
            Assert.True(Lorvane.Inst.IsTutorialLevels());
            Assert.Equal(0, Services.Of<ILocalSeasonalEventDataManager>().GetScore("summer"));

            LogIn(player, "marlu", "six shellz", "go");
            player.Click("panel/window/close");
            player.Step(60);
            LogIn(player, "marlu", "six shells", "go");
            Agree(player);
            player.StepUntil("Marlu is back", static () => RoadPlayer.IsOnMap);
            NoteSecrets(secrets);
            Assert.Equal((Level, coins), (Lorvane.Inst!.GetUnlockedLevel(0), RoadPlayer.Coins));
            player.ChooseLevel();
            player.BeginLevel();
            player.AssertContent();
        }
        Log.Written -= listen;
        Assert.True(secrets.Count > 4);
        Assert.DoesNotContain(log, told => secrets.Any(told.Contains));
        // While the game runs, its files come and go. The backend's own keys lie in a file that nobody else may open.
        var files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Where(static file => Path.GetFileName(file) != "keys.json");
        Assert.DoesNotContain(files, file => IsReadable(file, secrets));
    }

    [Fact]
    public void A_guest_is_asked_twice_before_leaving_a_save_without_a_name()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        LogIn(player, "Marlu", "six shells", "new");
        player.Click("buttons/ok");
        // Somebody else's islands, which have no name yet.
        LogIn(player, "Runa", "other shells", "new");
        Agree(player);
        player.StepUntil("Runa begins", static () => RoadPlayer.CanPlay);
        Services.Of<IAuthenticationService>().ResetWithoutRestart();
        Services.Of<IAuthenticationService>().CachePlayerHashedUUID("nobody", false);

        LogIn(player, "Marlu", "six shells", "go");
        player.Click("buttons/no");
        player.Step(60);
        Assert.Null(player.Find("buttons/yes"));
        player.PressBack();
        player.Step(60);
        Assert.True(player.Find("panel/window/close") == null && player.Find("buttons/yes") == null);
        LogIn(player, "Marlu", "six shells", "go");
        player.Click("buttons/yes");
        player.Step(60);
        Agree(player);
        player.StepUntil("Marlu is back", static () => RoadPlayer.IsOnMap);
    }

    [Fact]
    public void A_quest_link_fills_the_place_for_its_quest()
    {
        RoadPlayer.Reach(Level, folder, 3);
        Application.StartLink = "lorvane://open?cid=quest-beach";
        using var player = new RoadPlayer(folder, 3);
        player.Click("buttons/yes");
        player.StepUntil("the quest has begun", static () => GoalSyncNamespace.Inst.GetSlotData(GoalSlotKeys.DEEPLINK)?.CurrentGoalId == "quest-beach");
        player.AssertContent();
    }

    [Fact]
    public void A_gift_comes_once_by_its_link()
    {
        RoadPlayer.Reach(Level, folder, 3);
        Application.StartLink = "lorvane://open?cid=gift-beach&from=mail";
        foreach (var gift in (int[])[500, 0])
        {
            using var player = new RoadPlayer(folder, 3);
            player.StepUntil("the gift is offered", () => player.Find("buttons/ok") != null);
            var coins = RoadPlayer.Coins;
            player.Click("buttons/ok");
            player.Step(180);
            player.Click("buttons/ok");
            player.ExpectCoins(coins + gift);
        }
    }

    [Fact]
    public void A_gift_that_got_stuck_comes_when_its_link_is_opened_again()
    {
        using var player = RoadPlayer.AtLevel(Level, folder, 3);
        var coins = RoadPlayer.Coins;
        RoadPlayer.LoseAnAnswer("reward/claim");
        for (var visit = 0; visit < 2; visit++)
        {
            Application.OpenLink("lorvane://open?cid=gift-beach");
            player.Step(10);
            // Somebody impatient is offered it once all the same.
            Application.OpenLink("lorvane://open?cid=gift-beach");
            player.Step(60);
            player.Click("buttons/ok");
            player.Step(180);
            player.Click("buttons/ok");
            player.Step(180);
            Assert.Null(player.Find("buttons/ok"));
        }
        player.ExpectCoins(coins + 500);
    }

    [Theory]
    [InlineData("lorvane://open?cid=nothing-like-it", true)]
    [InlineData("lorvane://open?cid=<script>DeepLink.Inst.Dispose()</script>", true)]
    [InlineData("lorvane://open?cid=gift-refill", true)]
    [InlineData("https://elsewhere.example/?gift=1", false)]
    [InlineData("not a link : at all", false)]
    public void Other_links_bring_nothing(string link, bool isAnswered)
    {
        RoadPlayer.Reach(Level, folder, 3);
        Application.StartLink = link;
        using var player = RoadPlayer.Return(folder);
        player.Step(300);
        Assert.Equal(isAnswered, player.Find("buttons/ok") != null);
    }

    private static void NoteSecrets(HashSet<string> secrets)
    {
        secrets.Add(PlayerData.GetPlayerData().lorvaneAccessToken);
        secrets.Add(DeploymentSettings.Inst.requestSigningKey);
        secrets.UnionWith(Services.Of<IAuthenticationService>().LinkedIdentifiers.Select(static one => one.IdentifierValue));
    }

    private static bool IsReadable(string file, IEnumerable<string> secrets)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        using var reader = new StreamReader(stream, System.Text.Encoding.Latin1);
        return secrets.Any(reader.ReadToEnd().Contains);
    }

    private static void LogIn(RoadPlayer player, string name, string passphrase, string button)
    {
        player.OpenScreen(nameof(AccountLoginDialogView));
        player.StepUntil("names can be typed", () => player.Find($"content/{button}") != null);
        Assert.Null(player.Find("Home Top/Coins/panel/menu"));
        (Sole<AccountLoginDialogView>.Inst!.nameField!.Text, Sole<AccountLoginDialogView>.Inst.passphraseField!.Text) = (name, passphrase);
        player.Click($"content/{button}");
        player.Step(60);
    }

    /// <summary>To the question, and to the restart.</summary>
    private static void Agree(RoadPlayer player)
    {
        player.Click("buttons/yes");
        player.Step(60);
        player.Click("buttons/ok");
    }
}
