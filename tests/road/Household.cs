namespace Tests.Road;

/// <summary>People who share a computer, and take turns by their names.</summary>
internal static class Household
{
    private const string Menu = "Home Top/Coins/panel/menu";

    /// <summary>Stands beside the very first table.</summary>
    public const string FirstDoor = "Table Hud/Bar/login/panel";

    /// <summary>Begins a game beside those of the others, and comes into their club.</summary>
    /// <returns>Its id.</returns>
    public static string MoveIn(string folder, TimeProvider clock, string name, int level, string? club)
    {
        using (var player = new RoadPlayer(folder, 3, clock: clock) { ReadsMessages = true })
        {
            player.StepUntil("the game stands", static () => RoadPlayer.CanPlay || RoadPlayer.IsOnMap);
            TakeTurn(player, name, "new", () => RoadPlayer.CanPlay && player.IsUndisturbed && Services.Of<IBrontalService>().Name == name);
        }
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        using (var player = RoadPlayer.Return(folder, clock))
            return ClubMember.Join(player, club);
    }

    /// <summary>From the map to the map of somebody else. Whoever does it reads messages.</summary>
    public static void TakeTurn(RoadPlayer player, string name, string id) =>
        TakeTurn(player, name, "go", () => RoadPlayer.IsOnMap && PlayerData.GetPlayerData().userId == id);

    /// <param name="button">"go", or "new" for a name that nobody has yet.</param>
    public static void LogIn(RoadPlayer player, string name, string passphrase, string button)
    {
        Open(player);
        (Sole<AccountLoginDialogView>.Inst!.nameField!.Text, Sole<AccountLoginDialogView>.Inst.passphraseField!.Text) = (name, passphrase);
        player.Click($"content/{button}");
        player.Step(60);
    }

    /// <summary>To the question, and to the restart.</summary>
    public static void Agree(RoadPlayer player)
    {
        player.Click("buttons/yes");
        player.Step(60);
        player.Click("buttons/ok");
    }

    /// <summary>Unless he has done so himself.</summary>
    public static void SignOut(RoadPlayer player)
    {
        Open(player);
        if (player.Find("content/out") is { } way)
            player.Click(way);
        player.Click("panel/window/close");
        player.Step(60);
    }

    private static void TakeTurn(RoadPlayer player, string name, string button, Func<bool> isThere)
    {
        LogIn(player, name, "six shells", button);
        player.StepUntil($"{name} plays", () =>
        {
            // On a Sunday the day's gift is a chest.
            if ((player.Find("buttons/yes") ?? player.Find("chest/panel/exit")) is { } way)
                player.Click(way);
            return isThere();
        }, 120);
    }

    /// <summary>By the menu, or in the very first game by its own button. During any other that leads to nobody else.</summary>
    private static void Open(RoadPlayer player)
    {
        if (player.Find(FirstDoor) is { } door)
            player.Click(door);
        else if (!RoadPlayer.IsOnMap)
            player.OpenScreen(nameof(AccountLoginDialogView));
        player.StepUntil("names can be typed", () =>
        {
            if (player.Find("content/go") != null)
                return true;
            // News may come between.
            if ((player.Find("options/account") ?? player.Find(Menu)) is { } way)
            {
                player.Click(way);
                player.Step(60);
            }
            return false;
        });
        Assert.Null(player.Find(Menu));
    }
}
