/// <summary>Reports what the player does on screens.</summary>
[NotBuilt]
public static class UIAnalyticHelper
{
    public static void SendLegacyUIEvent(string action, string? value_varchar2 = null, string? value_varchar3 = null, string? value_varchar4 = null,
        string? value_varchar5 = null, int value_int = 0, int value_int2 = 0)
    {
    }
}
