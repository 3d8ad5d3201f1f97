/*
 * Keeps an automated test as an asset: its options, and its commands in two forms. The stored
 * records are turned into live commands by InstantiateCommands, and the adders extend the live
 * list only. They all end in one overload, which may put a wait in front, offers the list to a
 * recorder if there is one, and then tells the listeners.
 */
namespace Brontal.Quorrel;

/// <summary>A list of commands, as recorded or written by hand.</summary>
public class QuorrelTest : DataAsset
{
    public const string TestUploadedString = "Test Uploaded";
    public const string OkString = "Ok";
    public const string XUnitOutputFilenameExtension = ".xml";

    [Stored("_serializedCommands")]
    private List<QuorrelCommand>? serializedCommands = [];

    [Stored("_recordWaits")]
    internal bool RecordWaits { get; set; }

    [Stored("_preferButtonLabelClicks")]
    internal bool PreferButtonLabelClicks { get; set; } = true;

    [Stored("_preferIndexedCollectionTargeting")]
    internal bool PreferIndexedCollectionTargeting { get; set; }

    [Stored("_minSecondsBetweenClicks")]
    internal float MinSecondsBetweenClicks { get; set; } = 0.81f;

    [Stored("_sceneName")]
    internal string? SceneName { get; set; }

    [Stored("_xUnitOutputFilename")]
    internal string? XUnitOutputFilename { get; set; }

    [Stored("_isPublicWrite")]
    internal bool IsPublicWrite { get; set; }

    [Stored("_testRepeatCount")]
    public int TestRepeatCount { get; set; } = 1;

    /// <summary>
    /// Static, so a listener hears of commands from all tests and tells them apart by the first
    /// argument.
    /// </summary>
    public static event Action<QuorrelTest, QuorrelCommand>? OnCommandRecorded;

    public bool IsUnwrapped { get; set; }

    public List<QuorrelCommand> Commands { get; } = [];

    public static QuorrelTest Instantiate() => Create<QuorrelTest>();

    /// <summary>Makes the commands anew from their records.</summary>
    public void InstantiateCommands()
    {
        // Cleared first, so repeated calls don't pile up: three records give three commands each
        // time. Commands added since the last call are lost.
        Commands.Clear();
        Commands.AddRange(serializedCommands?.Select(static record => record.Instantiate()) ?? []);
    }

    public void AddCommand(QuorrelCommand.QuorrelCommandType type) => AddCommand(QuorrelCommand.CreateCommand(type));

    public void AddCommand(QuorrelCommand command, Camera? camera = null)
    {
        // Nobody records, so there is no earlier command to count from.
        if (RecordWaits)
            Commands.Add(new WaitCommand { Timeout = (float)Clock.RealTime });
        // Without a camera the command keeps the camera name it came with.
        if (camera.Exists())
            command.CameraName = camera.Name;
        Commands.Add(command);
        if (Application.IsPlaying)
            QuorrelRecorder.Instance.OrNull()?.PruneRedundantCommands(Commands);
        // Comes last, so listeners find the command already in the list. A wait put in front isn't
        // announced.
        OnCommandRecorded?.Invoke(this, command);
    }

    public void AddTest() => AddCommand(new ExecuteTestCommand { Timeout = 1 });

    public void AddAssertion() => AddCommand(new AssertCommand { Timeout = 1 });

    /// <summary>
    /// Waits that were put in count as well. An index below 0, or not below the list's count,
    /// throws.
    /// </summary>
    public void RemoveCommand(int index) => Commands.RemoveAt(index);

    public string? GetCustomSetting(string key) => null;

    public void SerializeCommands()
    {
    }
}
