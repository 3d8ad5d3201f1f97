/*
 * Steps through the commands of one test, changes their timeout and whether they are required, and
 * removes them. Show picks the test; moving and deleting then go through GoTo, which keeps the
 * index in range and has RefreshValues redraw everything. Input from the fields is written
 * straight to the test's own commands, not to copies, so there is nothing to confirm or undo.
 */
namespace Brontal.Quorrel;

/// <summary>Shows the commands of a test one by one, to change or delete them.</summary>
public class QuorrelEditCommandPanel : OverlayPanel
{
    [Stored("_commandLabel")]
    private Label? commandLabel;

    [Stored("_timeoutField")]
    private InputField? timeoutField;

    [Stored("_isRequiredToggle")]
    private Toggle? isRequiredToggle;

    [Stored("_nextCommandButton")]
    private Button? nextCommandButton;

    [Stored("_previousCommandButton")]
    private Button? previousCommandButton;

    private QuorrelTest? test;
    /// <summary>
    /// Counts from 0, while the label shows it from 1.
    /// </summary>
    private int index;

    /// <summary>
    /// Null without a test, with an empty list, or when the index lies outside the list.
    /// </summary>
    public QuorrelCommand? CurrentCommand => test.OrNull()?.Commands.ElementAtOrDefault(index);

    /// <summary>
    /// Works only after the first step, which fetches the CanvasGroup that IsVisible needs.
    /// </summary>
    public void Show(QuorrelTest shown)
    {
        test = shown;
        index = 0;
        IsVisible = true;
        RefreshValues();
    }

    public void NextCommand() => Move(1);

    public void PreviousCommand() => Move(-1);

    public void DeleteCommand()
    {
        if (CurrentCommand is not { } command)
            return;
        test!.Commands.Remove(command);
        // The same index now means the command that followed. If the last of three was deleted,
        // index 2 is brought back to 1.
        GoTo(index);
    }

    public void RefreshValues()
    {
        var command = CurrentCommand;
        var count = test.OrNull()?.Commands.Count ?? 0;
        previousCommandButton!.Interactable = command != null && index > 0;
        nextCommandButton!.Interactable = command != null && index < count - 1;
        if (command != null)
            commandLabel!.Text = $"Command {index + 1} of {count}: {command.CommandName} {command.TargetDisplayName}";
        timeoutField!.Text = command == null ? "" : $"{command.Timeout:n1}";
        isRequiredToggle!.IsOn = command is { IsRequired: true };
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        timeoutField!.ValueChanged += ChangeTimeout;
        isRequiredToggle!.ValueChanged += ChangeIsRequired;
        nextCommandButton!.Clicked += NextCommand;
        previousCommandButton!.Clicked += PreviousCommand;
    }

    /// <summary>
    /// Without a current command the index isn't moved, but GoTo still brings it back into range if
    /// the list has any commands.
    /// </summary>
    private void Move(int by) => GoTo(CurrentCommand == null ? index : index + by);

    private void GoTo(int place)
    {
        // An empty list has to be left out: the upper limit would be -1, and Math.Clamp throws
        // when it is below the lower one.
        if (test.OrNull()?.Commands.Count is > 0 and var count)
            index = Math.Clamp(place, 0, count - 1);
        RefreshValues();
    }

    private void ChangeTimeout(string text)
    {
        // Text that isn't a number leaves the timeout alone. Parsing follows the current culture,
        // as the n1 format in RefreshValues does, so what is shown can be read back.
        if (CurrentCommand is { } command && float.TryParse(text, out var seconds))
            command.Timeout = seconds;
    }

    private void ChangeIsRequired(bool isRequired)
    {
        if (CurrentCommand is { } command)
            command.IsRequired = isRequired;
    }
}
