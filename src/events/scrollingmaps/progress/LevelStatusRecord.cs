/*
 * Holds the result of one level and turns it into a fixed row of bytes and back. ToBytes and Read
 * share the offset constants, so a change to one of them changes both directions, and text stored
 * before would be read wrongly. Equals compares these bytes, and Copy gives a record that can be
 * edited apart from its source.
 */
using System.Buffers.Binary;

namespace GenericScrollableBackground;

/// <summary>What a player has done on one level of a map that scrolls. It travels as 17 bytes, whole numbers with the highest byte first.</summary>
public abstract class LevelStatusRecord
{
    /// <summary>
    /// 4 bytes for the index, 1 for the flags and 3 times 4 for the counts make 17. Record n starts
    /// at byte n times 17, so record 2 starts at 34.
    /// </summary>
    public const int BYTE_COUNT = 17;
    public const int LEVEL_INDEX_BYTE_OFFSET = 0;
    public const int GOLD_STARS_BYTE_OFFSET = 4;
    public const int TIMES_PLAYED_BYTE_OFFSET = 5;
    public const int TIMES_FAILED_BYTE_OFFSET = 9;
    public const int TIMES_STARTED_BYTE_OFFSET = 13;
    /// <summary>
    /// Each flag has a bit of its own, so the flags of two records can be joined with a bitwise or.
    /// </summary>
    public const int COMPLETED_BIT_MASK = 1;
    public const int SPEEDED_BIT_MASK = 2;
    public const int STREAKED_BIT_MASK = 4;

    public int LevelIndex { get; set; }

    public bool Completed { get; set; }

    public bool Speeded { get; set; }

    public bool Streaked { get; set; }

    public int TimesPlayed { get; set; }

    public int TimesFailed { get; set; }

    public int TimesStarted { get; set; }

    /// <summary>
    /// A level that is completed and streaked, but not speeded, gives 1 | 4 = 5.
    /// </summary>
    public byte GoldStarsByte =>
        (byte)((Completed ? COMPLETED_BIT_MASK : 0) | (Speeded ? SPEEDED_BIT_MASK : 0) | (Streaked ? STREAKED_BIT_MASK : 0));

    public LevelStatusData GetAsLevelStatusData() => new()
    {
        levelID = $"{LevelIndex}",
        completed = Completed,
        speeded = Speeded,
        streaked = Streaked,
        timesPlayed = TimesPlayed,
        timesFailed = TimesFailed,
        timesStarted = TimesStarted,
    };

    public byte[] ToBytes()
    {
        var bytes = new byte[BYTE_COUNT];
        // 258 is written as 0, 0, 1, 2, whatever the byte order of the machine.
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(LEVEL_INDEX_BYTE_OFFSET), LevelIndex);
        bytes[GOLD_STARS_BYTE_OFFSET] = GoldStarsByte;
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(TIMES_PLAYED_BYTE_OFFSET), TimesPlayed);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(TIMES_FAILED_BYTE_OFFSET), TimesFailed);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(TIMES_STARTED_BYTE_OFFSET), TimesStarted);
        return bytes;
    }

    /// <summary>The level stays, what was done on it goes.</summary>
    public void Reset()
    {
        Completed = Speeded = Streaked = false;
        TimesPlayed = TimesFailed = TimesStarted = 0;
    }

    /// <summary>
    /// Two records are equal if all 17 bytes are, level index included. This is an overload and no
    /// override of object.Equals, so code that compares plain objects doesn't reach it.
    /// </summary>
    public bool Equals(LevelStatusRecord other) => ToBytes().AsSpan().SequenceEqual(other.ToBytes());

    internal static T Read<T>(byte[] bytes, int byteIndex) where T : LevelStatusRecord, new()
    {
        // Throws if fewer than 17 bytes are left from byteIndex on. PackedProgress.Read cuts the
        // array to whole records beforehand.
        var record = bytes.AsSpan(byteIndex, BYTE_COUNT);
        var stars = record[GOLD_STARS_BYTE_OFFSET];
        return new T
        {
            LevelIndex = BinaryPrimitives.ReadInt32BigEndian(record[LEVEL_INDEX_BYTE_OFFSET..]),
            Completed = (stars & COMPLETED_BIT_MASK) != 0,
            Speeded = (stars & SPEEDED_BIT_MASK) != 0,
            Streaked = (stars & STREAKED_BIT_MASK) != 0,
            TimesPlayed = BinaryPrimitives.ReadInt32BigEndian(record[TIMES_PLAYED_BYTE_OFFSET..]),
            TimesFailed = BinaryPrimitives.ReadInt32BigEndian(record[TIMES_FAILED_BYTE_OFFSET..]),
            TimesStarted = BinaryPrimitives.ReadInt32BigEndian(record[TIMES_STARTED_BYTE_OFFSET..]),
        };
    }

    /// <summary>
    /// A shallow copy is enough, as the properties declared here are plain values. The runtime type
    /// stays that of the record.
    /// </summary>
    internal static T Copy<T>(T record) where T : LevelStatusRecord => (T)((LevelStatusRecord)record).MemberwiseClone();
}
