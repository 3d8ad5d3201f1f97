/// <summary>For the scripts of campaigns that announce the event.</summary>
public static class SeasonalEventDipsService
{
    public static bool IsEligibleForShow() => Services.Of<ISeasonalEventConfig>().IsEventActive();

    public static void GoToSeasonalEventMainView()
    {
        var (large, alternate) = (Services.Of<ISeasonalEventHudButtonController>(), Services.Of<ISeasonalEventHudButtonAlternateController>());
        if (large.CanTriggerGotoButtonActionForDipsAnnouncement())
            large.ProcessGotoButtonActionForDipsAnnouncement();
        else if (alternate.CanTriggerGotoButtonActionForDipsAnnouncement())
            alternate.ProcessGotoButtonActionForDipsAnnouncement();
    }
}
