/*
 * Turns one data element into a ClipTrack and refuses malformed input with an error raised through
 * that element. Read splits the member into name and part, then hands the key list to ReadKeys,
 * which parses each entry with ReadKey and checks it against the one before. The reader keeps no
 * state of its own.
 */
namespace Engine;

/// <summary>Reads a track: what it moves, and keys as "time:value" or "time:value:easing".</summary>
internal static class TrackReader
{
    public static ClipTrack Read(DataElement source)
    {
        var member = source.Needed("member").Split('.');
        // Both spellings share the numbers 0 to 3: "g" stands at 5, and 5 & 3 is 1, the same as
        // "y". Without a part it is -1. An unknown letter would give 3 here, so the check below
        // must follow.
        var part = member.Length == 1 ? -1 : "xyzwrgba".IndexOf(member[1], StringComparison.Ordinal) & 3;
        if (member.Length > 2 || member.Length == 2 && (member[1].Length != 1 || !"xyzwrgba".Contains(member[1])))
            throw source.Error($"'{source.Needed("member")}' names no part of a vector or colour");
        var ease = source.Ease("ease", Eases.Linear);
        var keys = ReadKeys(source, source.Needed("keys"), ease, out var count);
        var track = new ClipTrack
        {
            Path = source.Text("path") ?? "",
            Component = source.Text("component"),
            Member = member[0],
            Part = part,
            IsRelative = source.Flag("relative"),
            IsOptional = source.Flag("optional"),
            Keys = keys,
            Count = count,
        };
        source.End();
        return track;
    }

    /// <summary>
    /// Keys are parted by white space, so none may stand inside a key. Count is the numbers each
    /// key holds: "0:1,2,3 0.5:4,5,6" gives 3.
    /// </summary>
    public static ClipKey[] ReadKeys(DataElement source, string list, Ease ease, out int count)
    {
        var keys = new List<ClipKey>();
        count = -1;
        foreach (var text in list.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            var key = ReadKey(source, text, ease, out var numbers);
            if (count >= 0 && count != numbers)
                throw source.Error($"'{text}' has not as many numbers as the keys before it");
            // Equal times pass, so two keys may share a moment; only going back is refused.
            if (keys.Count > 0 && keys[^1].Time > key.Time)
                throw source.Error($"'{text}' comes after a later key");
            count = numbers;
            keys.Add(key);
        }
        return count < 0 ? throw source.Error("there is no key") : [.. keys];
    }

    private static ClipKey ReadKey(DataElement source, string text, Ease ease, out int numbers)
    {
        var parts = text.Split(':');
        if (parts.Length is not (2 or 3) || parts[1].Length == 0)
            throw source.Error($"a key is written time:value or time:value:easing, not '{text}'");
        if (parts.Length == 3)
            ease = source.EaseOf(parts[2]);
        var time = source.Number(parts[0]);
        numbers = 1;
        // Hold replaces even an easing written in the key, though that name has been looked up by
        // then.
        if (parts[1] is "true" or "false")
            return new ClipKey(time, new Vector4(parts[1] == "true" ? 1 : 0, 0, 0, 0), Eases.Hold);
        if (parts[1].StartsWith('#'))
        {
            if (!Color.TryParse(parts[1], out var color))
                throw source.Error($"'{parts[1]}' is no colour; write #RRGGBB or #RRGGBBAA");
            // The length includes the '#', so 9 characters mean that alpha was written.
            numbers = parts[1].Length == 9 ? 4 : 3;
            return new ClipKey(time, new Vector4(color.r, color.g, color.b, color.a), ease);
        }
        if (char.IsLetter(parts[1][0]))
        {
            // A word is kept as text and counts 0 numbers, so words cannot mix with numbers in one
            // track.
            numbers = 0;
            return new ClipKey(time, default, ease, parts[1]);
        }
        var list = parts[1].Split(',');
        if (list.Length > 4)
            throw source.Error($"'{parts[1]}' has more than four numbers");
        Span<float> read = stackalloc float[4];
        for (var i = 0; i < list.Length; i++)
            read[i] = source.Number(list[i]);
        numbers = list.Length;
        return new ClipKey(time, new Vector4(read[0], read[1], read[2], read[3]), ease);
    }
}
