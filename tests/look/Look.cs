using System.Globalization;
using Tests.Road;
using FriendshipChange = LorvaneGame.Network.lorvane.friend_center.change_friendship.FriendshipChange;

namespace Tests.Looking;

/// <summary>Photographs one screen of the running game for a player made to order.</summary>
/// <param name="players">The folders of those who were made before: looking is mostly looking again.</param>
internal sealed class Look(TextWriter output, string album, Dictionary<string, string> players)
{
    private const int Seed = 3;
    private const float Hurried = 0.1f;

    public TextWriter Output { get; } = output;

    public void Take(LookOptions options)
    {
        var folder = Path.Combine(album, NameOf(options.Screen));
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        foreach (var language in options.Languages)
            foreach (var (width, height) in options.Sizes)
                Visit(options, language, new PhotoAlbum(Path.Combine(folder, $"{language} {width}x{height}"), width, height));
    }

    private void Visit(LookOptions options, string language, PhotoAlbum pictures)
    {
        using var window = pictures;
        Device.LanguageCode = language;
        var clock = new ShiftedClock { Ahead = options.Time is { } time ? time - DateTime.UtcNow : TimeSpan.Zero };
        var visit = TestFolder.Copy(options.Player ?? Prepare(options, language, clock));
        File.WriteAllText(Path.Combine(visit, "store.json"), $$"""{"purse":{{options.Money}}}""");
        try
        {
            using var player = new RoadPlayer(visit, Seed, pictures.Window, clock)
            {
                Frame = Hurried, TakesOffers = options.TakesOffers || options.Screen != "map", TakesDailyGifts = !options.TakesOffers,
            };
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            player.Frame = 1f / 60;
            player.Step(30);
            if (options.Screen != "map")
                player.OpenScreen(options.Screen);
            player.Step(60);
            Show(options.Screen);
            foreach (var ((kind, value), next) in options.Steps.Zip([.. options.Steps.Skip(1).Select(static step => step.Kind), ""]))
            {
                Act(player, kind, value, clock, () => Show("on the way"));
                if (kind == "film")
                    Film(player, pictures, Number(value));
                else if (next != "film")
                {
                    player.Step(kind == "wait" ? (int)(Number(value) * 60) : 60);
                    Show($"{kind} {value}");
                }
            }
            foreach (var complaint in player.Complaints.Distinct())
                Output.WriteLine(complaint);

            void Show(string name)
            {
                pictures.Photograph(NameOf(name));
                Output.WriteLine(pictures.Latest);
                foreach (var button in player.Buttons())
                    Output.WriteLine($"    --click \"{string.Join('/', RoadPlayer.NameOf(button).Split('/').TakeLast(3))}\"");
            }
        }
        finally
        {
            TestFolder.Remove(visit);
        }
    }

    /// <summary>A file's name ends somewhere, a script may go on.</summary>
    private static string NameOf(string text) => string.Concat(text.Trim().Replace('/', '-').Take(100));

    /// <summary>The folder of somebody who has come so far and has heard everything that the guide has to say on the map.</summary>
    private string Prepare(LookOptions options, string language, TimeProvider? clock)
    {
        var wish = $"{options.Level} {options.Coins} {options.Time} {language}";
        if (players.TryGetValue(wish, out var known))
            return known;
        var folder = Directory.CreateTempSubdirectory("lorvane-look").FullName;
        players[wish] = folder;
        RoadPlayer.Reach(options.Level, folder, Seed, clock: clock);
        using var player = new RoadPlayer(folder, Seed, clock: clock) { Frame = Hurried, ReadsMessages = true };
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(15);
        player.StepUntil("the guide has shown what is new there", static () => !RoadPlayer.IsGuideExplaining);
        PlayerData.GetPlayerData().NO_ANALYTIC_ChangeCoins(options.Coins - RoadPlayer.Coins, true, false, false);
        player.Step(15);
        return folder;
    }

    private void Act(RoadPlayer player, string kind, string value, ShiftedClock clock, Action show)
    {
        switch (kind)
        {
            case "click" when value.Split(',') is [var x, var y] && float.TryParse(x, out var left) && float.TryParse(y, out var top):
                player.Click(new Vector2(left, Screen.Height - top), 1, value);
                break;
            case "click":
                player.Click(value);
                break;
            case "back":
                player.PressBack();
                break;
            case "offline" or "online":
                RoadPlayer.OnTheWay = kind == "online" ? null : static _ => Server.Trouble.NoConnection;
                break;
            case "play":
                if (!RoadPlayer.IsBeforeLevel)
                    player.ChooseLevel();
                player.HearGuideOut();
                player.BeginLevel();
                player.WaitForTable();
                break;
            case "win":
                player.WinLevel();
                break;
            case "touch":
                player.Click(value, 2);
                break;
            case "restart":
                player.CloseWindow();
                player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
                break;
            case "tomap":
                player.ComeHome(show);
                break;
            case "finish":
                player.PlayLevel();
                break;
            case "friends":
                var island = IslandManager.Inst!.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)!;
                foreach (var one in Server.People.All.Where(one => island.IsLevelInIsland(one.Level)).Take((int)Number(value)))
                    new ChangeFriendshipRequest().SendRequest(FriendshipChange.Invite, one.Id, null);
                break;
            case "later":
                clock.Ahead += TimeSpan.FromMinutes(Number(value));
                CurrentTime.Inst.SetServerTime(clock.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0);
                break;
            case "do":
                Output.WriteLine($"{value} -> {ReflectionUtil.Eval(value) ?? "null"}");
                break;
        }
    }

    /// <summary>Ten pictures a second, for what is over before one looks.</summary>
    private void Film(RoadPlayer player, PhotoAlbum pictures, float seconds)
    {
        for (var shot = 1; shot <= seconds * 10; shot++)
        {
            player.Step(6);
            pictures.Photograph(string.Create(CultureInfo.InvariantCulture, $"film {shot / 10f:0.0}"));
        }
        Output.WriteLine(pictures.Latest);
    }

    private static float Number(string value) => float.Parse(value, CultureInfo.InvariantCulture);

    private sealed class ShiftedClock : TimeProvider
    {
        public TimeSpan Ahead { get; set; }

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + Ahead;
    }
}
