namespace Tests.Road;

/// <summary>Who began on the beach is taught each thing once, when he needs it, and gets what belongs to it once.</summary>
public sealed class BeachRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-beach").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void EverythingAtTheTableIsTaughtOnceAndItsGiftsAreGivenOnce()
    {
        using var player = BeachRoad.AtLevel(12, folder);
        var heard = new List<string>();
        BeachRoad.LiveThroughTable(player, heard.Add);
        Assert.Equal(5, heard.Count);
        var gifts = Gifts;
        Assert.Equal((4, 3, 2), gifts);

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
            player.Click("inbox button/panel/button");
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
