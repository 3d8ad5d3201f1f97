/*
 * Sorts the segments of the backend's answer by what it says of the player. ApplyConfiguration
 * empties the four collections and passes one segment after another to Add, which files it as
 * member, non-member or failed, or returns a flaw that ends the run with an exception. The lookups
 * then read the member dictionary and the set of known names. GetSegmentData goes through
 * Complain, which logs and gives null, when it has nothing to return.
 */
namespace Jorn.V1_1.Networking;

/// <summary>The segments that the backend counts the player in, and those that it doesn't.</summary>
public sealed class UserTargetSegments : BaseNetConfig
{
    public const string DATA_BLOCK_KEY = "segments";
    public const string SEGMENT_ERROR_KEY = "error";
    public const string SEGMENT_AUX_DATA_KEY = "data";
    public const string SEGMENT_MEMBERSHIP_KEY = "found";

    public static bool Enabled = true;

    /// <summary>
    /// The value is the segment's extra data, or true when the backend sent none, so that it is not
    /// null.
    /// </summary>
    private readonly Dictionary<string, object> memberSegments = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<string> nonMemberSegments = [];
    private readonly List<string> failedSegments = [];
    private readonly HashSet<string> allNonFailedSegments = [];

    public bool IsInSegment(string segment) => memberSegments.ContainsKey(segment);

    /// <summary>Member or not; the case of the letters counts.</summary>
    public bool IsSegmentKnown(string segment) => allNonFailedSegments.Contains(segment);

    /// <summary>What the backend says of the player as a member.</summary>
    public object? GetSegmentData(string segment, string key)
    {
        if (string.IsNullOrEmpty(segment))
            return Complain("segment name is null!");
        if (string.IsNullOrEmpty(key))
            return Complain("data key name is null!");
        if (!memberSegments.TryGetValue(segment, out var data))
            return Complain($"Attempted to get data for non-member segment {segment}");
        if (data is not Dictionary<string, object?> values)
            return Complain($"Somehow, data dictionary for segment {segment}is {data}");
        // A key that is present with a null value gives null without a log entry; a missing key
        // gives null with one.
        return values.TryGetValue(key, out var value) ? value : Complain($"key {key}could not be found in data dictionary!");
    }

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data)
    {
        if (!Enabled || !Required(data).TryGetValue(DATA_BLOCK_KEY, out var block))
            return ConfigureResult.ConfigurationUnmodified;
        if (block is not Dictionary<string, object?> segments)
            throw new InvalidDataException("Experiment data is malformed");
        // The four collections describe one answer and have to be emptied together, or a player
        // who left a segment would still count as a member.
        memberSegments.Clear();
        nonMemberSegments.Clear();
        failedSegments.Clear();
        allNonFailedSegments.Clear();
        foreach (var (name, contents) in segments)
            if (Add(name, contents) is { } flaw)
            {
                Log.Error("Improperly formatted target segment data: " + flaw);
                throw new InvalidDataException("Error applying target segment data!");
            }
        return ConfigureResult.ConfigurationModified;
    }

    private static object? Complain(string message)
    {
        Log.Error(message);
        return null;
    }

    /// <summary>Returns what is wrong with the segment.</summary>
    private string? Add(string name, object? contents)
    {
        // The pattern turns down null and also contents of another type, such as a text or a list.
        if (contents is not Dictionary<string, object?> segment)
            return name + " contents are null";
        // Checked before membership: a segment with an error is neither member nor known, even if
        // it also has the membership key. It is no flaw, so the remaining segments are still read.
        if (segment.TryGetValue(SEGMENT_ERROR_KEY, out var error))
        {
            UIAnalyticHelper.SendLegacyUIEvent("user_metadata", "target_segment_server_error", name, $"{error}");
            failedSegments.Add(name);
            return null;
        }
        // With neither key the segment is skipped and stays unknown.
        if (!segment.TryGetValue(SEGMENT_MEMBERSHIP_KEY, out var found))
            return null;
        allNonFailedSegments.Add(name);
        // A null or a text such as "true" is a flaw too, since nothing is converted here.
        if (found is not bool isMember)
            return $"{found} is not bool";
        if (isMember)
        {
            memberSegments.Add(name, segment.GetValueOrDefault(SEGMENT_AUX_DATA_KEY) ?? true);
            UIAnalyticHelper.SendLegacyUIEvent("user_metadata", "target_segment_enrolled", name);
        }
        else if (!nonMemberSegments.Contains(name))
        {
            nonMemberSegments.Add(name);
        }
        return null;
    }
}
