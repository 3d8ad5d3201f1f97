using Server;

namespace Tests.Road;

public sealed class MenuRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-menu").FullName;

    /// <summary>The table outlives the game that has read it.</summary>
    private PlayerProfile_CfgDB? profiles;

    public void Dispose()
    {
        profiles?.v2FeatureEnabled = true;
        TestFolder.Remove(folder);
    }

    [Fact]
    public void Where_the_menu_shows_other_players_too_it_is_the_menu_again_afterwards()
    {
        using var player = RoadPlayer.AtLevel(30, folder, 3);
        profiles = PlayerProfile_CfgDB.Inst;
        profiles.v2FeatureEnabled = false;
        var other = People.All[5];
        PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(null, other.Id, PlayerProfileSource.LeaderboardV2));
        player.StepUntil("the other one is shown", () => VexoMenuUIController.Inst?.tmp_nameInputField!.Text == other.Name);
        var menu = VexoMenuUIController.Inst!;
        player.StepUntil("he can be asked into a club or to be a friend", () => player.Find("together/friend") != null);
        Assert.Equal((false, false), (menu.optionGrp!.ActiveSelf, menu.tmp_nameInputField!.Interactable));

        player.PressBack();
        player.Step(60);
        player.Click("Home Top/Coins/panel/menu");
        player.StepUntil("the player's own menu is back", () => menu.optionGrp.ActiveSelf && menu.tmp_nameInputField.Text == "Guest");

        // The album brings back the menu from which it was opened.
        player.Click("face");
        player.StepUntil("the album is open", static () => PortraitCollectionUIController.IsShowing);
        PortraitCollectionUIController.Inst!.OnClickCloseButton();
        player.StepUntil("the menu is back", () => menu.IsShowing && !PortraitCollectionUIController.IsShowing);
        player.AssertContent();
    }
}
