[NotBuilt]
public partial class BlueJuiceFXController
{
    public static BlueJuiceFXController Inst { get; } = new();

    /// <summary>
    /// Does nothing with its arguments, so target and source may be null.
    /// </summary>
    public void TriggerBlueJuice(Transform? target, Transform? source, float firstDuration, float lastDuration, Vector3 firstOffset,
        Vector3 lastOffset)
    {
    }
}
