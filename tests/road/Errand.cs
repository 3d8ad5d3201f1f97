namespace Tests.Road;

/// <summary>What somebody goes out for: the way from the map, and behind it whatever he can get, the most wanted first.</summary>
internal sealed record Errand(string Name, string[] Way, string[] Wishes)
{
    private const string Club = "club button/panel/button";

    /// <summary>So often one does the same thing in one go.</summary>
    private const int Most = 3;

    /// <summary>So many looks without anything to do mean that all is done.</summary>
    private const int Patience = 8;

    /// <summary>What leads on wherever one is.</summary>
    private static readonly string[] Onwards =
    [
        "Introduction/panel/window/content/ok", "story/go on", "play/button", "buttons/next", "panel/collect/button", "reward/panel/exit", "chest/panel/exit",
        "film cards/panel/on", "StoreSheet/panel/window/content/buy", "content/buttons/ok", "buttons/yes",
    ];

    /// <summary>What there is to do among others, in the order of a day.</summary>
    public static readonly Errand[] Daily =
    [
        new("friends", [Runner.Door], ["plank/asks/yes", "helped(Clone)/take", "needs(Clone)/send", "take/ask", "signs/invites", "signs/gifts"]),
        new("relay", [Runner.Door, "relay/sign"], [Runner.Chest, "stage/play", "relay/go", "relay/watch", "Runners/panel/window/content/go", "rows/runner(Clone)", "free/go"]),
        new("film", ["UI_FreeCoinsButton/panel/button"], ["film cards/panel/two", "window/films/watch"]),
        new("league", ["league button/panel/button"], ["League End/panel/continue", "League Change/panel/window/content/ok", "runner-up/add", "row(Clone)/body"]),
        new("club", [Club], ["banner(Clone)/join", "village/house"]),
        new("chat", [ClubMember.Chat], ["more/picker/choice(Clone)", "window/send", "message(Clone)/reactions/more"]),
        new("gifts", [Club, "shop/panel/button"], ["gifts/free/tap", "sheet/thank", "bundles/bundle(Clone)/price"]),
        new("race", [Club, "race/panel/button"], ["prize/take", "choices/risky", "best/button", "bad/button", "Race Lobby(Clone)/come", "whole/sail", "whole/shield", "whole/attack"]),
        new("gold", [Club, "gold-rush/way"], ["content/collect", "places/tile(Clone)", "panel/window/play"]),
        new("season", ["dig button/panel/button"], ["bottom/play"]),
        new("letters", ["inbox button/panel/button"], ["event-end/ok", "buttons/collect", "letters-tab", "rewards-tab"]),
        new("shop", ["Coins/panel/counter/buy"], ["face/price", "StoreSheet/panel/window/close"]),
    ];

    /// <summary>Who has had enough of others founds a club of his own.</summary>
    public static readonly Errand Farewell = new("farewell", [Club, "village/house"], ["Club Founding/panel/window/content/create", "Club Entry/panel/create", "buttons/leave"]);

    /// <param name="touch">Clicks on a button and remembers it.</param>
    /// <param name="play">Plays what lies on the table.</param>
    /// <returns>Whether there was a way.</returns>
    public bool Run(RoadPlayer player, Random random, Action<Jorn.V1_1.BetterButton> touch, Action play)
    {
        var done = new Dictionary<string, int>();
        var gone = 0;
        for (var looks = 0; looks < Patience; looks++)
        {
            player.Step(40);
            FillIn();
            if (RoadPlayer.IsGuideSpeaking)
                player.FollowGuide();
            else if (RoadPlayer.CanPlay)
                play();
            else if (Next(player, gone, done) is { } next)
            {
                gone += gone < Way.Length && next == Way[gone] ? 1 : 0;
                done[next] = done.GetValueOrDefault(next) + 1;
                touch(random.GetItems([.. player.Buttons().Where(button => RoadPlayer.NameOf(button).EndsWith(next, StringComparison.Ordinal))], 1)[0]);
            }
            else if (gone == 0)
                return false;
            else
                continue;
            looks = 0;
        }
        return gone == Way.Length;
    }

    private string? Next(RoadPlayer player, int gone, Dictionary<string, int> done) => Way.Skip(gone).Take(1).Concat(gone < Way.Length ? [] : Wishes).Concat(Onwards)
        .FirstOrDefault(wish => done.GetValueOrDefault(wish) < Most && player.Find(wish) != null);

    private static void FillIn()
    {
        foreach (var field in SceneManager.FindComponents<InputField>().Where(static field => field.Text == ""))
            field.Text = "Seven Palms";
    }
}
