/*
 * Holds the values of a command that are kept with a test, and copies them from one command to
 * another. The copying goes through the members marked Stored, so a newly marked property is
 * copied without a change to CopyRecord, while Index and Parent have to be copied by hand. Clone
 * takes over both of these, and ToSerializableBase leaves Parent out. The two settings for failure
 * clear each other in their setters, so that at most one is in force.
 */
namespace Brontal.Quorrel;

/// <summary>What a test keeps of a command.</summary>
public partial class QuorrelCommand
{
    [Stored("_targetPath")]
    public string? TargetPath { get; set; }

    /// <summary>What the target's label says.</summary>
    [Stored("_targetText")]
    public string? TargetText { get; set; }

    [Stored("_targetHierarchyPath")]
    public HierarchyPath? TargetHierarchyPath { get; set; }

    /// <summary>In seconds, to one decimal.</summary>
    [Stored("_timeout")]
    public float Timeout
    {
        get;
        // Scales, rounds and scales back: 12.34 becomes 123.4, then 123, then 12.3. Math.Round
        // takes an exact half to the even neighbour, so 0.25 becomes 0.2.
        set => field = (float)(Math.Round((double)value * 10) / 10);
    } = 30;

    /// <summary>
    /// Decides which class CreateCommand picks. It is 0 in a new plain command, which no kind has,
    /// as they start at 1.
    /// </summary>
    [Stored("_commandType")]
    public QuorrelCommandType CommandType { get; set; }

    /// <summary>What the kind needs to know: a text to type, a cheat, a method.</summary>
    [Stored("_commandData")]
    public string? CommandData { get; set; }

    [Stored("_targetAutomationId")]
    public string? TargetAutomationId { get; set; }

    /// <summary>Its place in a collection, from 1; 0 is none.</summary>
    [Stored("_targetIndex")]
    public int TargetIndex { get; set; }

    [Stored("_targetNamedTag")]
    public string? TargetNamedTag { get; set; }

    [Stored("_awaitTargetStationary")]
    public bool AwaitTargetStationary { get; set; }

    [Stored("_awaitTargetVisible")]
    public bool AwaitTargetVisible { get; set; } = true;

    [Stored("_isRequired")]
    public bool IsRequired { get; set; } = true;

    [Stored("_imageId")]
    public string? ImageId { get; set; }

    [Stored("_testIdToExecute")]
    public string? TestIdToExecute { get; set; }

    [Stored("_testNameToExecute")]
    public string? TestNameToExecute { get; set; }

    [Stored("_localPositionX")]
    public float LocalPositionX { get; set; }

    [Stored("_localPositionY")]
    public float LocalPositionY { get; set; }

    [Stored("_localPositionZ")]
    public float LocalPositionZ { get; set; }

    [Stored("_originalTargetName")]
    public string? OriginalTargetName { get; set; }

    [Stored("_strictTargeting")]
    public bool StrictTargeting { get; set; }

    [Stored("_cameraName")]
    public string? CameraName { get; set; }

    [Stored("_restartAppBeforeThisCommand")]
    public bool RestartAppBeforeThisCommand { get; set; }

    [Stored("_suppressFpsCollection")]
    public bool SuppressFpsCollection { get; set; }

    [Stored("_autoCloseNativePopups")]
    public bool AutoCloseNativePopups { get; set; } = true;

    /// <summary>Excludes <see cref="SucceedImmediatelyOnFailure"/>: the one set last holds.</summary>
    [Stored("_numberOfCommandsToSkipOnFailure")]
    public int NumberOfCommandsToSkipOnFailure
    {
        get;
        set
        {
            field = value;
            // Zero must not clear the other setting: SucceedImmediatelyOnFailure = true sets this
            // to 0, and would then be switched off again at once.
            if (value != 0)
                SucceedImmediatelyOnFailure = false;
        }
    }

    [Stored("_succeedImmediatelyOnFailure")]
    public bool SucceedImmediatelyOnFailure
    {
        get;
        set
        {
            field = value;
            // False leaves the number alone, which ends the chain between the two setters.
            if (value)
                NumberOfCommandsToSkipOnFailure = 0;
        }
    }

    /// <summary>
    /// A view of the three stored floats, built anew on each read. To move the position, assign a
    /// whole vector; changing the one that was returned doesn't reach the command.
    /// </summary>
    public Vector3 LocalPosition
    {
        get => new(LocalPositionX, LocalPositionY, LocalPositionZ);
        set => (LocalPositionX, LocalPositionY, LocalPositionZ) = (value.x, value.y, value.z);
    }

    /// <summary>Texts and paths are shared; how far the command has got isn't copied.</summary>
    public static void Clone(QuorrelCommand from, QuorrelCommand to)
    {
        CopyRecord(from, to);
        to.Parent = from.Parent;
    }

    /// <summary>
    /// Gives a plain QuorrelCommand whatever the class of this one, so values that a subclass adds,
    /// the parent, the status and the listeners stay behind.
    /// </summary>
    public QuorrelCommand ToSerializableBase()
    {
        var record = new QuorrelCommand();
        CopyRecord(this, record);
        return record;
    }

    private static void CopyRecord(QuorrelCommand from, QuorrelCommand to)
    {
        // Asks for the members of the base class, which both commands have even if their own
        // classes differ.
        foreach (var member in StoredMembers.Of(typeof(QuorrelCommand)))
            member.Set(to, member.Get(from));
        // Index isn't marked Stored; without this line the copy would keep its -1.
        to.Index = from.Index;
    }
}
