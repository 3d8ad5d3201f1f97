using Server;

namespace Tests.Road;

/// <summary>A day on which clubs sail: the player has joined one and qualified in time, and sees the race's sea.</summary>
internal static class RaceDay
{
    private const int Level = 60;
    private const float Hurried = 0.1f;

    private static bool AreAttacksIntroduced => BottomHudFtueUIController.Inst is { IsAlreadyIdle: true };

    /// <param name="isDark">Whether the race is sailed by moonlight.</param>
    /// <param name="hoursAtSea">How long the boats have been on their way.</param>
    public static RoadPlayer Begin(string folder, HeadlessWindow? window = null, bool isDark = false, double hoursAtSea = 5)
    {
        var race = Enumerable.Range(1, 8).Select(static week => Week.Of(RoadPlayer.Evening.GetUtcNow()).After(week)).Where(week => week.Letter == (isDark ? 'C' : 'B'))
            .SelectMany(static week => new BoatRace().In(week)).First();
        var clock = new Watch(2026, 1, 1) { Ahead = race.Start.AddHours(3) - DateTimeOffset.UtcNow };
        RoadPlayer.Reach(Level, folder, 3, window, clock);
        var player = new RoadPlayer(folder, 3, window, clock) { Frame = Hurried };
        try
        {
            GoToSea(player, clock, race, hoursAtSea);
            return player;
        }
        catch
        {
            // Or all later tests would find his game.
            player.Dispose();
            throw;
        }
    }

    private static void GoToSea(RoadPlayer player, Watch clock, Occasion race, double hoursAtSea)
    {
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        ClubMember.Join(player);
        player.TakesOffers = true;
        Wait(player, "the race is known", static done => Services.Of<IClubRaceDataService>().LoadExistingRace(done, false));
        Wait(player, "the player comes along", static done => Services.Of<IClubRaceDataService>().PostQualification(done));
        MoveClock(player, clock, race.Start.AddHours(25 + hoursAtSea));
        player.Frame = 1 / 60f;
        ClubRaceMainView.LoadAndCall(static view => view!.Show(null), false, true);
        player.StepUntil("the boats have come to where they are", static () => RoadPlayer.IsGuideSpeaking || AreAttacksIntroduced);
        player.FollowGuideOn();
        player.StepUntil("attacks are introduced", static () => AreAttacksIntroduced);
        BottomHudFtueUIController.Inst!.Hide();
        player.Step(60);
    }

    /// <summary>The race is what the server says at that time.</summary>
    public static void MoveClock(RoadPlayer player, Watch clock, DateTimeOffset time)
    {
        clock.Ahead = time - DateTimeOffset.UtcNow;
        CurrentTime.Inst!.SetServerTime(time.ToUnixTimeMilliseconds() / 1000.0);
        Wait(player, "the race has gone on", static done => Services.Of<IClubRaceDataService>().LoadExistingRace(done, false));
    }

    private static void Wait(RoadPlayer player, string what, Action<Action<bool>> ask)
    {
        var isAnswered = false;
        ask(_ => isAnswered = true);
        player.StepUntil(what, () => isAnswered);
    }
}
