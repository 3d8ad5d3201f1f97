/*
 * Leads a RoadPlayer through friendships and relays by the buttons a player would use, for tests
 * that need a relay in a certain state. MakeFriends comes first, because BeginRelay picks from the
 * confirmed friends; then Run plays on to the chest, or ComeToTurn stops at the player's turn.
 * BeAsked goes round the screen and writes requests into the backend's database, and BeRefused
 * uses it to provoke one refusal after another. Nothing is kept here between calls: the state lies
 * in the game, the folder and the clock that the caller hands in. Where a look is given, it is
 * called with a label whenever a screen worth seeing has settled.
 */
namespace Tests.Road;

/// <summary>Somebody who has friends, and runs relays with them.</summary>
internal static class Runner
{
    /// <summary>On the map.</summary>
    public const string Door = "friends button/panel/button";

    /// <summary>Takes what a relay has brought.</summary>
    public const string Chest = "chest/open";

    private const string Accept = "plank/asks/yes", Introduced = "Introduction/panel/window/content/ok", Understood = "content/buttons/ok";

    private static int Friends => Services.Of<IFriendshipTracker>().GetConfirmedFriends().Count;

    /// <summary>Says yes to the two who wait for an answer.</summary>
    public static void MakeFriends(RoadPlayer player, Action<string>? look = null)
    {
        player.Click("signs/invites");
        player.StepUntil("somebody wants to be a friend", () => player.Find(Accept) != null);
        player.Step(30);
        look?.Invoke("invites");
        player.Click(Accept);
        // Both requests answer to the same path. Only when one friend is counted does the button
        // found there belong to the second request, and not to the one just answered.
        player.StepUntil("the other one is left", () => Friends == 1 && player.Find(Accept) != null);
        player.Click(Accept);
        player.StepUntil("both are friends", static () => Friends == 2);
    }

    /// <summary>Asks a friend, whose answer comes later.</summary>
    public static void BeginRelay(RoadPlayer player, Action<string>? look = null)
    {
        player.Click("relay/sign");
        player.StepUntil("relays are explained", () => player.Find(Introduced) != null);
        player.Step(60);
        look?.Invoke("relays explained");
        player.Click(Introduced);
        player.Click("free/go");
        player.StepUntil("friends can be chosen", () => player.Find("rows/runner(Clone)") != null);
        player.Step(40);
        look?.Invoke("who runs");
        player.Click("rows/runner(Clone)");
        player.Click("Runners/panel/window/content/go");
        player.Step(60);
        look?.Invoke("asked");
    }

    /// <summary>Runs until the chest can be opened.</summary>
    /// <param name="wait">Lets the friend do something.</param>
    public static void Run(RoadPlayer player, Action wait, Action<string>? look = null)
    {
        // Every round waits, then either plays the player's own leg or helps the relay along, and
        // looks for the chest again. If the chest is there from the start, nothing happens at all.
        for (var steps = 0; player.Find(Chest) == null; steps++)
        {
            // A relay that is stuck fails after 60 rounds with a description of the screen instead
            // of running for ever.
            Assert.True(steps < 60, $"The relay doesn't end: {player.Describe()}");
            player.Step(90);
            look?.Invoke($"relay {steps}");
            if (player.Find("stage/play") is { } turn)
                Play(player, turn, look);
            else
                GoOn(player, wait);
        }
    }

    /// <summary>Opens the relay and lets the friend run, until the player can.</summary>
    public static Jorn.V1_1.BetterButton ComeToTurn(RoadPlayer player, Action wait)
    {
        // Goes the same way as Run, but hands back the button without clicking it, so the caller
        // decides what happens on the turn. If it is there in the first round, the friend isn't
        // asked to do anything.
        for (var steps = 0; steps < 60; steps++)
        {
            player.Step(90);
            if (player.Find("stage/play") is { } turn)
                return turn;
            GoOn(player, wait);
        }
        throw new InvalidOperationException($"The turn doesn't come: {player.Describe()}");
    }

    /// <summary>These people want to run with the player, and think better of it within a minute.</summary>
    public static void BeAsked(string folder, Watch clock, params IEnumerable<string> people)
    {
        var rules = new Server.RelayRules(Path.Combine(Resources.Folder, "data", "tables"));
        // The same database that the backend of this folder uses, so the requests exist without
        // anybody having clicked.
        using var store = Server.Store.Open(Path.Combine(folder, "backend", "backend.db"), []);
        foreach (var person in people)
        {
            // The person asks and the player is the one asked. The time comes from the test's
            // clock, so the minute until the answer passes only when that clock is moved on.
            var relay = Server.Relay.Begin(person, Services.Of<IFriendChallengeUIManager>().MyTuid(), 2, clock.GetUtcNow(), rules);
            (relay.AnswersAt, relay.Answer) = (relay.Requested.AddMinutes(1), Server.Relay.Canceled);
            relay.Save(store);
        }
    }

    /// <summary>Whatever can keep a relay from beginning, one after the other.</summary>
    public static void BeRefused(RoadPlayer player, string folder, Watch clock, Action<string> look)
    {
        const string chosen = "Runners/panel/window/content/go", asked = "relay/go";
        string[] friends = [.. Services.Of<IFriendshipTracker>().GetConfirmedFriendIds()];
        player.Click("relay/sign");
        player.StepUntil("relays are explained", () => player.Find(Introduced) != null);
        player.Click(Introduced);
        player.Click("free/go");
        player.StepUntil("friends can be chosen", () => player.Find("rows/runner(Clone)") != null);
        player.Click("rows/runner(Clone)");
        // Somebody who can still be asked has to be kept out of the requests below. Otherwise the
        // refusal could come from his own relay and not from the number of them.
        var runner = friends.First(static friend => Services.Of<IFriendChallengeUIManager>().CanRequestANewChallenge(friend) == CanRequestChallengeState.Available);
        // Friends come first and other people fill up to five, without anybody twice. With two
        // friends, one of them the runner, that makes one friend and four others.
        BeAsked(folder, clock, friends.Union(Server.People.All.Select(static person => person.Id)).Where(one => one != runner).Take(5));
        Refuse(chosen, "all places are taken");
        player.Click("Runners/panel/window/close");
        player.Step(60);
        look("five relays");
        // Stops every request for one attempt. It is lifted right after, so that the next refusal
        // comes from the backend and not from the line.
        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        Refuse(asked, "no connection");
        RoadPlayer.OnTheWay = null;
        // BeAsked lets the requests be canceled after one minute, so two minutes are enough for
        // the backend to find them taken back.
        clock.Pass(TimeSpan.FromMinutes(2));
        Refuse(asked, "taken back");
        player.Step(60);
        look("nobody asks any more");
        player.Click("free/go");
        player.StepUntil("friends can be chosen again", () => player.Find("rows/runner(Clone)") != null);
        player.Click("rows/runner(Clone)");
        // The friend is chosen before he gets a relay of his own. In the other order the list
        // might no longer offer him, and the refusal would never be reached.
        BeAsked(folder, clock, friends);
        Refuse(chosen, "runs already");
        look("who runs already");

        // Clicks, waits for the message, shows it and closes it again. The steps at the end let
        // the window go before the next click.
        void Refuse(string button, string why)
        {
            player.Click(button);
            player.StepUntil($"it is said: {why}", () => player.Find(Understood) != null);
            player.Step(40);
            look(why);
            player.Click(Understood);
            player.Step(40);
        }
    }

    private static void GoOn(RoadPlayer player, Action wait)
    {
        // A relay that can be started comes before one that can only be watched. With neither on
        // the screen it is the friend's move, so the caller's wait is run and time passes.
        if ((player.Find("relay/go") ?? player.Find("relay/watch")) is { } relay)
            player.Click(relay);
        else
        {
            wait();
            player.Step(300);
        }
    }

    private static void Play(RoadPlayer player, Jorn.V1_1.BetterButton turn, Action<string>? look)
    {
        player.Click(turn);
        player.BeginLevel();
        player.WaitForTable();
        look?.Invoke("table");
        player.WinLevel();
        player.Step(200);
        look?.Invoke("results");
        player.Click("window/close");
        // Run looks for the chest or the next turn on the relay's own window, so it has to be open
        // again before this returns.
        player.StepUntil("the relay comes back", () => player.Find("Relay/panel/close") != null);
    }
}
