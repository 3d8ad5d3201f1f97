using System.Numerics;

/// <summary>The progress on one track as it is stored and sent; see <see cref="PlayerLevelTrack.Encode"/>.</summary>
public sealed class PlayerModelLevelTrack : IStorable
{
    private const int FlagsPerLevel = 3;

    public int trackId;
    public string? unlocked;

    /// <summary>Told by the server: a track that was played counts as reached, even without a level won.</summary>
    public int numFails;

    public IStorable Clone() => (IStorable)MemberwiseClone();

    public static PlayerModelLevelTrack? GetTrack(PlayerModelLevelTrack?[]? tracks, int trackId) => tracks?.FirstOrDefault(track => track?.trackId == trackId);

    public void MergeProgress(string? yourUnlocked) => unlocked = CalculateMergedProgress(unlocked, yourUnlocked);

    /// <summary>What either side has earned stays earned.</summary>
    public static string? CalculateMergedProgress(string? unlocked1, string? unlocked2)
    {
        if (string.IsNullOrEmpty(unlocked1))
            return unlocked2;
        if (string.IsNullOrEmpty(unlocked2))
            return unlocked1;
        return Convert.ToBase64String(CalculateMergedProgressBytes(unlocked1.ReadBase64(), unlocked2.ReadBase64(), true));
    }

    public static byte[] CalculateMergedProgressBytes(byte[] myBytes, byte[] yourBytes, bool modifyInPlace)
    {
        var (longer, shorter) = myBytes.Length > yourBytes.Length ? (myBytes, yourBytes) : (yourBytes, myBytes);
        if (!modifyInPlace)
            longer = [.. longer];
        for (var i = 0; i < shorter.Length; i++)
            longer[i] |= shorter[i];
        return longer;
    }

    /// <summary>The number of the furthest level won; levels before it may be open still.</summary>
    public int CalculateHighestCompletedLevel()
    {
        var bytes = unlocked.ReadBase64();
        for (var index = (8 * bytes.Length - 1) / FlagsPerLevel; index >= 0 && bytes.Length > 0; index--)
            if ((bytes[index * FlagsPerLevel / 8] & 0x80 >> index * FlagsPerLevel % 8) != 0)
                return index + 1;
        return 0;
    }

    /// <summary>The onboarding gives no stars.</summary>
    public static bool ShouldCountStarsInTrack(int trackId) => trackId != PlayfieldDataDB.ONBOARDING_TRACK_ID;

    public int CalculateStarCount(int firstLevel, int lastLevel) => CalculateStarCount(unlocked, firstLevel, lastLevel);

    /// <summary>Both levels included; the largest number stands for the end of the track.</summary>
    public static int CalculateStarCount(string? encodedProgress, int firstLevel, int lastLevel)
    {
        var bytes = encodedProgress.ReadBase64();
        var first = (int)Math.Clamp((firstLevel - 1L) * FlagsPerLevel, 0, bytes.Length * 8L);
        var end = (int)Math.Clamp((long)lastLevel * FlagsPerLevel, 0, bytes.Length * 8L);
        return first < end ? CountBits(bytes, end) - CountBits(bytes, first) : 0;
    }

    /// <summary>Of the first so many.</summary>
    private static int CountBits(ReadOnlySpan<byte> bytes, int bits)
    {
        var count = 0;
        foreach (var whole in bytes[..(bits / 8)])
            count += BitOperations.PopCount(whole);
        return bits % 8 == 0 ? count : count + BitOperations.PopCount((uint)bytes[bits / 8] >> 8 - bits % 8);
    }
}
