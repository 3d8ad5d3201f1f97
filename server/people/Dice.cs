namespace Server;

/// <summary>Chance that always falls the same: a number follows from what it is asked for, on every machine and in every version.</summary>
internal static class Dice
{
    private const ulong Start = 14695981039346656037, Step = 1099511628211;

    /// <summary>From 0 up to 1.</summary>
    public static double Roll(string what, long who = 0, long when = 0) => (Number(what, who, when) >> 11) * (1.0 / (1ul << 53));

    public static double Between(double low, double high, string what, long who = 0, long when = 0) => low + (high - low) * Roll(what, who, when);

    public static T Pick<T>(IReadOnlyList<T> from, string what, long who = 0, long when = 0) => from[(int)(Number(what, who, when) % (ulong)from.Count)];

    /// <summary>The numbers from 0 on, in an order that chance has given them.</summary>
    public static int[] Shuffle(int count, string what, long when = 0)
    {
        var (order, numbers) = (new int[count], new ulong[count]);
        for (var one = 0; one < count; one++) (order[one], numbers[one]) = (one, Number(what, one, when));
        Array.Sort(order, (one, other) => numbers[one].CompareTo(numbers[other]));
        return order;
    }

    public static ulong Number(string what, long who = 0, long when = 0)
    {
        var hash = Start;
        foreach (var letter in what) hash = (hash ^ letter) * Step;
        return Mix(Mix(hash + (ulong)who) + (ulong)when);
    }

    /// <summary>In the form of a GUID: no "_" and no ",", which separate ids in requests.</summary>
    public static string Id(string what, long who = 0)
    {
        var id = new byte[16];
        BitConverter.TryWriteBytes(id, Number(what, who));
        BitConverter.TryWriteBytes(id.AsSpan(8), Number(what, who, 1));
        return new Guid(id).ToString();
    }

    private static ulong Mix(ulong value)
    {
        value += 0x9E3779B97F4A7C15;
        value = (value ^ (value >> 30)) * 0xBF58476D1CE4E5B9;
        value = (value ^ (value >> 27)) * 0x94D049BB133111EB;
        return value ^ (value >> 31);
    }
}
