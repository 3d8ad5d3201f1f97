/*
 * Gives each kind of test step a class of its own. Each passes its QuorrelCommandType to the
 * QuorrelCommand base and overrides CommandName with a readable name, which in some classes
 * includes the step's own data or target. The classes describe steps and don't carry them out; two
 * of them also have static methods that other code can call.
 */
using System.Diagnostics;

namespace Brontal.Quorrel;

public class AwaitGameObjectActiveCommand() : QuorrelCommand(QuorrelCommandType.AwaitGameObjectActive)
{
    public override string CommandName => "Await Enabled";
}

public class AwaitGameObjectInactiveCommand() : QuorrelCommand(QuorrelCommandType.AwaitGameObjectInactive)
{
    public override string CommandName => "Await Disabled";
}

public class ClickElementCommand() : QuorrelCommand(QuorrelCommandType.ClickElement)
{
    public override string CommandName => "Click";
}

public class ClickTextElementCommand() : QuorrelCommand(QuorrelCommandType.ClickTextElement)
{
    public override string CommandName => "Click Labeled Object";

    /// <summary>
    /// The index is shown only from 1 on: the text Play with index 0 reads Text "Play", and with
    /// index 2 it reads Text "Play" index 2.
    /// </summary>
    public override string TargetDisplayName => $"Text \"{TargetText}\"" + (TargetIndex >= 1 ? $" index {TargetIndex}" : "");
}

public class PopulateInputFieldCommand() : QuorrelCommand(QuorrelCommandType.PopulateInputField)
{
    /// <summary>
    /// Without data only the word and a space remain, since null adds nothing to the text.
    /// </summary>
    public override string CommandName => $"Type {CommandData}";
}

public class WaitCommand() : QuorrelCommand(QuorrelCommandType.Wait)
{
    public override string CommandName => "Wait";
}

public class AwaitGameObjectStationaryCommand() : QuorrelCommand(QuorrelCommandType.AwaitGameObjectStationary)
{
    public override string CommandName => "Await Stationary";
}

public class ExecuteTestCommand() : QuorrelCommand(QuorrelCommandType.ExecuteTest)
{
    public override string CommandName => $"Execute Test {TestNameToExecute}";

    public string? ParentName { get; set; }
}

public class BeginDragElementCommand() : QuorrelCommand(QuorrelCommandType.BeginDrag)
{
    public override string CommandName => "Drag";
}

public class DropCommand() : QuorrelCommand(QuorrelCommandType.Drop)
{
    public override string CommandName => "Drop";
}

public class CheatCommand() : QuorrelCommand(QuorrelCommandType.CheatCommand)
{
    public override string CommandName => $"Cheat \"{CommandData}\"";
}

public class ClickNativeTextElementCommand() : QuorrelCommand(QuorrelCommandType.ClickNativeTextElement)
{
    public override string CommandName => $"Click Native Text \"{TargetText}\"";
}

public class ClickNativeCloseOverlayCommand() : QuorrelCommand(QuorrelCommandType.ClickNativeCloseOverlay)
{
    public override string CommandName => "Click Native Close Overlay";
}

public class DragSliderCommand() : QuorrelCommand(QuorrelCommandType.DragSlider)
{
    public override string CommandName => "Slider";
}

public class CustomGameObjectCommand() : QuorrelCommand(QuorrelCommandType.CustomGameObjectCommand)
{
    public override string CommandName => "Custom GameObject";

    /// <summary>
    /// Static, so all commands share it, and the names are told apart by upper and lower case.
    /// </summary>
    private static readonly Dictionary<string, bool> Executions = [];

    /// <summary>
    /// A second notice for the same method overwrites the first, so it tells that a method ran and
    /// not how often.
    /// </summary>
    public static void NotifyCommandExecuted(string methodName) => Executions[methodName] = true;
}

public class CustomMethodCommand() : QuorrelCommand(QuorrelCommandType.CustomMethodCommand)
{
    /// <summary>
    /// Shows the method alone, without its arguments: the data Give;5;gold reads Invoke Give, and
    /// missing data leaves the name empty.
    /// </summary>
    public override string CommandName => $"Invoke {MethodName}";

    /// <summary>Its arguments follow in the data, after semicolons.</summary>
    public string MethodName => (CommandData ?? "").Split(';')[0];

    /// <summary>
    /// Calls to it, and the work of making their arguments, are left out of callers built without
    /// the QUORREL symbol, so an argument must have no side effect that the game needs.
    /// </summary>
    [Conditional("QUORREL")]
    public static void RegisterCustomMethodHandler(string name, Action<string> handler)
    {
    }
}

public class AssertCommand() : QuorrelCommand(QuorrelCommandType.AssertCommand)
{
    public override string CommandName => $"Assert {CommandData}";
}

public class DragToPosition() : QuorrelCommand(QuorrelCommandType.DragToPosition)
{
    /// <summary>
    /// The same name as BeginDragElementCommand has, so only the command type tells the two apart.
    /// </summary>
    public override string CommandName => "Drag";
}
