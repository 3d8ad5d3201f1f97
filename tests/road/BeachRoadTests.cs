namespace Tests.Road;

/// <summary>Who began on the beach is taught each thing once, when he needs it, and gets what belongs to it once.</summary>
public sealed class BeachRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-beach").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(9, 3, 4, 3, 0)]
    [InlineData(12, 2, 0, 0, 2)]
    public void WhatHelpsAtTheTableIsTaughtOnceAndGivenOnce(int level, int lessons, int moreCards, int wilds, int volcanoes)
    {
        using var player = BeachRoad.AtLevel(level, folder);
        var heard = new List<string>();
        Action<RoadPlayer, Action<string>> live = level == 9 ? BeachRoad.RunOut : BeachRoad.MeetPowers;
        live(player, heard.Add);
        Assert.Equal(lessons, heard.Count);
        var gifts = Gifts;
        Assert.Equal((moreCards, wilds, volcanoes), gifts);
        if (level != 9)
            return;

        player.PlayLevel();
        player.ReturnToMap();
        BeachRoad.Begin(player);
        BeachRoad.Strand(player);
        player.Step(240);
        Assert.False(RoadPlayer.IsGuideSpeaking);
        Assert.Equal((gifts, 0), (Gifts, RoadPlayer.BackButtonPauses));
        player.AssertContent();
    }

    /// <summary>The program ends while the guide speaks of it.</summary>
    [Fact]
    public void TheFirstLetterIsAnnouncedUntilSomebodyHasListened()
    {
        using (var player = BeachRoad.AtLevel(6, folder))
            HearOfLetter(player);
        using (var player = new RoadPlayer(folder, 8))
        {
            HearOfLetter(player);
            player.FollowGuide();
            player.StepUntil("the inbox opens", static () => InboxUIController.Inst.OrNull()?.IsShowing() == true);
            Assert.False(RoadPlayer.IsGuideSpeaking);
            player.ComeHome();
            player.AssertContent();
        }
        using var later = new RoadPlayer(folder, 8);
        BeachRoad.LookAtLevel(later);
        later.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        later.Step(240);
        Assert.False(RoadPlayer.IsGuideSpeaking);
    }

    private static (int MoreCards, int Wilds, int Volcanoes) Gifts => (StoreInventory.Inst.GetInventoryCountForRewardType(RewardType.MORE_CARDS),
        StoreInventory.Inst.wildCount.Data, StoreInventory.Inst.volcanoCount.Data);

    /// <summary>At the start it isn't there yet.</summary>
    private static void HearOfLetter(RoadPlayer player)
    {
        BeachRoad.LookAtLevel(player);
        player.StepUntil("the guide speaks of the letter", static () => LorvaneFtueView.IsShowing() && LorvaneFtueView.Inst!.cfg is { category: "ISLAND_INBOX" });
        player.Step(90);
    }
}
