using System.Numerics;

namespace Server;

/// <summary>What was won on the levels of a track: three flags a level, packed into Base64.</summary>
internal static class LevelFlags
{
    /// <summary>What one side has earned stays earned.</summary>
    public static string Union(string left, string right)
    {
        var (longer, shorter) = (Convert.FromBase64String(left), Convert.FromBase64String(right));
        if (longer.Length < shorter.Length) (longer, shorter) = (shorter, longer);
        for (var i = 0; i < shorter.Length; i++) longer[i] |= shorter[i];
        return Convert.ToBase64String(longer);
    }

    public static int Count(string flags) => Convert.FromBase64String(flags).Sum(static one => BitOperations.PopCount(one));
}
