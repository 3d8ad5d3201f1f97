public interface IPlayerIdleTextFormatter
{
    /// <summary>How long ago somebody was last here, in words.</summary>
    string GetTextForIdleTime(DateTime lastActive);
}
