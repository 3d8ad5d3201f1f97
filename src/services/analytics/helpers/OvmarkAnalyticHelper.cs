/*
 * Turns the application's own analytic events into parameter objects of the newer form and sends
 * them. TrySendOvmarkEventV3 gets the object from GetV3ParamsForEvent and gives it straight to the
 * event definitions, without Trials.Run, so no older form is sent here and an exception reaches
 * the caller.
 */
using LorvaneEvents;

/// <summary>Brings the application's own events into the newer form.</summary>
public static class OvmarkAnalyticHelper
{
    /// <summary>
    /// Looks at the type alone and is false for null. The list is separate from the switch in
    /// GetV3ParamsForEvent, so a new event type has to be added to both.
    /// </summary>
    public static bool CanSendOvmarkEventToV3(IAnalyticEvent? ovmarkEvent) => ovmarkEvent is PurchaseAnalytic or DownloadAnalyticEvent
        or ErrorMessageAnalytic or LaunchAnalytic or InstallAnalytic or PauseAnalytic or ResumeAnalytic;

    /// <summary>
    /// The first matching arm wins, so ExceptionAnalytic is tried before ErrorMessageAnalytic, and
    /// an object that fits both keeps its exception text. A null verb leaves nothing after the last
    /// slash of the purchase name.
    /// </summary>
    public static AbstractBaseEventParams? GetV3ParamsForEvent(IAnalyticEvent? ovmarkEvent) => ovmarkEvent switch
    {
        PurchaseAnalytic purchase => new PurchaseOvmarkEventParams($"Purchase/{purchase.EventType.Name}/{purchase.EventVerb?.Name}",
            purchase.TransactionId, purchase.BundleId, purchase.CurrencyCode, $"{purchase.VexoPrice}", purchase.Origin, $"{purchase.Price}"),
        DownloadAnalyticEvent download => new DownloadOvmarkEventParams(download.EventVerb?.Name, $"{download.TotalKilobytes}",
            $"{download.TotalSeconds}", download.Item, download.FailedItems, download.CompletedItems),
        ExceptionAnalytic error => new ExceptionOvmarkEventParams(error.Message, error.EventType.Name, error.Exception?.ToString()),
        ErrorMessageAnalytic error => new ErrorMessageOvmarkEventParams(error.Message, error.EventType.Name),
        LaunchAnalytic => new LaunchOvmarkEventParams(),
        InstallAnalytic install => new InstallOvmarkEventParams(install.Referrer),
        PauseAnalytic => new PauseOvmarkEventParams(),
        ResumeAnalytic => new ResumeOvmarkEventParams(),
        _ => null,
    };

    public static bool TrySendOvmarkEventV3(IAnalyticEvent ovmarkEvent)
    {
        // Null comes back for a null event or one that no arm matches; nothing is sent then, and
        // false tells the caller so.
        if (GetV3ParamsForEvent(ovmarkEvent) is not { } eventParams)
            return false;
        Trials.Events.SendEventForParams(eventParams);
        return true;
    }
}
