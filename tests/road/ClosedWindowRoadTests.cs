namespace Tests.Road;

/// <summary>Whoever closes the window ends the program, whatever is open. All that stands there is taken down, and nothing may miss what has gone before it.</summary>
public sealed class ClosedWindowRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-closed").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void NothingComplainsWhateverIsOpen()
    {
        using var player = RoadPlayer.AtLevel(60, folder, 3);
        foreach (var screen in (string[])["hub/screen", "sanctuary/main", "selector/screen", "shop/screen", "inbox/inbox", "profile/profile",
            "friends/centre", "clubs/entry", "home/menu", "pregame/screen", "album/album", "piggy/screen", "wheel/screen", "season/screen", "bingo/bubble"])
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            player.Step(60);
            player.OpenScreen(screen);
            player.Step(90);
            player.CloseWindow();
        }
        player.AssertContent();
    }
}
