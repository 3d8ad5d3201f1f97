/*
 * Shows one feature's introduction as a dialog. Callers get the dialog through LoadAndCall, then
 * call InitializeFtueAndShow, which clears the fields of the last introduction, has them filled
 * from an asset config or from the built-in arrays, and then puts pictures and words in their
 * places. When the dialog has finished hiding, OnDidFinishHide reports it, calls the caller back
 * and, if the player tapped the way button, takes the player there.
 */
using System.Collections;

/// <summary>Introduces a feature in up to three pictures, and says which level opens it while it is locked.</summary>
[CanUnloadPrefabInstance]
public partial class BottomHudFtueUIController : UIBaseController
{
    private const string Context = "HudFTUE";

    /// <summary>The features whose pictures are loaded when they are wanted.</summary>
    public FtueThreePanelAssetConfigDb? assetConfigDb;

    /// <summary>Where the pictures go, in order, with the words below each.</summary>
    public GameObject[] ftueLocations = [];
    public Label[] imageTexts = [];
    public Label title = null!;
    public Label label = null!;
    public Label subtitle_label = null!;
    public GameObject bannerGrpGO = null!;

    /// <summary>Leads to what the pictures speak of, where there is a way.</summary>
    public BetterButton wayButton = null!;
    public Label wayText = null!;

    private static readonly string top_label_beat_level = "beat_level_label";
    private static readonly string keep_playing_label = "keep_playing_to_unlock";

    private string action = "";
    /// <summary>
    /// Set when the dialog is shown and kept, so that the report on closing carries the same value.
    /// </summary>
    private string ui_event_data3 = "";
    private Action? _callOnHide;
    private Action? way;
    private bool takesWay;
    private GameObject[] _images = [];
    private string[] _keys = [];
    private string _ftueLabel = "";
    private string _subtitle = "";
    private int _levelToBeatToUnlock;
    /// <summary>
    /// Starts as the caller's showBanner; the setup of the introduction may then overrule it.
    /// </summary>
    private bool _checkToShowBanner;

    public static BottomHudFtueUIController? Inst => Sole<BottomHudFtueUIController>.Inst;

    /// <summary>
    /// False without an instance too, so callers can ask at any time.
    /// </summary>
    public static bool IsShowing => Inst is { panel.ActiveSelf: true } view && view.Exists();

    protected override string BackButtonContext => Context;

    /// <summary>True while the feature is locked: its button is dim, and a tap on it brings this introduction.</summary>
    public static bool ShowShowHudFtue(FtueType type) => UnlockFtueConfig.Inst?.ShouldShowFtueForType(type) ?? false;

    public static void LoadAndCall(Action<BottomHudFtueUIController?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<BottomHudFtueUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>
    /// Returns before anything is on the screen, as pictures may have to load first. Callers that
    /// must wait can poll IsShowing or pass callOnHide.
    /// </summary>
    public void InitializeFtueAndShow(FtueType type, bool showBanner, Action? callOnHide) =>
        UpdateMgr.Inst.StartSequence(DoInitializeFtueAndShow(type, showBanner, callOnHide));

    /// <param name="text">The key of what stands on the button.</param>
    public void OfferWay(string text, Action go)
    {
        way = go;
        wayText.Text = Text.Inst.TranslateIfContains(text);
        wayButton.GameObject.SetActive(true);
    }

    /// <summary>Wired to the button.</summary>
    public void OnWayClicked()
    {
        // Only noted here. The way is taken in OnDidFinishHide, so that what it opens doesn't meet
        // a dialog that is still closing.
        takesWay = true;
        Hide();
    }

    protected override void OnCreated()
    {
        if (Sole<BottomHudFtueUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        Report("closed");
        // The caller hears of the end before the way is taken, so its own clean-up comes first.
        _callOnHide?.Invoke();
        if (takesWay)
            way?.Invoke();
    }

    /// <summary>
    /// All fields are reset first because the setups fill only some of them. Otherwise a dialog
    /// used twice could show the subtitle or level of the introduction before.
    /// </summary>
    private IEnumerator DoInitializeFtueAndShow(FtueType type, bool showBanner, Action? callOnHide)
    {
        (_callOnHide, _images, _keys, _ftueLabel, _subtitle) = (callOnHide, [], [], "", "");
        (_levelToBeatToUnlock, _checkToShowBanner) = (0, showBanner);
        if (ShouldSideloadFtue(type))
            yield return UpdateMgr.Inst.StartSequence(DoTrySideloadFtue(type));
        else
            TrySetupInBuildFtue(type);
        // Loading can take many frames, and the dialog may be gone by now.
        if (!this.Exists())
            yield break;
        // Both setups signal failure by leaving this array empty. The dialog is then unloaded
        // without having been shown.
        if (_images.Length == 0)
        {
            HOKU.Error("BottomHudFtueUIController.DoInitializeFtueAndShow() - Could not load ftue {info1}.", HOKU.Topic.FTUE, type.ToString());
            UnloadPrefabInstance();
            yield break;
        }
        Show();
        var (banner, isBannerShown) = _checkToShowBanner ? Banner() : ("", false);
        InstantiateAndInitializeFtueObjects();
        title.Text = Text.Inst.TranslateIfContains(_ftueLabel);
        label.Text = banner;
        subtitle_label.Text = Text.Inst.TranslateIfContains(_subtitle);
        subtitle_label.GameObject.SetActive(_subtitle != "");
        bannerGrpGO.SetActive(isBannerShown);
        ui_event_data3 = _levelToBeatToUnlock == 0 ? "" : "locked";
        Report("show");
    }

    private (string Text, bool IsShown) Banner()
    {
        // On the intro island the banner names no level and is always shown.
        if (LorvaneOnboardingConfig.IsActiveNewIntroIsland())
            return (Text.Inst.TranslateIfContains(keep_playing_label), true);
        var island = IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID);
        // Without island data the level counts as the highest possible, which keeps the banner
        // hidden.
        var current = island?.CurrentLevelNum ?? int.MaxValue;
        // With 11 as the level to beat, the banner shows at levels 1 to 10, and at 11 for as long
        // as 12 is locked.
        return (string.Format(Text.Inst.TranslateIfContains(top_label_beat_level), _levelToBeatToUnlock),
            current < _levelToBeatToUnlock || current == _levelToBeatToUnlock && !island!.IsLevelUnlocked(current + 1));
    }

    private void InstantiateAndInitializeFtueObjects()
    {
        // Pictures and words of an earlier introduction go first, since the new one may fill fewer
        // places.
        foreach (var slot in ftueLocations)
            slot.Transform.DestroyChildren();
        for (var i = 0; i < imageTexts.Length; i++)
            imageTexts[i].Text = "";
        for (var i = 0; i < _images.Length; i++)
        {
            // With three places a fourth picture has index 3: it is logged and left out, and the
            // rest still show.
            if (i >= ftueLocations.Length)
            {
                Complain("location");
                continue;
            }
            SceneHelper.ShowInside(_images[i], ftueLocations[i].Transform);
            // Needs both a label and a key at this index; if either is missing, the picture stays
            // and only its words are left out.
            if (i < imageTexts.Length && i < _keys.Length)
                imageTexts[i].Text = Text.Inst.TranslateIfContains(_keys[i]);
            else
                Complain("image texts");
        }
        // Words that stand side by side have one size.
        var size = imageTexts.Min(static text => text.ShownSize);
        // The smallest size wins: labels shown at 20, 16 and 18 all become 16, so no text outgrows
        // its place.
        foreach (var text in imageTexts)
            text.FontSize = size;

        static void Complain(string what) => HOKU.Error(
            $" ==== BottomHudFtueUIController => InstantiateAndInitializeFtueObjects => Ftue {what} index out of bounds ", HOKU.Topic.FTUE);
    }

    private void Report(string what) => UIAnalyticHelper.SendLegacyUIEvent(action, what, "", ui_event_data3, "feature_intro");
}
