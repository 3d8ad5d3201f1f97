/*
 * Taps and drags a pointer over two buttons made from one template and checks what their callbacks
 * report. The constructor hooks them up so that each callback adds a word to heard, and most tests
 * compare that list with the words they expect, in order. xUnit makes a new instance for each test
 * case, so stage and heard start fresh, and Dispose takes the stage down afterwards.
 */
using System.Collections;

namespace Tests.UserInterface;

public sealed class ButtonTests : IDisposable
{
    /// <summary>
    /// These match the anchored positions in the constructor's markup, counted from the bottom left
    /// corner; Beside is off both buttons.
    /// </summary>
    private static readonly Vector2 OnFirst = new(300, 300);
    private static readonly Vector2 OnSecond = new(900, 300);
    private static readonly Vector2 Beside = new(600, 600);

    private readonly Stage stage = new();
    private readonly List<string> heard = [];
    private readonly BetterButton first;
    private readonly BetterButton second;

    public ButtonTests()
    {
        var both = stage.Build("""
            <object name="Buttons" anchor="stretch">
              <Canvas/><GraphicRaycaster/>
              <object name="first" template="ui/button-go" anchor="bottom-left" pivot="0.5 0.5" anchored="300 300"/>
              <object name="second" template="ui/button-go" anchor="bottom-left" pivot="0.5 0.5" anchored="900 300"/>
            </object>
            """).GetComponentsInChildren<BetterButton>();
        (first, second) = (both[0], both[1]);
        first.onClickStarted.Add(() => heard.Add("started"));
        first.onClickFinished_Obsolete_DoNotUse.Add(() => heard.Add("finished"));
        first.onClickCanceled.Add(() => heard.Add("cancelled"));
        first.onCanceledOrClicked.Add(() => heard.Add("cancelled or clicked"));
        first.onClicked.Add(() => heard.Add("clicked"));
        second.onClicked.Add(() => heard.Add("second"));
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_tap_starts_finishes_and_clicks()
    {
        stage.Click(OnFirst);
        // Comparing the whole list also shows that onCanceledOrClicked stays silent on a tap,
        // whatever its name says.
        Assert.Equal(["started", "finished", "clicked"], heard);
    }

    [Theory]
    [InlineData(Transition.Animation)]
    [InlineData(Transition.Colors)]
    public void A_tap_is_heard_however_the_button_shows_it(Transition transition)
    {
        EngineObject.Instantiate(Resources.Load<GameObject>("jukebox"));
        stage.Step(2);
        first.Transition = transition;
        stage.Click(OnFirst);
        Assert.Contains(SceneManager.FindComponents<AudioSource>(), static source => source is { IsPlaying: true, Clip.Name: "interface/button-down" });
    }

    [Fact]
    public void A_finger_that_slides_off_cancels_and_one_that_comes_back_clicks()
    {
        stage.Drag(OnFirst, Beside);
        Assert.Equal(["started", "cancelled", "cancelled or clicked"], heard);
        heard.Clear();
        // Coming back with the pointer still down starts a second press, so started appears twice
        // and the release then counts as a click.
        stage.Drag(OnFirst, Beside, OnFirst);
        Assert.Equal(["started", "cancelled", "cancelled or clicked", "started", "finished", "clicked"], heard);
    }

    [Fact]
    public void While_a_click_still_works_no_button_answers_not_even_its_own()
    {
        var isWorking = true;
        // Drops the callback from the constructor, so works takes the place of clicked in the
        // list.
        first.onClicked.calls = [];
        var work = first.onClicked.Add(() => { });
        work.waitable = true;
        work.cachedFunc = () => Work();
        stage.Click(OnFirst);
        stage.Click(OnFirst);
        stage.Click(OnSecond);
        // Three taps leave the words of one: the second tap on the same button doesn't even report
        // started.
        Assert.Equal(["started", "finished", "works"], heard);
        isWorking = false;
        stage.Step(2);
        stage.Click(OnSecond);
        Assert.Equal("second", heard[^1]);

        IEnumerator Work()
        {
            heard.Add("works");
            // isWorking is captured, not copied, so the test can end this loop from outside; it is
            // read again each time the coroutine resumes.
            while (isWorking)
                yield return null;
        }
    }

    [Fact]
    public void What_cannot_be_used_refuses_and_shows_it()
    {
        var lamp = new GameObject("lamp");
        first.disabledGroup = [lamp];
        first.enabledGroup = [];
        first.DisableButton();
        stage.Click(OnFirst);
        // Press goes past the pointer, so the refusal must lie in the button itself.
        Assert.False(first.Press());
        Assert.Empty(heard);
        Assert.True(lamp.ActiveSelf);
        Assert.True(first.GetComponent<Image>()!.IsGreyed);
        first.EnableButton();
        stage.Click(OnFirst);
        Assert.Equal("clicked", heard[^1]);
        Assert.False(lamp.ActiveSelf);
    }

    [Fact]
    public void Only_marked_buttons_answer_from_outside_of_an_open_dialog()
    {
        var dialog = stage.Build("""<object name="Dialog"/>""");
        // The dialog is an empty object that can't cover a button, so the stack alone decides who
        // answers.
        UIEventModalStack.Inst!.Push(dialog.Transform);
        second.GameObject.AddComponent<CanRespondWhileModal>();
        stage.Click(OnFirst);
        stage.Click(OnSecond);
        Assert.Equal(["second"], heard);
        Assert.True(UIEventModalStack.Inst.Pop(dialog.Transform));
        stage.Click(OnFirst);
        Assert.Equal("clicked", heard[^1]);
    }
}
