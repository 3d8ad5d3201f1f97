using Tests.Road;

namespace Tests.Home;

public sealed class StoryTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-stories").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void A_story_is_told_to_its_end_by_button_and_back_button()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3);
        var ended = 0;
        StorySequenceView.LoadAndCall(view => view.Show(StoryType.BetupV2, () => ended++, false), false, false);
        player.StepUntil("the first words", static () => StorySequenceView.Inst.OrNull()?.continueBtn.GameObject.ActiveSelf == true);
        var stage = StorySequenceView.Inst!;
        Assert.Contains("Guest", stage.characterGroups[0].infoText.Text);
        player.Click("Story Stage/go on");
        player.StepUntil("the answer", () => stage.characterGroups[1].infoAnimator.GameObject.ActiveSelf && stage.continueBtn.GameObject.ActiveSelf);
        Assert.Equal((true, false), (stage.characterGroups[1].Character.Exists(), stage.characterGroups[0].infoAnimator.GameObject.ActiveSelf));

        // An impatient player.
        player.PressBack();
        player.Step(3);
        player.PressBack();
        player.Step(3);
        player.PressBack();
        player.StepUntil("the end", () => !stage.Exists());
        player.Step(30);
        Assert.Equal((1, true), (ended, RoadPlayer.IsOnMap));
        player.AssertContent();
    }
}
