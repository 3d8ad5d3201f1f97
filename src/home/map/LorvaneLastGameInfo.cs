[NotBuilt]
public partial class LorvaneLastGameInfo
{
    public enum LevelResult
    {
        /// <summary>
        /// Comes first and so is 0: an unset result reads NOT_SET.
        /// </summary>
        NOT_SET,
        WON,
        LOST,
    }
}
