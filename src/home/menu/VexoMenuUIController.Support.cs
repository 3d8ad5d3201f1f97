/*
 * Leads from the menu to the support and keeps the badge for unread answers up to date. Each show
 * of the menu starts a loop that asks the notification controller for new counts, and that
 * controller gets the badge from this view. The hide stops the loop.
 */
using System.Collections;

/// <summary>The way to the customer support, with the number of answers that wait there.</summary>
public partial class VexoMenuUIController : IVexoHelpButtonView
{
    private const float SecondsBetweenCounts = 5;

    [OptionalReference]
    public BadgeNotificationView? vexoHelpButtonNotification;

    private IBadgeNotificationController? supportBadge;
    private CoroutineHandle? badgeUpdatesTimerHandle;

    private static IVexoHelpButtonNotificationController SupportCount => Services.Of<IVexoHelpButtonNotificationController>();

    /// <summary>
    /// Made at the first call and then kept. Without a badge view the answer is null, and the next
    /// call tries again.
    /// </summary>
    public IBadgeNotificationController? GetVexoHelpButtonBadgeNotificationController() =>
        supportBadge ??= vexoHelpButtonNotification.OrNull()?.InitAndCreateController();

    public void OnFeedbackButtonClicked()
    {
        Report("cs_click");
        if (Services.Of<ILorvaneApp>().IsForceUpgradeForHelpEnabled)
            Services.Of<IGenericDialogManager>().Confirm("forceUpgradeForHelp_title", "forceUpgradeForHelp_body", "upgrade", "no", static yes =>
            {
                if (yes)
                    Services.Of<IForcedUpgradePopupService>().OnUpgradeButtonClicked(false);
            }, true);
        else
            LorvaneVexoButtons.Inst.OrNull()?.OnFeedbackClicked();
    }

    private void CountSupportAnswers()
    {
        if (!vexoHelpButtonNotification.Exists())
            return;
        SupportCount.Init(this);
        // An earlier loop is ended first, or two would count side by side after another show.
        badgeUpdatesTimerHandle?.Stop();
        badgeUpdatesTimerHandle = UpdateMgr.Inst.StartSequence(GameObject, KeepCounting());
    }

    private IEnumerator KeepCounting()
    {
        while (this.Exists())
        {
            SupportCount.UpdateNotificationCounts();
            yield return SecondsBetweenCounts;
        }
    }
}
