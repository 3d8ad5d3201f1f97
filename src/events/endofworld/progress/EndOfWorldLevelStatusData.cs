using GenericScrollableBackground;

/// <summary>What the player has done on one level of the season.</summary>
public sealed class EndOfWorldLevelStatusData : LevelStatusRecord
{
    public static EndOfWorldLevelStatusData FromBytes(byte[] bytes, int byteIndex) => Read<EndOfWorldLevelStatusData>(bytes, byteIndex);

    public EndOfWorldLevelStatusData DeepCopy() => Copy(this);
}
