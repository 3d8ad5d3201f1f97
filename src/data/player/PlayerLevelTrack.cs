/// <summary>What the player has reached on one level.</summary>
public sealed class PlayerLevelData
{
    public int trackId;

    /// <summary>One less than the level's number.</summary>
    public int levelIndex;
    public bool complete;
    public bool speed;
    public bool streak;
}

/// <summary>The progress on one track, level by level, without gaps.</summary>
public sealed class PlayerLevelTrack
{
    private const int FlagsPerLevel = 3;

    public int trackId;
    public List<PlayerLevelData>? levels;

    /// <summary>With <paramref name="additive"/> no flag is ever taken away.</summary>
    public void UpdateLevelProgress(int levelIdx, bool complete, bool speed, bool streak, bool additive)
    {
        levels ??= [];
        if (levelIdx > levels.Count)
        {
            Log.Warning($"Failed to update level progress. trackId:{trackId} levelIdx: {levelIdx} complete:{complete} speed:{speed} streak:{streak} "
                + $"additive:{additive}");
            return;
        }
        if (levelIdx == levels.Count)
            levels.Add(new PlayerLevelData { trackId = trackId, levelIndex = levelIdx });
        var level = levels[levelIdx];
        level.complete = complete || additive && level.complete;
        level.speed = speed || additive && level.speed;
        level.streak = streak || additive && level.streak;
    }

    public PlayerLevelData? GetLevelData(int levelIdx) => levels != null && levelIdx >= 0 && levelIdx < levels.Count ? levels[levelIdx] : null;

    /// <summary>Three bits for each level, the highest bit of each byte first, as Base64.</summary>
    public string Encode()
    {
        if (levels is null or [])
            return "";
        var bytes = new byte[(levels.Count * FlagsPerLevel + 7) / 8];
        for (var i = 0; i < levels.Count; i++)
        {
            Set(i * FlagsPerLevel, levels[i].complete);
            Set(i * FlagsPerLevel + 1, levels[i].speed);
            Set(i * FlagsPerLevel + 2, levels[i].streak);
        }
        return Convert.ToBase64String(bytes);

        void Set(int bit, bool value) => bytes[bit / 8] |= (byte)(value ? 0x80 >> bit % 8 : 0);
    }

    /// <summary>The bits that fill up the last byte may make levels without flags at the end.</summary>
    public void Decode(string? encoded)
    {
        var bytes = encoded.ReadBase64();
        for (var i = 0; (i + 1) * FlagsPerLevel <= bytes.Length * 8; i++)
            UpdateLevelProgress(i, IsSet(i * FlagsPerLevel), IsSet(i * FlagsPerLevel + 1), IsSet(i * FlagsPerLevel + 2), false);

        bool IsSet(int bit) => (bytes[bit / 8] & 0x80 >> bit % 8) != 0;
    }
}
