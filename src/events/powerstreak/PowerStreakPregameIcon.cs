/*
 * Puts an icon on the pregame screen when the level counts for the streak, with the streak's
 * length or a text for a full one. InitForPreGame makes the controller on its first call,
 * registers the view with it and then asks it whether to show. From then on the controller decides
 * and the view only draws. Registering has to come first, since the controller's other methods use
 * the view without a null check.
 */
using System.Globalization;

/// <summary>Tells before a level that it counts for the streak, and how long that is.</summary>
public sealed class PowerStreakPregameIconController(IPowerStreakProgressionController progression, IPowerStreakEventSyncService syncService,
    IPowerStreakAnalytics analytics, ILorvaneApp app, ITextWrapper texts)
{
    /// <summary>
    /// Read once when the controller is made; a view that keeps its controller keeps this config
    /// too.
    /// </summary>
    private readonly IPowerStreakEventHubConfig? currentConfig = progression.GetCurrentEventConfig();
    private PowerStreakPregameIconView? view;

    public void RegisterView(PowerStreakPregameIconView registered)
    {
        view = registered;
        // Without a config the picture and the text stay as they are.
        if (currentConfig != null)
        {
            view.DownloadIconImage(currentConfig.IconImageUrl);
            view.SetStreakText(progression.IsActiveAndHasMaxedStreak()
                ? texts.GetText("powerStreak_event_complete_max")
                : syncService.GetCurrentStreakCount.ToString(CultureInfo.InvariantCulture));
        }
        progression.TryLoadCardGraphicsIfNotLoaded();
    }

    public bool ShowOrHideIconForLevel(int trackId, int levelId)
    {
        // Uses the check that only asks. IsEligibleLevelForPowerStreakProgression would also note
        // the level as entered, and leaving the pregame screen could then cost the player the
        // streak.
        var counts = progression.IsEligibleStreakLevel(app.GetOrCreateILevelStatus(trackId, levelId));
        if (counts && currentConfig != null)
            analytics.SendPreGamePowerStreakEvent(currentConfig.Id, levelId);
        view!.GameObject.SetActive(counts);
        return counts;
    }

    public void OnIconClicked()
    {
        analytics.SendInfoButtonClickEvent("pregame_ui");
        view!.ShowTooltip(texts.GetText("powerStreak_info_tip"));
    }
}

public class PowerStreakPregameIconView : Component
{
    public Label? streakCountText;
    public UrlToUIImage? urlImage;
    public Transform? tooltipLocation;
    public Vector3 tooltipAnchorOffset;

    private PowerStreakPregameIconController? controller;

    public bool InitForPreGame(int trackId, int levelId)
    {
        controller ??= Services.Make<PowerStreakPregameIconController>(PowerStreakEventSyncService.Inst);
        controller.RegisterView(this);
        return controller.ShowOrHideIconForLevel(trackId, levelId);
    }

    public void DownloadIconImage(string url)
    {
        // A config may bring no picture; the one in the prefab then stays.
        if (url.Length > 0)
            urlImage.OrNull()?.DownloadImage(url);
    }

    public void SetStreakText(string text) => streakCountText.OrNull()?.Text = text;

    /// <summary>Wired to the button.</summary>
    public void OnIconClicked() => controller?.OnIconClicked();

    public void ShowTooltip(string infoText) =>
        InfoBubbleUIController.Inst.OrNull()?.DisplayInfoBubble(tooltipLocation!, infoText, tooltipAnchorOffset, InfoBubbleBase.anchorPoints.BottomCenter, null);
}
