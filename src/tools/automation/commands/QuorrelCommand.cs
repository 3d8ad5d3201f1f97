/*
 * Forms the base of all commands: the kinds, the state of a run, the events about it and a
 * description of the target. A subclass puts its work in Execute, an enumerator that the caller
 * steps through, while the base class serves as a record and does nothing when executed.
 * PrepareToExecute has to come before ElapsedRunDuration means anything. Changes of status and
 * progress are told to listeners at once, within the call that makes them.
 */
using System.Collections;
using System.Diagnostics;

namespace Brontal.Quorrel;

/// <summary>
/// Waiting comes first and so is the status of a new command.
/// </summary>
public enum QuorrelCommandStatus
{
    Waiting,
    Running,
    Success,
    Failure,
}

/// <summary>One step of an automated test: what to do, to what, and what follows if it fails. Nothing in the game carries one out.</summary>
public partial class QuorrelCommand
{
    /// <summary>
    /// Numbered on from 1, which makes ClickWidget 15. The kind is a stored value, so new names
    /// belong at the end, where they don't shift the numbers of the others.
    /// </summary>
    public enum QuorrelCommandType
    {
        AwaitGameObjectActive = 1,
        AwaitGameObjectInactive,
        ClickElement,
        ClickTextElement,
        PopulateInputField,
        Wait,
        AwaitGameObjectStationary,
        ExecuteTest,
        BeginDrag,
        Drop,
        CheatCommand,
        ClickNativeTextElement,
        ClickNativeCloseOverlay,
        DragSlider,
        ClickWidget,
        ClickTextWidget,
        PopulateNguiInputField,
        CustomGameObjectCommand,
        CustomMethodCommand,
        AssertCommand,
        DragToPosition,
    }

    /// <summary>
    /// A reading of Clock.RealTime, 0 until PrepareToExecute is called.
    /// </summary>
    private double startRunTime;

    public QuorrelCommand()
    {
    }

    protected QuorrelCommand(QuorrelCommandType type) => CommandType = type;

    public event Action<QuorrelCommand, QuorrelCommandStatus>? OnStatusChanged;

    /// <summary>The message, and the object that it is about.</summary>
    public event Action<string, GameObject?>? OnProgressChanged;

    public static float TimeOfLastClick { get; set; }

    /// <summary>The test that contains this command, if it is a part of another one.</summary>
    public QuorrelCommand? Parent { get; set; }

    /// <summary>Its place in the test.</summary>
    public int Index { get; set; } = -1;

    public string? ProgressMessage { get; private set; }

    /// <summary>
    /// Goes on growing after the command has ended, as no end time is kept.
    /// </summary>
    public float ElapsedRunDuration => (float)(Clock.RealTime - startRunTime);

    public QuorrelCommandStatus Status
    {
        get;
        set
        {
            // Setting the same status again tells nobody, so listeners hear of changes only.
            if (field == value)
                return;
            // Stored before the event, so that a listener that reads Status finds the new one.
            field = value;
            OnStatusChanged?.Invoke(this, value);
        }
    }

    public virtual string CommandName => "";

    public virtual bool IsUserInteraction => true;

    public virtual string TargetDisplayName => DescribeTarget() + (TargetIndex >= 1 ? $" at collection index {TargetIndex}" : "");

    public virtual void HandleNativeCommandResult(bool succeeded) =>
        Status = succeeded ? QuorrelCommandStatus.Success : QuorrelCommandStatus.Failure;

    /// <summary>
    /// Ends without a step and leaves Status as it was.
    /// </summary>
    public virtual IEnumerator Execute()
    {
        yield break;
    }

    public void PrepareToExecute() => startRunTime = Clock.RealTime;

    /// <summary>
    /// Only passes the message on; the caller has to set Status to Failure itself.
    /// </summary>
    public void LogFailureReason(string message) => SetProgressMessage(message);

    public void SetProgressMessage(string message, GameObject? target = null)
    {
        ProgressMessage = message;
        OnProgressChanged?.Invoke(message, target);
    }

    /// <summary>
    /// Unless the calling code is built with QUORREL_VERBOSE, the call is dropped together with the
    /// working out of its arguments, so these must not do anything that is needed.
    /// </summary>
    [Conditional("QUORREL_VERBOSE")]
    public void SetVerboseProgressMessage(string message, GameObject? target = null) => SetProgressMessage(message, target);

    private string DescribeTarget()
    {
        var origin = string.IsNullOrEmpty(OriginalTargetName) ? "" : $" ({OriginalTargetName})";
        // The first value that isn't null or empty wins. With the path "Menu/Play" and the text
        // "Play", the result is "Path Menu/Play". The original name is added for the two kinds of
        // tag only.
        return this switch
        {
            { TargetAutomationId.Length: > 0 } => $"Automation Tagged{origin}",
            { TargetNamedTag.Length: > 0 } => $"Named Tag \"{TargetNamedTag}\"{origin}",
            { TargetHierarchyPath.Depth: > 0 } => $"Hierarchy Path {TargetHierarchyPath}",
            { TargetPath.Length: > 0 } => $"Path {TargetPath}",
            { TargetText.Length: > 0 } => $"Element labeled \"{TargetText}\"",
            _ => "",
        };
    }
}
