namespace Tests.Road;

/// <summary>In a perk week, every game of a member helps his club.</summary>
public sealed class PerkRoadTests : IDisposable
{
    private const int Level = 40;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-perks").FullName;
    private readonly Watch clock = new(2027, 1, 7);

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>The guide explains the first tribute, and the way on waits for him; also if the backend can't be reached.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Tributes_of_a_game_reach_the_club(bool isOffline)
    {
        RoadPlayer.Reach(Level, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        Join(player);
        ClubPerksTributeData.Inst.Slots.First().tributeLevelId.Data = Level;
        StoreInventory.Inst.ApplyTributeDoublerDelta(2, "test", true);
        player.BeginLevel();
        var before = Clubs.GetCurrentPerkWithoutNetworkCall()!.totalPoints;
        if (isOffline)
            RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        try
        {
            player.WinLevel();
            player.StepUntil("the guide speaks of tributes", static () => RoadPlayer.IsGuideSpeaking);
            player.FollowGuideOn();
            player.StepUntil("the way on is open", () => player.Find("buttons/next") != null);
        }
        finally
        {
            RoadPlayer.OnTheWay = null;
        }
        Assert.Equal(3, Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute));
        if (!isOffline)
        {
            var after = LorvaneResultsManager.Inst.GetPerksModel!.totalPoints;
            Assert.InRange(after - before, 3 * 40 + 5, 1000);
            // A card brings them once more.
            player.Click("club/tributes twice");
            player.StepUntil("the card is spent", static () => StoreInventory.Inst.GetTributeDoublerCount() == 1);
            Assert.Equal(after + 3 * 40, LorvaneResultsManager.Inst.GetPerksModel.totalPoints, 1.0);
        }
        player.ReturnToMap();
        Assert.False(ClubPerkTributeManager.Inst.LevelContainTributes(PlayfieldDataDB.MAIN_TRACK_ID, Level));
    }

    /// <summary>Not every club's volcano is awake on the same day.</summary>
    private static void Join(RoadPlayer player)
    {
        for (var club = 0; club < 3 && !HasTributes(); club++)
        {
            var chosen = club;
            Clubs.GetRecommendedClubs_ClubEntry_JoinNow(3, (found, _) =>
                Clubs.JoinClub(found!.clubs![chosen % found.clubs.Length].clubId, null, static (_, _) => Clubs.SetOverlaysAndPopupsAllowed(true)), true);
            for (var patience = 20; patience > 0 && !HasTributes(); patience--)
            {
                player.Step(30);
                Thread.Sleep(100);
            }
        }
        player.StepUntil("the volcano is awake, and has tributes", HasTributes);

        static bool HasTributes() => ClubPerkTributeManager.Inst.AvailableTributeCount == 3;
    }
}
