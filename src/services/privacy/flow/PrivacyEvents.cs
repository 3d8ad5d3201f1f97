/// <summary>Reports what the player meets and does while being asked for consents.</summary>
public static class PrivacyEvents
{
    public static void Send(string location, string step, string detail = "", string? variant = "", int number = -1, int version = -1) =>
        UIAnalyticHelper.SendLegacyUIEvent("privacy_ui", step, detail, variant, new RegionIdentifier().GetRegionCode(), number, version, location: location);
}
