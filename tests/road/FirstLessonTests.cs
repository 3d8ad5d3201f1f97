namespace Tests.Road;

/// <summary>Nobody has told a new player how the game is played.</summary>
public sealed class FirstLessonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-lesson").FullName;

    private static LorvaneFtueSequenceController Guide => LorvaneFtueSequenceController.Inst!;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void TheGuideTeachesTheFirstGameOnce()
    {
        using (var player = new RoadPlayer(folder, 5))
        {
            player.StepUntil("the guide speaks", static () => RoadPlayer.CanPlay && Guide.IsVisible);
            player.Step(2);
            Assert.False(Guide.checkPlayablePFCardInput);
            Assert.Equal(Text.Inst["welcome_tutorial"], Guide.tutorialTextField!.Text);
            player.Step(60 * 6);
            Assert.Equal(0, Lorvane.Inst!.gameDuration);
            player.PlayLevel();
            Assert.False(Guide.IsVisible);
            Assert.Equal(LorvaneFtueType.Tutorial2Streak, Guide.tutorialState);
            player.AssertContent();
        }
        using (var player = new RoadPlayer(folder, 5))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            Assert.Equal(LorvaneFtueType.Tutorial2Streak, Guide.tutorialState);
        }
    }

    [Fact]
    public void TheCardsUnderTheMenuStayUntouched()
    {
        using var player = new RoadPlayer(folder, 5);
        player.StepUntil("the guide lets a card be taken", static () => RoadPlayer.CanPlay && Guide.checkPlayablePFCardInput);
        var touches = 0;
        InputMgr.Inst.onTouchBegin.Subscribe(_ => ++touches > 0, SubscriptionPriority.Highest, "");
        player.Click("panel/menu");
        player.Click("options/sound");
        player.Click("window/close");
        Assert.Equal(0, touches);
    }
}
