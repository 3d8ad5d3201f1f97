namespace Tests.Road;

/// <summary>Along with the club's boat, from Thursday to Monday.</summary>
public sealed class ClubRaceRoadTests : IDisposable
{
    private const int Level = 30;
    private const string Door = "club button/panel/button", Way = "race/panel/button", Introduced = "Introduction/panel/window/content/ok", Come = "Race Lobby(Clone)/come",
        Risk = "choices/risky", GoOn = "best/button", GoOnAnyway = "bad/button", Chest = "prize/take", Taken = "panel/collect/button", Emptied = "chest/panel/exit", Words = "Messages/standard/panel/window/content/buttons/ok",
        News = "Club League Change/panel/window/content/ok";

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-race").FullName;

    /// <summary>The first race of the year begins at noon on the Pacific coast.</summary>
    private readonly Watch clock = new(2027, 1, 7);
    private readonly RoadPlayer player;

    public ClubRaceRoadTests()
    {
        RoadPlayer.Reach(RoadPlayer.Wherever(Level), folder, 3, clock: clock);
        player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        ClubMember.Join(player);
        player.Click(Door);
        Until("the way to the race is there", () => player.Find(Way) != null);
        player.Step(300);
        Until("the village is quiet", () => player.Find(Way) != null);
        player.Click(Way);
        // Its answer is lost, and he comes along all the same.
        RoadPlayer.LoseAnAnswer("club_race/qualification");
        Play(Come);
        Until("the player is on board", static () => Me != null && ClubRaceMainView.Instance != null);
        player.Complaints.RemoveAll(static complaint => complaint.Contains("CLUB_RACE ERROR"));
    }

    private static IClubRaceSolitaireGameUIManager Race => Services.Of<IClubRaceSolitaireGameUIManager>();

    private static ClubRaceParticipant? Me => Race.GetParticipant();

    public void Dispose()
    {
        player.Dispose();
        TestFolder.Remove(folder);
    }

    [Fact]
    public void SailsShieldsAttacksAndTakesTheChest()
    {
        clock.Pass(TimeSpan.FromHours(23));
        Until("the boats are at sea", () => player.Find("whole/sail") != null);
        // The answer to the first game is lost, and the next visit counts it once.
        RoadPlayer.OnTheWay = static request => request.Path.Contains("stars_earned_travel", StringComparison.Ordinal) ? Server.Trouble.LostReply : null;
        var before = Me!.travelPoints;
        Play("whole/sail");
        RoadPlayer.OnTheWay = null;
        Until("the game has counted", () => Me!.travelPoints > before);
        Assert.Equal(before + Me.lastGameTravelPointsTotal, Me.travelPoints, 1);
        Assert.Null(Race.GetEncounter());
        Until("the boats are at sea again", () => player.Find("whole/shield") != null);
        player.Step(60);
        var sea = SceneManager.FindComponents<ClubRaceTrackView>().Single();
        var boats = SceneManager.FindComponents<ClubRaceBoatView>().Select(static boat => boat.Transform.LocalPosition).ToList();
        Assert.DoesNotContain(boats.SelectMany((one, place) => boats.Skip(place + 1).Select(other => one - other)),
            way => MathF.Abs(way.x) < sea.minXDistanceBetweenBoats && MathF.Abs(way.y) < sea.minYDistanceBetweenBoats);

        player.Click("whole/shield");
        player.StepUntil("pictures explain shields before the game", () => RoadPlayer.IsBeforeLevel && player.Find(Introduced) != null);
        player.Step(60);
        player.PressBack();
        player.Step(60);
        Assert.True(RoadPlayer.IsBeforeLevel);
        Play("whole/shield");
        Until("the shield has grown", () => Me!.defensePoints > 0 && player.Find("whole/attack") != null);
        Play("whole/attack");
        Until("there are coconuts", () => Me!.attackPoints > 0 && player.Find("whole/sail") != null);
        Assert.Equal(2, Race.PlaysRemainingToday());

        EndRace();
        // It is paid, but the player doesn't hear of it. So the chest still waits for him when he comes back.
        RoadPlayer.LoseAnAnswer("collect_reward");
        player.Click(Chest);
        Until("the village comes back", () => ClubMainScreenController.IsShowing && ClubRaceMainView.Instance == null && player.Find(Way) != null);
        player.Step(300);
        Until("the village is quiet", () => player.Find(Way) != null);
        player.Click(Way);
        Until("the chest is there", () => player.Find(Chest) != null);
        Assert.True(Me!.rewarded);
        // The screen asks for news all the time, and doesn't go because of one answer.
        RoadPlayer.LoseAnAnswer("club_race");
        player.Step(600);
        TakeChest();
    }

    [Fact]
    public void WhoeverOnlyCameAlongGetsSomethingForIt()
    {
        var coins = RoadPlayer.Coins;
        EndRace();
        TakeChest();
        Assert.Equal(coins + 200, RoadPlayer.Coins);
        player.AssertContent();
    }

    [Fact]
    public void WhoCannotGetAboardComesBackToTheVillage()
    {
        player.Step(600);
        player.PressBack();
        Until("the village comes back", () => ClubMainScreenController.IsShowing && ClubRaceMainView.Instance == null && player.Find(Way) != null);
        player.Step(300);
        RoadPlayer.OnTheWay = static request => request.Path.EndsWith("clubs/member", StringComparison.Ordinal)
            ? new Server.Trouble { Instead = Server.Reply.Refusal("server busy") } : null;
        player.Click(Way);
        player.StepUntil("he hears why", () => player.Find(Words) != null);
        player.Step(30);
        player.Click(Words);
        player.StepUntil("the village is there again", () => ClubMainScreenController.IsShowing && player.Find(Way) != null);
    }

    private void EndRace()
    {
        clock.Pass(TimeSpan.FromDays(4));
        Until("the race is over", () => player.Find(Chest) != null);
    }

    private void TakeChest()
    {
        player.Click(Chest);
        Until("the chest is open", static () => Me!.rewarded);
        Until("the next race is announced", () => player.Find("end/body/close") != null && player.Find(Chest) == null);
        player.Click("end/body/close");
        Until("the village comes back", static () => ClubMainScreenController.IsShowing && ClubRaceMainView.Instance == null);
    }

    /// <summary>From a button of the race to its next screen.</summary>
    private void Play(string button)
    {
        // News may come before a tap, and the club's answer too late for a clock that runs ahead. Whoever taps again still plays one game.
        var quiet = 0;
        Until("the cards lie there", () =>
        {
            var next = player.Find("play/button") ?? player.Find(button);
            quiet = next != null ? quiet + 1 : 0;
            if (quiet % 200 == 60)
                player.Click(next!);
            return RoadPlayer.CanPlay;
        });
        player.WinLevel();
        player.Click("buttons/next");
    }

    /// <summary>Hears what is new, says yes to words, takes a risk at sea, and doesn't wait for films.</summary>
    private void Until(string what, Func<bool> condition) => player.StepUntil(what, () =>
    {
        if (RoadPlayer.IsGuideSpeaking && !RoadPlayer.IsAtTable)
            player.FollowGuide();
        else if (new[] { Introduced, Risk, GoOn, GoOnAnyway, Taken, Emptied, Words, News }.Select(player.Find).FirstOrDefault(static one => one != null) is { } next)
            player.Click(next);
        return condition();
    }, 120);
}
