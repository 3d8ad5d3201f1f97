/// <summary>Introductions that the live configuration starts by the feature's name.</summary>
public static class BottomHudFtueUILiveOpsLauncher
{
    /// <summary>
    /// Plays two roles: LaunchFtue compares the callback text with it, and the callback uses it as
    /// the announcement's id, so a change affects both.
    /// </summary>
    private const string HelperCardsExperiment = "more_cards_helper_cards_experiment";

    public static void LaunchFtue(string FtueTypeAsString, bool showBanner, string callback)
    {
        try
        {
            // Any other text, null included, gives no callback, and the introduction is still
            // shown.
            var callOnHide = callback == HelperCardsExperiment ? Callback_LaunchMoreCardsHelperCardsDIPS : (Action?)null;
            // Parsing is case-sensitive and throws on a name the enum lacks, so a mistyped feature
            // ends in the log before a view is requested.
            var type = Enum.Parse<FtueType>(FtueTypeAsString);
            BottomHudFtueUIController.LoadAndCall(view => view.OrNull()?.InitializeFtueAndShow(type, showBanner, callOnHide), true, true);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception occured in BottomHudFtueUILiveOpsLauncher.LaunchFtue", HOKU.Topic.FTUE, e);
        }
    }

    public static void Callback_LaunchMoreCardsHelperCardsDIPS()
    {
        try
        {
            AnnouncementController.Inst!.ShowAnnouncementById(HelperCardsExperiment, triggerType: DIPSTriggerType.INVALID);
        }
        catch (Exception e)
        {
            HOKU.Error("Exception occured in BottomHudFtueUILiveOpsLauncher.Callback_LaunchMoreCardsHelperCardsDIPS", HOKU.Topic.ANNOUNCEMENT, e);
        }
    }
}
