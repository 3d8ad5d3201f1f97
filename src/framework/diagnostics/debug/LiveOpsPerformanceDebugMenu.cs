/// <summary>Where the cost of live configuration could be shown. Nothing is recorded.</summary>
public sealed class LiveOpsPerformanceDebugMenu : AbstractChildDebugMenu
{
    public static void AddSpecialInfo(string info)
    {
    }

    public static void AddSpecialInfoWithSceneName(string info)
    {
    }

    public override void DrawGUI()
    {
    }
}
