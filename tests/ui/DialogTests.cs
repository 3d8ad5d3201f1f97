/*
 * Checks how modal dialogs take turns and whether the map is covered and freed at the right
 * moments. The tests show dialogs built from one template, step the stage until IsShown holds, and
 * close them by Hide or the back button. Ways holds the interruptions by name; a theory runs each
 * of them and then a normal turn, to prove that nothing stays stuck in the queue.
 */
namespace Tests.UserInterface;

public sealed class DialogTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly FirstDialog first;
    private readonly SecondDialog second;

    public DialogTests()
    {
        first = stage.Build<FirstDialog>("ui/dialog");
        second = stage.Build<SecondDialog>("ui/dialog");
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Dialogs_show_one_after_the_other_and_give_everything_back()
    {
        first.Show();
        second.Show();
        stage.StepUntil(() => IsShown(first));
        // Thirty frames more give the queued dialog time to come up wrongly.
        stage.Step(30);
        Assert.False(second.panel!.ActiveSelf);
        stage.AssertMapIsCovered();

        stage.PressBack();
        stage.StepUntil(() => IsShown(second));
        Assert.False(first.panel!.ActiveSelf);
        stage.AssertMapIsCovered();

        stage.PressBack();
        stage.AssertMapIsFree("two dialogs");
    }

    /// <summary>
    /// Computed on each read, because a static field up here would be initialised before Ways
    /// further down and find null. The names alone travel as theory data; the test looks the action
    /// up.
    /// </summary>
    public static TheoryData<string> Interruptions => new(Ways.Keys);

    [Theory]
    [MemberData(nameof(Interruptions))]
    public void However_it_is_cut_short_the_map_is_free_again(string way)
    {
        Ways[way](this);
        stage.AssertMapIsFree(way);
        // Show is called even where the way has destroyed the first dialog; that call must neither
        // throw nor hold up the second.
        first.Show();
        second.Show();
        if (first.Exists())
        {
            stage.StepUntil(() => IsShown(first));
            first.Hide();
        }
        stage.StepUntil(() => IsShown(second));
        second.Hide();
        stage.AssertMapIsFree(way + ", and one more turn");
    }

    [Fact]
    public void Whoever_waits_for_a_dialog_that_is_taken_back_goes_on()
    {
        first.Show();
        var asked = second.WaitShow()!;
        var askedAgain = second.WaitShow()!;
        stage.Step(3);
        Assert.False(asked.IsDone);
        // Taken back from the queue without ever having shown, the dialog must still finish both
        // waits, or their callers would hang.
        second.Hide();
        stage.Step(3);
        Assert.True(asked.IsDone && askedAgain.IsDone);
    }

    [Fact]
    public void Cards_stay_deaf_until_the_last_of_two_open_dialogs_closes()
    {
        second.ModalDialogType = DialogType.SUB_DIALOG;
        first.Show();
        stage.StepUntil(() => IsShown(first));
        second.Show();
        stage.StepUntil(() => IsShown(second));
        // The lower dialog goes first, so its close must not free the map yet.
        first.Hide();
        stage.Step(60);
        stage.AssertMapIsCovered();
        second.Hide();
        stage.AssertMapIsFree("a dialog over a dialog");
    }

    [Fact]
    public void Alerts_come_before_dialogs()
    {
        second.ModalDialogType = DialogType.ALERT;
        var third = stage.Build<ThirdDialog>("ui/dialog");
        first.Show();
        stage.StepUntil(() => IsShown(first));
        // The third is queued ahead of the second, but the second, an alert, shows without waiting
        // for the first to close.
        third.Show();
        second.Show();
        stage.StepUntil(() => IsShown(second));
        first.Hide();
        stage.Step(60);
        Assert.False(third.panel!.ActiveSelf);
        second.Hide();
        stage.StepUntil(() => IsShown(third));
    }

    /// <summary>
    /// Each way must leave no dialog open or queued, because the map has to be free right after it.
    /// </summary>
    private static readonly Dictionary<string, Action<DialogTests>> Ways = new()
    {
        ["hidden before its first frame"] = static t =>
        {
            t.first.Show();
            t.first.Hide();
        },
        ["hidden half-way through its show"] = static t =>
        {
            t.first.Show();
            t.stage.Step(12);
            t.first.Hide();
        },
        ["taken back while queued"] = static t =>
        {
            t.first.Show();
            t.second.Show();
            t.stage.Step(12);
            t.second.Hide();
            t.first.Hide();
        },
        ["switched off half-way through its show"] = static t =>
        {
            t.first.Show();
            t.stage.Step(12);
            t.first.GameObject.SetActive(false);
            t.stage.Step(3);
            t.first.GameObject.SetActive(true);
        },
        ["switched off half-way through its hide"] = static t =>
        {
            t.first.Show();
            t.stage.StepUntil(() => IsShown(t.first));
            t.first.Hide();
            t.stage.Step(5);
            t.first.GameObject.SetActive(false);
            t.stage.Step(3);
            t.first.GameObject.SetActive(true);
        },
        ["destroyed while shown"] = static t =>
        {
            t.first.Show();
            t.second.Show();
            t.stage.StepUntil(() => IsShown(t.first));
            EngineObject.Destroy(t.first.GameObject);
            t.stage.StepUntil(() => IsShown(t.second));
            t.second.Hide();
        },
        ["destroyed half-way through its show"] = static t =>
        {
            t.first.Show();
            t.stage.Step(12);
            EngineObject.Destroy(t.first.GameObject);
        },
        ["destroyed while queued"] = static t =>
        {
            // Here the second goes in front, so it is the first that waits in the queue when it is
            // destroyed.
            t.second.Show();
            t.first.Show();
            t.stage.Step(12);
            EngineObject.Destroy(t.first.GameObject);
            t.second.Hide();
        },
    };

    /// <summary>
    /// The status alone isn't enough: the dialog must also be idle, so that a following Hide meets
    /// a finished show.
    /// </summary>
    private static bool IsShown(UIBaseModalDialogController dialog) =>
        dialog.showStatus == UIBaseModalDialogController.ShowStatus.Showing && dialog.IsAlreadyIdle;
}

public class FirstDialog : UIBaseModalDialogController
{
    protected override string BackButtonContext => "first";
}

public class SecondDialog : UIBaseModalDialogController;

public class ThirdDialog : UIBaseModalDialogController;
