namespace Tests.Road;

public sealed class NameTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-name").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheFirstNewNameIsFreeAndTheNextOneCostsCoins()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3);
        player.Click("Home Top/Coins/panel/menu");
        player.Step(60);
        var (data, coins) = (PlayerData.GetPlayerData(), RoadPlayer.Coins);

        Type("Mona");
        player.Click("buttons/yes");
        player.StepUntil("the backend has counted the name", () => data.nameChangeCount == 1);
        Assert.Equal(("Mona", coins), (data.playerName, RoadPlayer.Coins));

        Type("Mona ");
        Assert.Equal((null, "Mona"), (player.Find("buttons/yes"), VexoMenuUIController.Inst!.tmp_nameInputField!.Text));

        Type("Lisa");
        player.Click("buttons/no");
        Assert.Equal("Mona", VexoMenuUIController.Inst.tmp_nameInputField!.Text);

        Type("Lisa");
        player.Click("buttons/yes");
        player.StepUntil("it is paid for", () => RoadPlayer.Coins == coins - 1000);
        Assert.Equal("Lisa", data.playerName);
        player.AssertContent();

        RoadPlayer.OnTheWay = static _ => Server.Trouble.NoConnection;
        Type("Ida");
        player.Click("buttons/yes");
        player.Click("content/buttons/ok");
        Assert.Equal(("Lisa", coins - 1000), (data.playerName, RoadPlayer.Coins));
        Assert.Equal("Lisa", VexoMenuUIController.Inst!.tmp_nameInputField!.Text);

        void Type(string name)
        {
            var field = VexoMenuUIController.Inst!.tmp_nameInputField!;
            field.Text = name;
            new PlayerProfileNameChangeHandler(Services.Of<IGenericDialogManager>(), data).EditPlayerName(field, false);
            player.Step(60);
        }
    }

    /// <summary>The guest's row among new people leads to the menu, where he can type at once.</summary>
    [Fact]
    public void AGuestIsAskedForHisName()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3);
        Services.Of<IVexoMenuService>().SpawnVexoMenu(null, PlayerProfileSource.ChangeName);
        player.StepUntil("the menu is there", static () => VexoMenuUIController.Inst is { IsAlreadyIdle: true });
        Assert.True(VexoMenuUIController.Inst!.tmp_nameInputField!.IsFocused);
        Assert.All(["", "Guest", "Gast"], static name => Assert.True(ProfilePageData.IsGuestName(name)));
        Assert.False(ProfilePageData.IsGuestName("Mona"));
        // He was called so before he chose his language. That is no name that he gave himself.
        var (data, isSaved) = (PlayerData.GetPlayerData(), false);
        data.playerName = "Gast";
        data.SaveAndSyncToServer(_ => isSaved = true);
        player.StepUntil("the backend has his record", () => isSaved);
        Assert.Equal(0, data.nameChangeCount);
    }
}
