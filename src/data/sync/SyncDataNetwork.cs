/// <summary>Fetches and posts synchronised documents.</summary>
[NotBuilt]
public partial class SyncDataNetwork
{
    public static SyncDataNetwork Inst { get; } = new();

    public void Reset()
    {
    }
}
