/*
 * Checks the help window alone on a DialogStage, and then over a running level through RoadPlayer.
 * The first test turns pages by button, call, stroke and name, and lets each slide end before it
 * looks; the second compares the game's time before and after reading.
 */
using Tests.Road;
using Tests.Ui;

namespace Tests.Home;

public sealed class HelpTests
{
    [Fact]
    public void Pages_turn_by_button_name_and_stroke_and_go_round()
    {
        using var stage = new DialogStage("home/help");
        var help = Help.Inst!;
        help.Show();
        stage.Step();
        AssertPage("Help");
        // The second click comes while the page still slides.
        stage.Tap("guide/window/previous", 0);
        // The click that comes during the slide is dropped: one page back from Help goes round to
        // Perks, and a single stroke forward returns to Help.
        help.PreviousPage();
        AssertPage("Perks");

        stage.Stroke(new(600, 400), new(500, 405));
        AssertPage("Help");
        // Too short, mainly upwards, and from the edge.
        stage.Stroke(new(600, 400), new(640, 400));
        stage.Stroke(new(600, 200), new(540, 400));
        stage.Stroke(new(200, 400), new(400, 400));
        AssertPage("Help");

        help.ShowPage("Boosters");
        stage.Step(5);
        // Unlike a click, a page asked for by name takes over from a slide that is still going.
        help.ShowPage("Mokus");
        AssertPage("Mokus");
        // A name without a page leads to Help.
        help.ShowPage("nowhere");
        AssertPage("Help");

        // Opened again while it still goes, it stays.
        help.Hide();
        stage.Step(5);
        help.Show();
        stage.Step();
        Assert.True(help.GameObject.ActiveInHierarchy);
        stage.PressBack();
        // No step follows the back button, so the window has to be gone at once.
        Assert.False(help.GameObject.ActiveSelf);
        Assert.False(VexoApplication.Instance!.IsModal);

        // It alone is left when nothing moves any more.
        void AssertPage(string name)
        {
            stage.Step(30);
            var page = Assert.Single(help.pages, static page => page.ActiveSelf);
            Assert.Equal((name, 0), (page.Name, page.Transform.LocalPosition.x));
        }
    }

    [Fact]
    public void The_table_waits_while_a_player_reads()
    {
        var folder = Directory.CreateTempSubdirectory("lorvane-help").FullName;
        using (var player = RoadPlayer.AtLevel(7, folder, 3))
        {
            player.ChooseLevel();
            player.BeginLevel();
            player.Click("panel/menu");
            player.Click("options/help");
            player.Step(30);
            var time = Lorvane.Inst!.gameDuration;
            player.Click("guide/window/next");
            player.Step(120);
            // The times must be equal to the last digit: 120 steps and a turned page add nothing.
            Assert.Equal(time, Lorvane.Inst.gameDuration);

            player.Click("guide/window/close");
            player.Step(60);
            Assert.True(Lorvane.Inst.gameDuration > time);
            player.PlayLevel();
            player.AssertContent();
        }
        // The player's block has ended by now, so the save is closed before its folder is removed.
        TestFolder.Remove(folder);
    }
}
