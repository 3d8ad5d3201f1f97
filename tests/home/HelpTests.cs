using Tests.Road;

namespace Tests.Home;

public sealed class HelpTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-help").FullName;
    private readonly HeadlessWindow window = new();
    private readonly RoadPlayer player;

    public HelpTests() => player = RoadPlayer.AtLevel(7, folder, 3, window);

    public void Dispose()
    {
        player.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void Pages_turn_by_button_name_and_stroke_and_go_round()
    {
        player.Click("Home Top/Coins/panel/menu");
        player.Click("options/help");
        player.Step(40);
        AssertPage("Help");
        player.Click("guide/window/previous");
        Help.Inst!.PreviousPage();
        AssertPage("Powers");

        Stroke(new(600, 400), new(500, 405));
        AssertPage("Help");
        // Too short, mainly upwards, and from the edge.
        Stroke(new(600, 400), new(640, 400));
        Stroke(new(600, 200), new(540, 400));
        Stroke(new(200, 400), new(400, 400));
        AssertPage("Help");

        Help.Inst.ShowPage("Boosters");
        player.Step(5);
        Help.Inst.ShowPage("Mokus");
        AssertPage("Mokus");
        Help.Inst.ShowPage("nowhere");
        AssertPage("Help");

        // Opened again while it still goes, it stays.
        Help.Inst.Hide();
        player.Step(5);
        CallHelp.Inst!.Show();
        player.Step(60);
        Assert.True(Help.Inst.GameObject.ActiveInHierarchy);

        player.PressBack();
        player.Step(60);
        Assert.False(Help.Inst.GameObject.ActiveSelf);
        Assert.True(RoadPlayer.IsOnMap && player.IsUndisturbed);
        player.AssertContent();
    }

    [Fact]
    public void The_table_waits_while_a_player_reads()
    {
        player.Click(IslandController.CurrentController!.GetCurrentLevel()!);
        player.Click("play/button");
        player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay);
        player.Click("panel/menu");
        player.Click("options/help");
        player.Step(30);
        var time = Lorvane.Inst!.gameDuration;
        player.Click("guide/window/next");
        player.Step(120);
        Assert.Equal(time, Lorvane.Inst.gameDuration);

        player.Click("guide/window/close");
        player.Step(60);
        Assert.True(Lorvane.Inst.gameDuration > time);
        player.PlayLevel();
        player.AssertContent();
    }

    private void Stroke(Vector2 from, Vector2 to)
    {
        window.Next(input => input.Pointer = from);
        window.Next(static input => input.Buttons[0] = true);
        window.Next(input => input.Pointer = to);
        window.Next(static input => input.Buttons[0] = false);
        player.Step(30);
    }

    /// <summary>It alone is left when nothing moves any more.</summary>
    private void AssertPage(string name)
    {
        player.Step(30);
        var page = Assert.Single(Help.Inst!.pages, static page => page.ActiveSelf);
        Assert.Equal((name, 0), (page.Name, page.Transform.LocalPosition.x));
    }
}
