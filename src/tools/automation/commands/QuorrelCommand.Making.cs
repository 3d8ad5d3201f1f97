/*
 * Turns a command's stored record into an object of the class that carries out its kind.
 * Instantiate asks the creator registered for the kind first, falls back on CreateCommand, and
 * then copies the record's values onto the new object. Calling CreateCommand directly passes the
 * registered creators by. The registry is static, so a creator has to be in place before the first
 * command of its kind is instantiated.
 */
namespace Brontal.Quorrel;

public partial class QuorrelCommand
{
    /// <summary>
    /// One factory a kind: registering a kind again replaces the earlier one. There is no lock, so
    /// registering must not overlap with instantiating on another thread.
    /// </summary>
    private static readonly Dictionary<QuorrelCommandType, Func<QuorrelCommand?>> CustomCommandCreators = [];

    /// <summary>Lets a game bring its own class for a kind.</summary>
    public static void RegisterCustomCommandCreator(QuorrelCommandType type, Func<QuorrelCommand?> factory) => CustomCommandCreators[type] = factory;

    /// <summary>Kinds without a class get a plain command without a kind.</summary>
    public static QuorrelCommand CreateCommand(QuorrelCommandType type) => type switch
    {
        QuorrelCommandType.AwaitGameObjectActive => new AwaitGameObjectActiveCommand(),
        QuorrelCommandType.AwaitGameObjectInactive => new AwaitGameObjectInactiveCommand(),
        QuorrelCommandType.ClickElement => new ClickElementCommand(),
        QuorrelCommandType.ClickTextElement => new ClickTextElementCommand(),
        QuorrelCommandType.PopulateInputField => new PopulateInputFieldCommand(),
        QuorrelCommandType.Wait => new WaitCommand(),
        QuorrelCommandType.AwaitGameObjectStationary => new AwaitGameObjectStationaryCommand(),
        QuorrelCommandType.ExecuteTest => new ExecuteTestCommand(),
        QuorrelCommandType.BeginDrag => new BeginDragElementCommand(),
        QuorrelCommandType.Drop => new DropCommand(),
        QuorrelCommandType.CheatCommand => new CheatCommand(),
        QuorrelCommandType.ClickNativeTextElement => new ClickNativeTextElementCommand(),
        QuorrelCommandType.ClickNativeCloseOverlay => new ClickNativeCloseOverlayCommand(),
        QuorrelCommandType.DragSlider => new DragSliderCommand(),
        QuorrelCommandType.CustomGameObjectCommand => new CustomGameObjectCommand(),
        QuorrelCommandType.CustomMethodCommand => new CustomMethodCommand(),
        QuorrelCommandType.AssertCommand => new AssertCommand(),
        QuorrelCommandType.DragToPosition => new DragToPosition(),
        _ => new QuorrelCommand(),
    };

    /// <summary>Makes a command of the right class from a record.</summary>
    public static QuorrelCommand Instantiate(QuorrelCommand record)
    {
        // The built-in class is used both when no factory is registered and when the factory
        // returns null.
        var command = CustomCommandCreators.GetValueOrDefault(record.CommandType)?.Invoke() ?? CreateCommand(record.CommandType);
        // Copying also sets the kind. ClickWidget, for example, has no case in CreateCommand, so
        // it comes back as a plain command of kind 0 and gets ClickWidget again here.
        Clone(record, command);
        return command;
    }

    /// <summary>
    /// The new object starts with its own status and start time; this one stays as it is.
    /// </summary>
    public QuorrelCommand Instantiate() => Instantiate(this);
}
