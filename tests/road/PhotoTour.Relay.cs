/*
 * Shows what friends do together: a whole relay, the pages of a player with many friends, and a
 * relay that is refused. The relay tests first bring a game forward with a fixed clock, then open
 * the same folder with that clock and leave most of the play to Runner. Runner receives the
 * album's camera as a delegate and takes pictures along the way. ManyFriends instead writes
 * friendships straight into the backend's store before it opens the pages.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>Two friends run a relay, from the first invitation to the second round.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    [View(2560, 1080, "fr")]
    public void Relay(int width, int height, string language)
    {
        using var album = OpenAlbum("relay", width, height, language);
        var clock = new Watch(2026, 12, 28);
        RoadPlayer.Reach(21, folder, 3, album.Window, clock);
        using var player = new RoadPlayer(folder, 3, album.Window, clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        album.Photograph("map");
        player.Click(Runner.Door);
        player.Step(90);
        album.Photograph("nobody yet");
        Runner.MakeFriends(player, album.Photograph);
        player.Click("signs/friends");
        player.Step(60);
        album.Photograph("friends");
        Runner.BeginRelay(player, album.Photograph);
        var shots = 0;
        // Runner gets a way to let time pass, 15 seconds a call, on the clock the player was made
        // with. The counter puts 01, 02 and so on before each name, so the pictures sort in the
        // order they were taken.
        Runner.Run(player, () => clock.Pass(TimeSpan.FromSeconds(15)), name => album.Photograph($"{++shots:00} {name}"));
        album.Photograph("chest");
        player.Click(Runner.Chest);
        // The way out of the chest can be found only once it has been emptied, so it serves as the
        // sign to go on.
        player.StepUntil("the chest has been emptied", () => player.Find("chest/panel/exit") != null);
        player.Step(60);
        album.Photograph("opened");
        player.Click("chest/panel/exit");
        // Twelve pictures, 40 steps apart, cover the 480 steps after the chest closes.
        for (var shot = 1; shot <= 12; shot++)
        {
            player.Step(40);
            album.Photograph($"next round {shot}");
        }
        player.AssertContent();
    }

    /// <summary>All pages of somebody who has many friends and asks for more.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 540, "de")]
    [View(2560, 1080, "de")]
    public void ManyFriends(int width, int height, string language)
    {
        using var album = OpenAlbum("many friends", width, height, language);
        using var player = RoadPlayer.AtLevel(60, folder, 3, album.Window);
        PlayerData.GetPlayerData().playerName = "Mona";
        ClubMember.Join(player);
        // Done before the door is opened, so that the pages are first shown with the friendships
        // already stored.
        BefriendMany();
        player.Click(Runner.Door);
        foreach (var page in new[] { "friends", "suggested", "invites", "gifts" })
        {
            player.Click($"signs/{page}");
            player.Step(120);
            album.Photograph(page);
            // The condition on the page lets this loop run for the suggested people only. Five of
            // them are invited after that page's picture, and before the pages of invites and
            // gifts are visited.
            for (var asked = 0; page == "suggested" && asked < 5; asked++)
            {
                player.Click("stranger/invite");
                player.Click("buttons/ok");
                player.Step(30);
            }
        }
        player.AssertContent();
    }

    /// <summary>A few of each club, so that others are left to meet there. Who has asked already is known to him.</summary>
    private void BefriendMany()
    {
        // The player's own id comes from the running game's services, so a player must have been
        // started before this is called.
        var (own, now) = (Services.Of<IFriendChallengeUIManager>().MyTuid(), RoadPlayer.Evening.GetUtcNow().ToUnixTimeMilliseconds());
        using var store = Server.Store.Open(Path.Combine(folder, "backend", "backend.db"), []);
        // Holds the other side of each friendship the player already has, whatever its status, so
        // that none is written a second time.
        var known = Server.Friendship.Of(store, own).Select(friendship => friendship.OtherThan(own)).ToHashSet();
        // Takes places 0, 9, 18 and so on in the list of people, skips those already known and
        // stops at 24. With nobody known, the last is at place 207; a shorter list simply gives
        // fewer friends.
        foreach (var person in Server.People.All.Where((person, place) => place % 9 == 0 && !known.Contains(person.Id)).Take(24))
            new Server.Friendship(own, person.Id) { Status = Server.Friendship.Confirmed, Updated = now }.Save(store);
    }

    /// <summary>
    /// Begins like Relay, but MakeFriends gets no camera here, so the pictures start with the
    /// refusal.
    /// </summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void RefusedRelay(int width, int height, string language)
    {
        using var album = OpenAlbum("refused relay", width, height, language);
        var clock = new Watch(2026, 12, 28);
        RoadPlayer.Reach(21, folder, 3, album.Window, clock);
        using var player = new RoadPlayer(folder, 3, album.Window, clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        player.Click(Runner.Door);
        Runner.MakeFriends(player);
        Runner.BeRefused(player, folder, clock, album.Photograph);
    }
}
