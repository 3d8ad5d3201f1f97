using Tests.Road;

namespace Tests.Rewards;

/// <summary>Campaigns in the whole game: they come when they should, and stay away when they should not.</summary>
public sealed class CampaignTests : IDisposable
{
    private const int Seed = 5;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-campaigns").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    /// <summary>Also after the program has ended in between.</summary>
    [Theory]
    [InlineData(9, 1000)]
    [InlineData(Server.Islands.LevelBehindAll, 3000)]
    public void An_empty_purse_is_filled_for_three_levels_once_a_day_and_then_one_is_free_at_a_time(int level, int entry)
    {
        RoadPlayer.Reach(level, folder, Seed);
        using (var player = Arrive())
        {
            Assert.Equal((3 * entry, 0), Beg(player));
            Assert.Equal((0, 1), Beg(player));
            player.AssertContent();
        }
        using (var player = Arrive())
        {
            StoreInventory.Inst.ApplyEntryTicketDelta(-1, "test", true);
            Assert.Equal((0, 1), Beg(player));
        }
    }

    [Fact]
    public void Escape_presses_the_only_button_of_an_announcement()
    {
        using var player = RoadPlayer.AtLevel(16, folder, Seed);
        player.TakesOffers = true;
        AnnouncementController.Inst!.ShowAnnouncementById("wheel_v2_spin");
        player.StepUntil("it asks", () => player.Find(RoadPlayer.BackToWheel) != null);
        player.Step(60);
        player.PressBack();
        player.StepUntil("the wheel comes", static () => WheelV2MainView.Inst.Exists());
    }

    private static (long Coins, int Tickets) Beg(RoadPlayer player)
    {
        PlayerData.GetPlayerData().ChangeCoins(-RoadPlayer.Coins, true, "test", false);
        player.ChooseLevel();
        player.HearGuideOut();
        player.Click("play/button");
        player.Click("buttons/no");
        player.StepUntil("the gift is there", static () => RoadPlayer.Coins > 0 || StoreInventory.Inst.entryTicketCount.Data > 0);
        player.Step(120);
        Assert.True(player.IsUndisturbed);
        player.PressBack();
        player.StepUntil("the map is back", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        return (RoadPlayer.Coins, StoreInventory.Inst.entryTicketCount.Data);
    }

    private RoadPlayer Arrive()
    {
        var player = new RoadPlayer(folder, Seed);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        return player;
    }
}
