/*
 * Offers the calls by which features report clicks, drags, drops and cheats to a test, with no
 * action behind them. The reporting methods are empty and bound to the QUORREL symbol, so a call
 * disappears without the symbol and does nothing with it. The recorder is just as passive: it has
 * no instance, and QuorrelTest allows for that when it adds a command.
 */
using System.Diagnostics;

namespace Brontal.Quorrel;

/// <summary>Would play a test. In the game nothing starts one, and what features report to it is left out by the compiler.</summary>
public class QuorrelTestRunner : Component
{
    public delegate bool CustomClickHandlerDelegate(GameObject target);

    public const string LastCommandName = "lastCommandName";
    public const string LastCommandStackTrace = "lastCommandStackTrace";
    public const string UnableToQuitAppInEditorModeString = "Unable to quit app in Editor Mode";

    [NotStored]
    public CustomClickHandlerDelegate? CustomClickHandler;

    /// <summary>The test, and the command that failed.</summary>
    public static event Action<QuorrelTest, QuorrelCommand?>? OnTestFailure;

    public static event Action<QuorrelTest>? OnTestSuccess;

    /// <summary>
    /// Belongs to one runner, unlike the static events for success and failure.
    /// </summary>
    public event Action? OnTestFinished;

    [Stored("_test")]
    internal QuorrelTest? Test { get; set; }

    public static Stack<QuorrelCommand>? LastCommandContext { get; set; }

    /// <summary>
    /// The symbol counts where the caller is compiled. Arguments vanish together with the call, so
    /// they must not do work that the game depends on.
    /// </summary>
    [Conditional("QUORREL")]
    public void NotifyUserInteracted()
    {
    }

    [Conditional("QUORREL")]
    public static void NotifyCustomGameObjectCommand(GameObject sceneObject, string methodName)
    {
    }

    [Conditional("QUORREL")]
    public static void NotifyCustomMethodCommand(string methodName, string args)
    {
    }

    [Conditional("QUORREL")]
    public static void NotifyObjectClicked(GameObject sceneObject)
    {
    }

    [Conditional("QUORREL")]
    public static void NotifySliderChanged(Component slider)
    {
    }

    [Conditional("QUORREL")]
    public static void NotifyBeginDrag(GameObject sceneObject)
    {
    }

    [Conditional("QUORREL")]
    public static void NotifyDrop(GameObject sceneObject, Camera? camera = null)
    {
    }

    [Conditional("QUORREL")]
    public static void NotifyCheatCommand(string command)
    {
    }

    [Conditional("QUORREL")]
    public static void NotifyDragToPosition(GameObject sceneObject)
    {
    }
}

/// <summary>There is none in the game.</summary>
public class QuorrelRecorder : Component
{
    public static QuorrelRecorder? Instance => null;

    /// <summary>
    /// Receives the test's own list, not a copy, so an override that removes entries changes the
    /// test itself.
    /// </summary>
    public virtual void PruneRedundantCommands(List<QuorrelCommand> commands)
    {
    }
}
