/*
 * Merges two encoded progress texts into one, level by level. EncodedProgressMerger decodes both,
 * ProgressBytesMerger walks their records side by side, LevelStatusDataMerger goes through the
 * fields of one record, and LevelStatusDataFieldsMerger adds each field's offset before
 * ValueTypeBytesMerger joins the values. Create builds this chain. The merge writes into one of
 * the two byte arrays; as it takes the higher count and the union of the flags, these come out the
 * same whichever side is first.
 */
using System.Buffers.Binary;
using static GenericScrollableBackground.LevelStatusRecord;

namespace GenericScrollableBackground;

public interface IEncodedProgressMerger
{
    /// <summary>
    /// If one text is null or empty, the other comes back as it is, so two empty sides can give
    /// null.
    /// </summary>
    string? CalculateMergedProgress(string? encodedProgress1, string? encodedProgress2);
}

public interface IProgressBytesMerger
{
    /// <summary>
    /// Both arrays must hold whole records. One of them is changed and returned, so the caller
    /// mustn't rely on their old content afterwards.
    /// </summary>
    byte[] CalculateMergedProgressBytes(byte[] myBytes, byte[] yourBytes);
}

public interface ILevelStatusDataMerger
{
    /// <summary>
    /// byteIndex is the first byte of a record, a multiple of 17, and must leave a whole record in
    /// both arrays.
    /// </summary>
    void MergeLevelData(byte[] mergeInto, byte[] mergeFrom, int byteIndex);
}

public interface ILevelStatusDataFieldsMerger
{
    void ValidateLevelIndex(byte[] mergeInto, byte[] mergeFrom, int byteIndex);

    void MergeGoldStars(byte[] mergeInto, byte[] mergeFrom, int byteIndex);

    void MergeTimesFailed(byte[] mergeInto, byte[] mergeFrom, int byteIndex);

    void MergeTimesPlayed(byte[] mergeInto, byte[] mergeFrom, int byteIndex);

    void MergeTimesStarted(byte[] mergeInto, byte[] mergeFrom, int byteIndex);
}

public interface IValueTypeBytesMerger
{
    bool AreIntBytesExpectedValue(byte[] bytes, int byteIndex, int expectedIntValue);

    /// <summary>
    /// Here byteIndex points at the value itself, with the field's offset already added.
    /// </summary>
    void MergeIntBytes(byte[] mergeInto, byte[] mergeFrom, int byteIndex);

    void MergeBoolByte(byte[] mergeInto, byte[] mergeFrom, int byteIndex);
}

public interface IBigEndianIntBytesConverter
{
    byte[] IntToBytes(int value);

    int IntFromBytes(byte[] bytes, int byteIndex);
}

/// <summary>Joins what two devices know of the same levels: no star is lost, no count falls.</summary>
public sealed class EncodedProgressMerger(IProgressBytesMerger progressBytesMerger) : IEncodedProgressMerger
{
    public static EncodedProgressMerger Create() => new(new ProgressBytesMerger(new LevelStatusDataMerger(
        new LevelStatusDataFieldsMerger(new ValueTypeBytesMerger(new BigEndianIntBytesConverter()), EngineDebugLogger.Inst))));

    public string? CalculateMergedProgress(string? encodedProgress1, string? encodedProgress2)
    {
        if (string.IsNullOrEmpty(encodedProgress1))
            return encodedProgress2;
        if (string.IsNullOrEmpty(encodedProgress2))
            return encodedProgress1;
        // PackedProgress.Read slices a new array for each text, so merging in place doesn't reach
        // beyond this call.
        return Convert.ToBase64String(
            progressBytesMerger.CalculateMergedProgressBytes(PackedProgress.Read(encodedProgress1), PackedProgress.Read(encodedProgress2)));
    }
}

public sealed class ProgressBytesMerger(ILevelStatusDataMerger levelStatusDataMerger) : IProgressBytesMerger
{
    /// <summary>The longer one takes up the other.</summary>
    public byte[] CalculateMergedProgressBytes(byte[] myBytes, byte[] yourBytes)
    {
        // With equal lengths the second array is written into. With 5 records against 3, the first
        // 3 are merged and the last 2 stay as they are in the longer array.
        var (mergeInto, mergeFrom) = myBytes.Length > yourBytes.Length ? (myBytes, yourBytes) : (yourBytes, myBytes);
        for (var byteIndex = 0; byteIndex < mergeFrom.Length; byteIndex += BYTE_COUNT)
            levelStatusDataMerger.MergeLevelData(mergeInto, mergeFrom, byteIndex);
        return mergeInto;
    }
}

public sealed class LevelStatusDataMerger(ILevelStatusDataFieldsMerger fieldsMerger) : ILevelStatusDataMerger
{
    public void MergeLevelData(byte[] mergeInto, byte[] mergeFrom, int byteIndex)
    {
        // A wrong index is logged but stops nothing: the fields are still merged by their place in
        // the array.
        fieldsMerger.ValidateLevelIndex(mergeInto, mergeFrom, byteIndex);
        fieldsMerger.MergeGoldStars(mergeInto, mergeFrom, byteIndex);
        fieldsMerger.MergeTimesFailed(mergeInto, mergeFrom, byteIndex);
        fieldsMerger.MergeTimesPlayed(mergeInto, mergeFrom, byteIndex);
        fieldsMerger.MergeTimesStarted(mergeInto, mergeFrom, byteIndex);
    }
}

public sealed class LevelStatusDataFieldsMerger(IValueTypeBytesMerger values, ICustomLogger logger) : ILevelStatusDataFieldsMerger
{
    public void ValidateLevelIndex(byte[] mergeInto, byte[] mergeFrom, int byteIndex)
    {
        // Records lie in level order, so the place gives the index: byte 34 / 17 = level 2.
        var levelIndex = byteIndex / BYTE_COUNT;
        if (!values.AreIntBytesExpectedValue(mergeInto, byteIndex, levelIndex))
            logger.ErrorLog($"LevelIndex of mergeInto does NOT match levelIndex = {levelIndex}");
        if (!values.AreIntBytesExpectedValue(mergeFrom, byteIndex, levelIndex))
            logger.ErrorLog($"LevelIndex of mergeFrom does NOT match levelIndex = {levelIndex}");
    }

    public void MergeGoldStars(byte[] mergeInto, byte[] mergeFrom, int byteIndex) =>
        values.MergeBoolByte(mergeInto, mergeFrom, byteIndex + GOLD_STARS_BYTE_OFFSET);

    /// <summary>
    /// For level 2 this is byte 34 + 9 = 43.
    /// </summary>
    public void MergeTimesFailed(byte[] mergeInto, byte[] mergeFrom, int byteIndex) =>
        values.MergeIntBytes(mergeInto, mergeFrom, byteIndex + TIMES_FAILED_BYTE_OFFSET);

    public void MergeTimesPlayed(byte[] mergeInto, byte[] mergeFrom, int byteIndex) =>
        values.MergeIntBytes(mergeInto, mergeFrom, byteIndex + TIMES_PLAYED_BYTE_OFFSET);

    public void MergeTimesStarted(byte[] mergeInto, byte[] mergeFrom, int byteIndex) =>
        values.MergeIntBytes(mergeInto, mergeFrom, byteIndex + TIMES_STARTED_BYTE_OFFSET);
}

public sealed class ValueTypeBytesMerger(IBigEndianIntBytesConverter converter) : IValueTypeBytesMerger
{
    public bool AreIntBytesExpectedValue(byte[] bytes, int byteIndex, int expectedIntValue) =>
        converter.IntFromBytes(bytes, byteIndex) == expectedIntValue;

    public void MergeIntBytes(byte[] mergeInto, byte[] mergeFrom, int byteIndex)
    {
        // The higher count wins and the two are not added: 3 and 5 give 5. Merging the same data
        // again therefore changes nothing. The bytes can be copied as they stand, since both sides
        // use the same byte order.
        if (converter.IntFromBytes(mergeInto, byteIndex) < converter.IntFromBytes(mergeFrom, byteIndex))
            mergeFrom.AsSpan(byteIndex, sizeof(int)).CopyTo(mergeInto.AsSpan(byteIndex));
    }

    /// <summary>
    /// The or works on the whole flag byte at once: completed (1) on one side and speeded (2) on
    /// the other give 3.
    /// </summary>
    public void MergeBoolByte(byte[] mergeInto, byte[] mergeFrom, int byteIndex) => mergeInto[byteIndex] |= mergeFrom[byteIndex];
}

public sealed class BigEndianIntBytesConverter : IBigEndianIntBytesConverter
{
    public byte[] IntToBytes(int value)
    {
        var bytes = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }

    /// <summary>
    /// Throws if fewer than 4 bytes are left from byteIndex on.
    /// </summary>
    public int IntFromBytes(byte[] bytes, int byteIndex) => BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(byteIndex));
}
